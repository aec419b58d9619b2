/*
 * Builds a 25 by 20 grid of tiles in a headless app and loads it with trigger contacts, looping
 * animations and agents that keep walking. The constructor does all the building: tiles come
 * first, because producers are parented to them and the walk surface is made from their
 * transforms, and walkers come last. After that the caller steps App to run frames, or calls
 * ProbeNeighbours to cast rays at the tile colliders. Start tiles and destinations are drawn from
 * Chance, which is seeded before the first draw.
 */
using System.Numerics;
using Driftrow.Engine;
using Driftrow.Engine.Animation;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Physics;
using Driftrow.Engine.Walking;

namespace Driftrow.Benchmarks;

/// <summary>A synthetic late-game raft: many tiles with triggers, walking helpers and animated producers.</summary>
internal sealed class BusyRaft : IDisposable
{
    public const int Tiles = 500;
    public const int Walkers = 30;
    public const int Producers = 100;

    private const int Columns = 25;
    private const float TileSize = 4;

    private readonly List<SceneObject> tiles = [];

    public BusyRaft()
    {
        App = new HeadlessApp();
        Chance.Seed(1);
        for (var i = 0; i < Tiles; i++)
            tiles.Add(BuildTile(i));
        // Spreads the producers evenly: i * 500 / 100 gives tiles 0, 5, 10 up to 495. Multiplying
        // first keeps the spacing even when Tiles is not a multiple of Producers.
        for (var i = 0; i < Producers; i++)
            BuildProducer(tiles[i * Tiles / Producers].Transform);
        BuildGround();
        for (var i = 0; i < Walkers; i++)
            BuildWalker();
    }

    public HeadlessApp App { get; }

    public void Dispose() => App.Dispose();

    /// <summary>
    /// Casts a ray down on each side of every tile, as the game does after the raft grows, and returns the number of hits.
    /// </summary>
    public int ProbeNeighbours()
    {
        var world = Layers.Mask("World");
        var found = 0;
        foreach (var tile in tiles)
        {
            // Rays start 5 above the tile and are 10 long, so they pass through the collider tops
            // at y = 0. An offset of 3.5 lies beyond the tile's own edge at 2 and inside the
            // neighbour, which spans 2 to 6. A side counts once at most; the grid has 1910 sides
            // with a neighbour.
            var above = tile.Transform.Position + new Vector3(0, 5, 0);
            foreach (var side in (ReadOnlySpan<Vector3>)[new(-3.5f, 0, 0), new(3.5f, 0, 0), new(0, 0, 3.5f), new(0, 0, -3.5f)])
            {
                if (PhysicsRay.Any(new Ray(above + side, -Vector3.UnitY), 10, world))
                    found++;
            }
        }

        return found;
    }

    /// <summary>
    /// Integer division gives the row: tile 26 is column 1, row 1, so its centre is at (4, 0, 4).
    /// </summary>
    private static Vector3 PositionOf(int tile) => new Vector3(tile % Columns, 0, tile / Columns) * TileSize;

    private static SceneObject BuildTile(int index)
    {
        var tile = new SceneObject("Tile") { Layer = Layers.Of("World") };
        tile.Transform.Position = PositionOf(index);
        tile.Add<BoxCollider>(c =>
        {
            // Half a unit down with a height of 1 puts the top face at y = 0, level with the walk
            // boxes of BuildGround.
            c.Center = new Vector3(0, -0.5f, 0);
            c.Size = new Vector3(TileSize, 1, TileSize);
        });
        tile.Add<FrameTimer>();
        // One trigger sits in the middle and four sit 1.5 away. With a size of 1 the outer ones
        // span 1 to 2 and end exactly at the tile's edge.
        foreach (var side in (ReadOnlySpan<Vector3>)[default, Vector3.UnitX, -Vector3.UnitX, Vector3.UnitZ, -Vector3.UnitZ])
        {
            var trigger = new SceneObject("Trigger", tile.Transform);
            trigger.Transform.LocalPosition = side * 1.5f;
            trigger.Add<BoxCollider>(c =>
            {
                c.IsTrigger = true;
                c.Size = new Vector3(1);
            });
            trigger.Add<ContactCounter>();
        }

        return tile;
    }

    private static void BuildProducer(Transform tile)
    {
        var producer = BuildModel(
            "Producer",
            tile,
            new Clip(
                1.5f,
                (rig, time) =>
                {
                    // The sine completes a cycle as time advances by 1. At time 0.25 swing is 1,
                    // so the trunk gets a squash of 1.1 and the crown a turn of 5 and a lift of
                    // 0.1.
                    var swing = MathF.Sin(time * MathF.Tau);
                    rig["Trunk"].Squash(1 + (0.1f * swing));
                    rig["Crown"].Rotate(0, 0, swing * 5).Move(0, 0.1f * swing);
                },
                loops: true
            )
        );
        producer.Add<BoxCollider>(c => c.Size = new Vector3(0.8f, 2, 0.8f));
        producer.Add<FrameTimer>();
    }

    private void BuildGround()
    {
        // The far corner is (100, 10, 80). The outermost tiles end at x = 98 and z = 78, so the
        // bounds enclose them; a larger grid widens the bounds through the constants.
        var bounds = new Box(new Vector3(-10, -10, -10), new Vector3(Columns * TileSize, 10, Tiles / Columns * TileSize));
        var boxes = tiles.ConvertAll(t => new WalkBox(t.Transform.LocalToWorld, new Vector3(TileSize, 0, TileSize)));
        new SceneObject("Ground").Add<WalkSurface>().Build(boxes, bounds);
    }

    private static void BuildWalker()
    {
        var walker = BuildModel(
            "Walker",
            null,
            new Clip(
                0.6f,
                (rig, time) =>
                {
                    // Math on the absolute value lifts the crown twice per cycle, at time 0.25 and
                    // again at 0.75, while the trunk tilts to opposite sides.
                    var swing = MathF.Sin(time * MathF.Tau);
                    rig["Trunk"].Rotate(swing * 4, 0, 0);
                    rig["Crown"].Move(0, MathF.Abs(swing) * 0.1f);
                },
                loops: true
            )
        );
        walker.Transform.Position = PositionOf(Chance.Next(0, Tiles));
        walker.Add<CapsuleCollider>();
        walker.Add<WalkAgent>();
        walker.Add<RandomWalker>();
    }

    /// <summary>
    /// Nests Crown under Trunk under the model's root. The clips find these parts by name, so a
    /// renamed part must be renamed in both clips too. A null parent, as for walkers, leaves the
    /// model without a parent.
    /// </summary>
    private static SceneObject BuildModel(string name, Transform? parent, Clip clip)
    {
        var model = new SceneObject(name, parent);
        new SceneObject("Crown", new SceneObject("Trunk", model.Transform).Transform);
        model.Add<Animator>(a => a.Controller = new AnimatorController(new AnimatorState("Idle", clip)));
        return model;
    }

    /// <summary>Sends its agent to a random tile whenever the agent stops.</summary>
    private sealed class RandomWalker : Component
    {
        private WalkAgent agent = null!;

        /// <summary>
        /// Relies on BuildWalker having put a WalkAgent on the same object.
        /// </summary>
        protected override void OnStarted() => agent = Get<WalkAgent>()!;

        protected override void OnFrame()
        {
            if (!agent.IsWalking)
                agent.SetDestination(PositionOf(Chance.Next(0, Tiles)));
        }
    }

    /// <summary>Does trivial work in every frame, like a tile or producer.</summary>
    private sealed class FrameTimer : Component
    {
        private float time;

        protected override void OnFrame() => time += Clock.Delta;
    }

    private sealed class ContactCounter : Component
    {
        /// <summary>
        /// Counts the contacts open now, not all visits so far, because leaving takes one off
        /// again.
        /// </summary>
        private int visits;
        private float staySeconds;

        protected override void OnContactEnter(Contact contact) => visits++;

        /// <summary>
        /// Adds a full frame's time per call, so two calls in a frame of 0.02 seconds add 0.04.
        /// </summary>
        protected override void OnContactStay(Contact contact) => staySeconds += Clock.Delta;

        protected override void OnContactLeave(Contact contact) => visits--;
    }
}

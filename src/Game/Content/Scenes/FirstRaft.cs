/*
 * Assembles a complete small scene: sea and rocks, a square raft with props and two animals, a
 * wandering sailor with a following camera, sound and HUD. Tiles, props and animals are children
 * of one raft transform, so their coordinates are relative to it. The sailor stands outside that
 * hierarchy and is built before the camera, which needs a target. Deck supplies the meshes and
 * colliders.
 */
using System.Numerics;
using Driftrow.Content.Interface;
using Driftrow.Content.Models.Animals;
using Driftrow.Content.Models.Huts;
using Driftrow.Content.Models.Nature;
using Driftrow.Content.Models.Props;
using Driftrow.Content.Models.Raft;
using Driftrow.Content.Sounds;
using Driftrow.Engine.Animation;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Physics;

namespace Driftrow.Content.Scenes;

/// <summary>A small raft at sea with a sailor on it.</summary>
public static class FirstRaft
{
    public const string Path = "First Raft";

    /// <summary>
    /// Rows and columns run from -2 to 2, which makes 25 tiles. The props' coordinates are fixed
    /// numbers and don't follow a change here.
    /// </summary>
    private const int Reach = 2;

    /// <summary>
    /// Tiles that get grass instead of planks. A pair outside the range of Reach matches no tile
    /// and has no effect.
    /// </summary>
    private static readonly (int Column, int Row)[] Lawns = [(2, 2), (-2, -1), (2, -1), (-1, -2)];

    public static void Build()
    {
        Sea.Water();
        foreach (var (x, z, radius) in new[] { (13.5f, 9f, 1.5f), (14.9f, 8.1f, 0.8f), (-14, 3, 1.1f), (-3, 15.5f, 1.3f), (-4.6f, 16, 0.7f), (8, 18, 1.9f), (-13, -9, 0.9f) })
        {
            Sea.Rock(x, z, radius);
        }

        var raft = new SceneObject("Raft").Transform;
        Ground(raft);
        Buildings(raft);
        Comforts(raft);
        Friend(raft, "Pig", AnimalStates.Sleep, -7.6f, -4.3f, 160);
        Friend(raft, "Penguin", AnimalStates.Idle, 7.3f, -8.6f, 250);
        Follow(Sailor());
        new SceneObject("Sound").Add<SoundManager>(m => m.soundEvents = SoundTable.Load());
        Hud.Build();
    }

    private static void Ground(Transform raft)
    {
        for (var row = -Reach; row <= Reach; row++)
        {
            for (var column = -Reach; column <= Reach; column++)
            {
                // Deck looks up meshes by the recipe's method and one of eight variants, so pass
                // the recipe itself. Column 1, row 0 gives variant 31 & 7 = 7.
                var tile = Deck.Tile(Lawns.Contains((column, row)) ? Tiles.Grass : Tiles.Planks, column, row, raft);
                // Separate checks, not a chain, because a corner needs two rails: tile (2, 2) gets
                // those at 0 and 90 degrees.
                if (row == Reach) Deck.Rail(tile, 0);
                if (column == Reach) Deck.Rail(tile, 90);
                if (row == -Reach) Deck.Rail(tile, 180);
                if (column == -Reach) Deck.Rail(tile, 270);
            }
        }
    }

    private static void Buildings(Transform raft)
    {
        // The inset is taken off the box's whole width and depth, so each side gives way by 0.2.
        Deck.PutBox("Workshop", Huts.Craft, -4.6f, 4.2f, inset: 0.4f, raft: raft);
        // A circle keeps only the area around the foot solid, whereas PutBox would block the full
        // extent of the mesh.
        Deck.Put("Sail", m => Sails.Sail(m), 0.6f, 9.55f, reach: 0.45f, raft: raft);
        Deck.PutBox("Pineapples", Beds.Pineapples, 4, -0.6f, raft: raft);
        Deck.PutBox("Flowers", Beds.Flowers, 4, 1.9f, raft: raft);
    }

    /// <summary>
    /// The numbers after each recipe are x, z, turn and reach. Things without a reach, such as the
    /// towel and the life ring, get no collider and can be walked over.
    /// </summary>
    private static void Comforts(Transform raft)
    {
        Deck.Put("Palm", m => Palms.Palm(m), 4.9f, 5.6f, 20, 1, raft);
        Deck.Put("Palm", m => Palms.Palm(m, 3.3f), -8.3f, -1.4f, 120, 1, raft);
        Deck.Put("Crate", m => Boxes.Crate(m, 1.05f), -6.6f, 0.9f, 12, 0.6f, raft);
        Deck.Put("Crate", m => Boxes.Crate(m, 0.85f, Boxes.PaleWood), -5.35f, 0.75f, -8, 0.5f, raft);
        Deck.Put("Crate", m => Boxes.Crate(m, 0.9f), -4.9f, -1.3f, 14, 0.5f, raft);
        Deck.Put("Crate", m => Boxes.Crate(m, 1, Boxes.PaleWood), 6.9f, -4.2f, 30, 0.6f, raft);
        Deck.Put("Barrel", m => Boxes.Barrel(m), -1.5f, 5.9f, 0, 0.45f, raft);
        Deck.Put("Barrel", m => Boxes.Barrel(m, Color.Hex(0xF2695A)), -0.45f, 6.3f, 0, 0.45f, raft);
        Deck.Put("Barrel", m => Boxes.Barrel(m), -2.6f, -6.9f, 0, 0.45f, raft);
        foreach (var (x, z) in new[] { (7.9f, 7.4f), (1.9f, 7.5f), (-8.4f, 8.2f), (8.6f, -3.6f), (-1.6f, -7.4f) })
        {
            // Deriving the turn from x makes the bushes face differently: 1.9 gives 95 degrees.
            // Put also seeds each mesh from its position.
            Deck.Put("Bush", m => Plants.Bush(m), x, z, x * 50, 0.55f, raft);
        }

        Deck.Put("Lamp", Leisure.Lamp, 1.5f, 3.4f, 0, 0.2f, raft);
        Deck.Put("Lamp", Leisure.Lamp, -2.2f, 1.2f, 0, 0.2f, raft);
        // Stays at the origin because the recipe's points are already raft coordinates.
        Deck.Put("Bunting", Bunting, 0, 0, raft: raft);
        Deck.Put("Life Ring", Leisure.LifeRing, -3.6f, -4.3f, raft: raft);
        Deck.Put("Parasol", m => Leisure.Parasol(m), 2.7f, -5, 15, 0.3f, raft);
        Deck.Put("Towel", m => Leisure.Towel(m), 1, -5.6f, -12, raft: raft);
    }

    /// <summary>
    /// The ends match the two lamps' positions, and the last one hangs near the first palm. Move
    /// them together. Both strings share the middle point, so they look continuous.
    /// </summary>
    private static void Bunting(MeshBuilder mesh)
    {
        Leisure.Bunting(mesh, new Vector3(-2.2f, 2.1f, 1.2f), new Vector3(1.5f, 2.1f, 3.4f), 8);
        Leisure.Bunting(mesh, new Vector3(1.5f, 2.1f, 3.4f), new Vector3(4.7f, 2.6f, 5.4f), 8);
    }

    private static void Friend(Transform raft, string kind, string state, float x, float z, float turn)
    {
        // Single throws unless exactly one helper has this name.
        var friend = AnimalModel.Of(AnimalCatalog.Helpers.Single(h => h.Name == kind), AnimalModel.Coarse).Build(raft);
        friend.Transform.LocalPosition = new Vector3(x, 0, z);
        friend.Transform.LocalRotation = Angles.Yaw(turn);
        friend.Transform.LocalScale = new Vector3(0.8f);
        friend.Add<CircleCollider>(c => c.Radius = 0.6f);
        friend.Get<Animator>()!.Play(state);
    }

    private static SceneObject Sailor()
    {
        var sailor = new SceneObject("Sailor") { Layer = Layers.Of("Player") };
        // Turns the sailor roughly towards the camera, which Companion keeps on the negative Z
        // side.
        sailor.Transform.LocalAngles = new Vector3(0, 205, 0);
        var model = AnimalModel.Of(AnimalCatalog.Sailor).Build(sailor.Transform);
        var mover = sailor.Add<CharacterMover>(m => m.Radius = 0.55f);
        // The mover is on the sailor's own object but the animator is on the child model, so both
        // are passed in.
        sailor.Add<Wanderer>(w => (w.Mover, w.Animator) = (mover, model.Get<Animator>()!));
        return sailor;
    }

    private static void Follow(SceneObject target)
    {
        var camera = new SceneObject("Camera");
        camera.Add<Camera>(c => c.IsMain = true);
        // Target has no usable default, and Companion reads it as soon as it starts.
        camera.Add<Companion>(c => c.Target = target.Transform);
    }
}

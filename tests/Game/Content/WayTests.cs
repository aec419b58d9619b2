/*
 * Plays the game headless for three prestiges and checks that the player can reach what has to be
 * reached. The test buys one random priced tile at a time and floods a grid from the player's
 * place before each purchase. Flood spreads over the cells that Blocked leaves free, and IsReached
 * then asks whether a tile, a pay mark or a minigame's zone has a flooded cell near it. Both grids
 * share corner, step and size, and Cell turns world places into their indexes.
 */
using System.Numerics;
using Driftrow.Content.Scenes;
using Driftrow.Content.World;
using Driftrow.Engine;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Physics;
using Driftrow.Engine.Storage;
using Driftrow.Engine.Ui;
using State = BaseWorldSegment.State;

namespace Driftrow.Tests.Content;

/// <summary>Nothing that stands on a raft may lock the player out, in whatever order its tiles are bought.</summary>
public sealed class WayTests
{
    /// <summary>
    /// Half the player's width. Together with Margin it keeps the player's middle 0.47 away from
    /// anything solid.
    /// </summary>
    private const float Body = 0.45f;

    /// <summary>A gap exactly as wide as the player does not count as a way.</summary>
    private const float Margin = 0.02f;

    /// <summary>Seen from above, in steps of a tenth; the player's middle can be where nothing is marked.</summary>
    private const float Step = 0.1f;

    /// <summary>
    /// 1300 cells of 0.1 cover 130 units: x from -60 to 70 and z from -70 to 60. Indexes are not
    /// checked, so colliders must enclose the ground around the player, or the flood runs off the
    /// arrays and throws.
    /// </summary>
    private const int Size = 1300;
    private static readonly Vector2 corner = new(-60, -70);

    /// <summary>
    /// The prestige also seeds the random order of purchases, so a failing order comes back on the
    /// next run.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void Each_price_can_be_paid_and_each_tile_be_entered(int prestige)
    {
        using var app = new HeadlessApp();
        Preferences.SetInt("Prestige", prestige);
        AppStart.Run(AppOptions.Unattended with { FirstScene = SceneCatalog.Game });
        app.Step(4);
        var order = new Random(prestige);
        while (BaseWorldSegment.objects.Exists(static tile => !tile.isOwned))
        {
            // A purchase can bring new colliders, so the ground is flooded anew on each pass.
            var reached = Flood(Player.instance!.Transform.Position);
            Assert.All(BaseWorldSegment.objects, tile => Assert.True(!tile.isOwned || Enters(tile, reached), $"No way onto {tile.id}."));
            var priced = BaseWorldSegment.objects.FindAll(static tile =>
                tile.uiUnlockMoney.IsActive && tile.uiUnlockMoney.Get<Canvas>()!.Enabled
            );
            Assert.NotEmpty(priced);
            Assert.All(priced, tile => Assert.True(IsPayable(tile, reached), $"No way to a mark of {tile.id}."));
            // The tile is switched to ACTIVE without being paid for, so the change is announced by
            // hand and gets two frames before the next flood.
            priced[order.Next(priced.Count)].SetState(State.ACTIVE, notInitialLoad: false);
            BaseWorldSegment.onWorldChanged.Invoke();
            app.Step(2);
        }

        var everywhere = Flood(Player.instance!.Transform.Position);
        Assert.All(
            RaftMinigameManager.instance!.minigames,
            game =>
                Assert.True(IsReached(Around(game.trigger!.Transform.Position, Step), 0, everywhere), $"No way into the zone of {game.id}.")
        );
    }

    private static bool Enters(BaseWorldSegment tile, bool[,] reached) => IsReached(Around(tile.Transform.Position, 1.4f), 0, reached);

    /// <summary>
    /// A tile without marks has to fail here, as TrueForAll alone is true for an empty list.
    /// </summary>
    private static bool IsPayable(BaseWorldSegment tile, bool[,] reached) =>
        PayMark.Of(tile).ToList() is { Count: > 0 } marks
        && marks.TrueForAll(mark => IsReached(Around(mark.Transform.Position, 2 * Step), 0, reached));

    private static bool[,] Flood(Vector3 start)
    {
        var blocked = Blocked();
        var reached = new bool[Size, Size];
        var open = new Stack<(int X, int Z)>([Cell(start.X, start.Z)]);
        while (open.TryPop(out var place))
        {
            // Several neighbours may push the same place, so it is tested when popped. With four
            // directions only, the flood can't slip diagonally between two blocked cells.
            if (blocked[place.X, place.Z] || reached[place.X, place.Z])
                continue;
            reached[place.X, place.Z] = true;
            foreach (var (x, z) in new[] { (1, 0), (-1, 0), (0, 1), (0, -1) })
                open.Push((place.X + x, place.Z + z));
        }

        return reached;
    }

    /// <summary>Where something solid is in the way, all around it for half the player's width.</summary>
    private static bool[,] Blocked()
    {
        var blocked = new bool[Size, Size];
        foreach (var solid in BaseWorldSegment.objects.SelectMany(static tile => tile.Object.GetAllInChildren<Collider>()))
        {
            var box = solid.Bounds;
            if (solid.IsTrigger || box.Max.Y < 0.4f)
                continue;
            var round = solid is CircleCollider ? box.Size.X / 2 : 0;
            ForEach(
                box,
                Body,
                (x, z, place) =>
                {
                    // Distance from the place to the solid, zero inside it. A box 1 by 2 in size,
                    // seen from 0.8 and 1.4 off its centre, gives (0.3, 0.4), so 0.5, which is
                    // free. For a circle the half size and the radius cancel out, which leaves the
                    // distance to its centre, less the radius.
                    var away = Vector2.Max(
                        Vector2.Abs(place - new Vector2(box.Center.X, box.Center.Z))
                            - (new Vector2(box.Size.X, box.Size.Z) / 2)
                            + new Vector2(round),
                        default
                    );
                    blocked[x, z] |= away.Length() - round < Body + Margin;
                }
            );
        }

        return blocked;
    }

    private static bool IsReached(Box area, float margin, bool[,] reached)
    {
        var found = false;
        ForEach(area, margin, (x, z, _) => found |= reached[x, z]);
        return found;
    }

    private static Box Around(Vector3 middle, float reach) => new(middle - new Vector3(reach), middle + new Vector3(reach));

    private static void ForEach(Box area, float margin, Action<int, int, Vector2> call)
    {
        var from = Cell(area.Min.X - margin, area.Min.Z - margin);
        var to = Cell(area.Max.X + margin, area.Max.Z + margin);
        for (var x = from.X; x <= to.X; x++)
        {
            for (var z = from.Z; z <= to.Z; z++)
                call(x, z, corner + (new Vector2(x, z) * Step));
        }
    }

    /// <summary>
    /// The Y of corner holds a z. Fractions are cut off: x = 0.05 gives 60.05 / 0.1 and so cell
    /// 600.
    /// </summary>
    private static (int X, int Z) Cell(float x, float z) => ((int)((x - corner.X) / Step), (int)((z - corner.Y) / Step));
}

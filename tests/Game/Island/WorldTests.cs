/*
 * Checks the raft as a whole: its edges, empty places, waves, clicks, navigation rebuilds,
 * registries and unlock rules. The tests work on the small raft of the fixture, switch tiles or
 * build extra ones with MakeTile, and step the app before reading results that arrive a frame or
 * more later.
 */
using System.Numerics;
using Driftrow.Content.Models.Raft;
using Driftrow.Content.World;
using Driftrow.Engine;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Physics;
using Driftrow.Engine.Storage;

namespace Driftrow.Tests.Island;

public sealed class WorldTests : RaftFixture
{
    private static WorldManager World => WorldManager.instance!;

    [Fact]
    public void Edges_and_empty_places_are_found()
    {
        // Three tiles are active at first. With six more the raft is a full 3 by 3 square, and
        // only the middle tile has neighbours on all sides, which leaves 8 edges.
        Assert.Equal(3, World.FindEdgeTiles().Count);
        foreach (var (column, row) in new[] { (0, 0), (1, 0), (2, 0), (0, 2), (1, 2), (2, 2) })
            Tile(column, row).SetState(BaseWorldSegment.State.ACTIVE, false);
        Assert.DoesNotContain(Tile(1, 1), World.FindEdgeTiles());
        Assert.Equal(8, World.FindEdgeTiles().Count);

        // The place is 0.1 off the centre of a tile that has a building, so the search must pass
        // over that tile. The tolerance of 0.2 absorbs the shift.
        var place = Tile(2, 1).Transform.Position + new Vector3(0.1f, 0, 0);
        Assert.True(Tile(2, 1).hasBuilding);
        Assert.Equal(4.0, Vector3.Distance(place, World.FindEmptyTileNear(place, 0)!.Transform.Position), 0.2);
        // With 20 as the second argument no tile qualifies, and the answer is null, not the
        // nearest tile.
        Assert.Null(World.FindEmptyTileNear(place, 20));
    }

    [Fact]
    public void A_wave_lifts_sea_and_player_and_passes()
    {
        // A bare object stands in for the sea, so its height is moved by the wave alone.
        World.Ocean = new SceneObject("Ocean").Transform;
        var heard = 0;
        WorldManager.onTidalWave.Add(() => heard++);
        World.DoTidalWave();
        App.Run(1.5);
        Assert.Equal(1, heard);
        Assert.Equal(5, World.Ocean.Position.Y, 0.1f);
        // The player rises less than the water, 3.2 against 5.
        Assert.Equal(3.2f, Sailor.Transform.Position.Y, 0.3f);
        App.Run(2);
        Assert.Equal(0, Sailor.Transform.Position.Y, 0.01f);
    }

    [Fact]
    public void A_click_on_a_building_asks_for_its_menu_and_a_drag_does_not()
    {
        var tile = Tile(2, 1);
        var hut = new SceneObject("hut", tile.activeModel.Transform) { Layer = Layers.Of("World"), Tag = "Clickable" };
        hut.Add<BoxCollider>(c => c.Size = new Vector3(2));
        var clicks = 0;
        tile.onClick.Add(() => clicks++);
        App.Step();
        var seen = Camera.Main!.WorldToScreen(hut.Transform.Position);
        var place = new Vector2(seen.X, seen.Y);
        App.Click(place);
        Assert.Equal(1, clicks);
        // The drag begins on the hut, and the click after it lands in a corner away from it.
        // Neither may raise the count.
        App.Drag(place, place + new Vector2(40, 0));
        App.Click(new Vector2(5, 5));
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void New_ground_is_told_once_for_each_change()
    {
        var heard = 0;
        NavMeshManager.onRebuilt.Add(() => heard++);
        BaseWorldSegment.onWorldChanged.Invoke();
        // The event only requests a rebuild; nothing is heard until the app steps.
        Assert.Equal(0, heard);
        App.Step(2);
        Assert.Equal(1, heard);
    }

    [Fact]
    public void A_hidden_raft_leaves_the_registries_and_comes_back_whole()
    {
        var raft = Tile(0, 0).Transform.Parent!.Object;
        raft.SetActive(false);
        Assert.Empty(BaseWorldSegment.objects);
        Assert.Empty(ProductionBuilding.objects);
        // Switching off and on again repeatedly would show tiles that register twice or stay
        // behind. The 9 tiles and 1 producer must come back exactly.
        raft.SetActive(true);
        raft.SetActive(false);
        raft.SetActive(true);
        Assert.Equal((9, 1), (BaseWorldSegment.objects.Count, ProductionBuilding.objects.Count));
    }

    /// <summary>
    /// The columns are the number of tiles with an unlockID below 100, the prestige, and the owned
    /// tiles required. For the same 20 tiles, one prestige lowers the demand from 17 to 10.
    /// </summary>
    [Theory]
    [InlineData(20, 0, 17)]
    [InlineData(7, 0, 5)]
    [InlineData(20, 1, 10)]
    public void Some_tiles_wait_until_enough_others_are_owned(int lower, int prestige, int required)
    {
        // Stored before the tile under test is built, so that its requirement can take the
        // prestige into account.
        Preferences.SetInt("Prestige", prestige);
        while (BaseWorldSegment.objects.Count(t => t.unlockID < 100) < lower)
            MakeTile(1);
        // Tiles beyond the wanted number are moved to 200 and no longer count as lower. ToList
        // finishes the selection before the ids it filters by are changed.
        BaseWorldSegment.objects.Where(t => t.unlockID < 100).Skip(lower).ToList().ForEach(t => t.unlockID = 200);
        var tile = MakeTile(100);
        App.Step(2);
        Assert.Equal(required, tile.requireNumOwnedTiles);
        Assert.False(tile.MeetsUnlockRequirements());
        Assert.False(tile.uiUnlockMoney.ActiveSelf);
    }

    /// <summary>
    /// A new Guid keeps the ids of tiles apart, and a depth of 100 keeps them away from the raft.
    /// Only order 100 turns on the lock by number of tiles, so the filler tiles do not wait
    /// themselves.
    /// </summary>
    private static WorldSegment MakeTile(int order) => new Template(
            "tile",
            () =>
                TileFrame
                    .Build(
                        Guid.NewGuid().ToString(),
                        Tiles.Planks,
                        new Vector3(order, 0, 100),
                        Tile(0, 0).Transform.Parent!,
                        t =>
                        {
                            t.unlockID = order;
                            t.costOverride = 1;
                            t.useNumRequiredTilesLock = order == 100;
                        }
                    )
                    .Object
        ).Build(Tile(0, 0).Transform.Parent).Get<WorldSegment>()!;
}

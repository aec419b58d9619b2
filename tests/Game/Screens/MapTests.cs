/*
 * Covers the map in two ways: as plain arithmetic on MapGrid, and in a running game where it
 * replaces the HUD and can switch to an overview from above. The arithmetic needs no game, so only
 * the other two tests create a Busy. Both note the state of the camera first and compare it after
 * Escape, since leaving the map must restore it.
 */
using System.Numerics;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Input;

namespace Driftrow.Tests.Screens;

public sealed class MapTests
{
    [Fact]
    public void A_map_that_is_not_square_stays_in_the_middle()
    {
        var grid = MapGrid.Around([new(-8, 0, 4), new(8, 0, 20)]);
        // Five by six cells are scaled by the longer side, 1024 / 6. The spare column is split in
        // two, which shifts the grid by 1024 / 12 to the middle.
        Assert.Equal((new Vector2(5, 6), 1024 / 6f, new Vector2(1024 / 12f, 0)), (grid.Cells, grid.TileScale, grid.CenterOffset));
        Assert.Equal(new Vector2(0.5f, 1.5f), grid.CellOf(new Vector3(-8, 0, 4)));
        // A point far outside the grid is held at its edge, 1, instead of leaving the map.
        Assert.Equal(Vector2.One, grid.NormalizedPositionOf(new Vector3(90, 0, 90)));
    }

    [Fact]
    public void The_map_takes_the_place_of_the_hud_and_gives_it_back()
    {
        using var raft = new Busy();
        // The market is open beforehand to show that the map closes it along with the HUD.
        UISaleShopScreen.instance!.Show(Busy.Hut<SaleBuilding>());
        var camera = CameraFollow.instance!;
        var offset = camera.offset;
        raft.App.ClickOn("map");
        raft.App.Run(0.5);
        var hud = UIHudScreen.instance!;
        var map = UIMapScreen.instance!;
        Assert.Equal((false, true, false), (hud.isVisible, map.isVisible, UISaleShopScreen.instance.isVisible));
        Assert.Equal(20, BaseWorldSegment.objects.Count(UIMapScreen.CanShowTile));

        // Wheel and drag move it, also for a player who stands beside the map.
        var controls = map.Get<UIMapControls>()!;
        Busy.Sailor.Teleport(new Vector3(300, 1, 300));
        raft.App.MoveTo(new Vector2(270, 480));
        raft.App.TurnWheel(2);
        raft.App.Step(2);
        var near = controls.zoom;
        var before = map.scrollView.Offset;
        Assert.True(near > 2.8f);
        raft.App.Drag(new Vector2(270, 480), new Vector2(330, 420));
        Assert.NotEqual(before, map.scrollView.Offset);
        raft.App.Run(1);
        // The zoom has to stay where the wheel left it; a second later it must not have drifted.
        Assert.Equal(near, controls.zoom);

        raft.App.PressKey(Key.Escape);
        raft.App.Run(0.5);
        Assert.Equal((true, false, offset), (hud.isVisible, map.isVisible, camera.offset));
        var tile = BaseWorldSegment.objects[0];
        tile.SetState(BaseWorldSegment.State.BROKEN, notInitialLoad: false);
        // A broken tile is no longer drawn, although it counted among the 20 before.
        Assert.False(UIMapScreen.CanShowTile(tile));
    }

    [Fact]
    public void A_bird_sees_the_world_and_hands_it_back()
    {
        using var raft = new Busy();
        var usual = Camera.Main!;
        raft.App.ClickOn("map");
        raft.App.Run(0.5);
        raft.App.ClickOn("Overview");
        raft.App.Run(1);
        Assert.Equal((true, false), (Camera.Main!.IsOrthographic, UIHudScreen.instance!.isVisible));
        raft.App.PressKey(Key.Escape);
        raft.App.Run(0.5);
        Assert.Equal((usual, true), (Camera.Main, UIHudScreen.instance.isVisible));
    }
}

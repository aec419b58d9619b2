/*
 * Checks who owns the camera when trips, the map and close-ups overlap. Views taken through
 * BorrowedCamera and those of the screens lie on top of each other, and as one ends the camera
 * must return to the one below, in the end to the player. The tests end views in different ways,
 * by closing, by hiding and by destroying the owner, and AssertBackOnRaft checks the final state.
 */
using System.Numerics;
using Driftrow.Engine;
using Driftrow.Engine.Graphics;

namespace Driftrow.Tests.MiniGames;

/// <summary>Whoever turns the camera, in whatever order, it ends on the player.</summary>
public sealed class CameraKeeperTests : MinigameFixture
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_map_on_the_bonus_island_does_not_lose_the_camera(bool closesDuringTrip)
    {
        OwnTiles(12);
        var trips = Scenes.FindFirst<VIPIslandManager>()!;
        trips.SetUpLevel();
        App.Run(8);
        App.ClickOn(UIHudScreen.instance!.mapButton.GetInChildren<Engine.Ui.Button>()!);
        App.Run(1);
        Assert.True(UIMapScreen.instance!.isVisible);
        if (closesDuringTrip)
        {
            UIMapScreen.instance.OnClickClose();
            Assert.Same(trips.vipCharacter.Transform, CameraFollow.instance!.target);
        }

        trips.EndVIPLevel();
        // If the map was closed during the trip, this is a second close, which must change
        // nothing.
        UIMapScreen.instance.OnClickClose();
        App.Run(4);
        AssertBackOnRaft();
    }

    [Fact]
    public void A_view_ends_with_its_owner_and_close_ups_hide_the_signs()
    {
        var owner = new SceneObject("Owner").Transform;
        BorrowedCamera.Take(owner, Sailor.Transform, new Vector3(1, 2, 3));
        var offer = UIGoldenToolScreen.instance!;
        offer.Show(Sailor.Transform, "Golden Harvest", "x2", "1 minute", null, null);
        Assert.All(Scenes.FindAll<UICloseUpScreen>(), static screen => Assert.False(screen.UIOverlayCamera!.Enabled));

        offer.Hide();
        Assert.Equal((new Vector3(1, 2, 3), true), (CameraFollow.instance!.offset, offer.UIOverlayCamera!.Enabled));
        // The view is not given back by a call; the loss of its owner has to end it.
        Scenes.Destroy(owner.Object);
        AssertBackOnRaft();
    }

    [Fact]
    public void A_narrow_window_does_not_cut_off_the_sides_of_a_close_up()
    {
        var side = Sailor.Transform.Position + new Vector3(1.8f, 0, 0);
        // The point must keep its share of the width. With a fixed vertical angle, its distance
        // from the middle would grow by 540 / 300 = 1.8 in the narrow window.
        Assert.Equal(PlaceInWindow(540, 960), PlaceInWindow(300, 960), 0.05f);

        float PlaceInWindow(float width, float height)
        {
            App.Window.Size = new Vector2(width, height);
            App.Step();
            BorrowedCamera.Take(CameraFollow.instance!, Sailor.Transform, new Vector3(0, 5, -6), new Vector3(0, 1, 0), snap: true);
            return Camera.Main!.WorldToScreen(side).X / width;
        }
    }
}

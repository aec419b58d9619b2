/*
 * Opens several screens at once and checks who gets the back key, which one lies on top, when the
 * clock runs again and where the camera looks. Screen builds each one with a close button and,
 * unless told otherwise, the same order. GameClock and BorrowedCamera both take the screen as the
 * holder of a claim, so the tests mix claims of several screens and give them up out of turn.
 * Closing takes time, so half a second runs before most visibility checks.
 */
using System.Numerics;
using Driftrow.Content.Interface;
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Input;
using Driftrow.Engine.Ui;
using Driftrow.Widgets;

namespace Driftrow.Tests.Foundation;

/// <summary>What screens share when several are open: the back key, the clock and the camera.</summary>
public sealed class OpenScreenTests : IDisposable
{
    private readonly HeadlessApp app = new();

    public void Dispose() => app.Dispose();

    [Fact]
    public void The_back_key_closes_the_top_screen_one_for_each_press()
    {
        // The order goes before the time of opening: high was opened first but closes first with
        // its 20. Between the two with 10, late was opened last and goes before low.
        var low = Screen(10);
        var high = Screen(20);
        var late = Screen(10);
        high.Show();
        low.Show();
        late.Show();
        app.Run(0.5);
        var left = new List<string>();
        for (var i = 0; i < 5; i++)
        {
            // The second press meets the locked screen and changes nothing, the third closes it,
            // the fourth closes low, and the fifth finds no screen open.
            app.PressKey(Key.Escape);
            app.Run(0.5);
            left.Add($"{low.isVisible} {high.isVisible} {late.isVisible}");
            // A locked way out holds the key back from the screens below.
            if (i == 0)
                late.EnableButtons(false);
            if (i == 1)
                late.EnableButtons();
        }

        Assert.Equal(["True False True", "True False True", "True False False", "False False False", "False False False"], left);
    }

    [Fact]
    public void The_back_key_closes_the_drawer_before_the_screen_and_so_does_a_press_elsewhere()
    {
        var screen = Screen(backdrop: Backdrop.None);
        screen.Show();
        var drawer = Hud.Build().GetInChildren<Drawer>()!;
        app.Run(0.5);
        app.ClickOn("gear");
        // The first press of the key is used up by the drawer, so the screen stays open.
        app.PressKey(Key.Escape);
        Assert.Equal((false, true), (drawer.IsOpen, screen.isVisible));

        app.ClickOn("gear");
        app.Run(0.5);
        // A press inside the drawer leaves it open. The back button lies outside, and one press
        // there closes both the drawer and the screen.
        app.ClickOn("Sound");
        Assert.True(drawer.IsOpen);
        app.ClickOn(screen.backButton!);
        app.Run(0.5);
        Assert.Equal((false, false), (drawer.IsOpen, screen.isVisible));

        app.ClickOn("gear");
        app.Run(0.5);
        // The drawer is open when the HUD is hidden, and it must not be open when the HUD comes
        // back.
        UIHudScreen.instance!.HideInstant();
        UIHudScreen.instance.Show();
        app.Step();
        Assert.DoesNotContain("[Sound]", app.ScreenText);
    }

    [Fact]
    public void The_screen_opened_last_lies_above_the_others()
    {
        var first = Screen();
        var second = Screen();
        // Opened in the reverse order of their making, so the result can't come from the order in
        // which they were built.
        second.Show();
        first.Show();
        app.Run(0.5);
        app.ClickOn(first.backButton!);
        app.Run(0.5);
        Assert.Equal((false, true), (first.isVisible, second.isVisible));
    }

    [Fact]
    public void The_clock_runs_when_nobody_stops_it_any_more()
    {
        var one = Screen();
        var other = Screen();
        var innocent = Screen();
        // A scale other than 1 shows that the former speed comes back and not just a fixed one.
        Clock.Scale = 2;
        GameClock.Stop(one);
        GameClock.Stop(other);
        GameClock.Stop(other);
        // A screen that stopped nothing can't start the clock, and one holder giving up isn't
        // enough while another remains.
        GameClock.Resume(innocent);
        GameClock.Resume(one);
        Assert.Equal(0, Clock.Scale);
        // The other screen never resumes. Its destruction ends its hold, and the clock runs again
        // within two frames.
        Scenes.Destroy(other.Object);
        app.Step(2);
        Assert.Equal(2, Clock.Scale);
    }

    [Fact]
    public void The_camera_returns_from_every_screen_in_any_order()
    {
        var player = new SceneObject("Player").Transform;
        var hut = new SceneObject("Hut").Transform;
        var boat = new SceneObject("Boat").Transform;
        var one = Screen();
        var other = Screen();
        var camera = new SceneObject("Camera").Add<CameraFollow>(c =>
        {
            c.target = player;
            c.offset = Vector3.One;
        });
        app.Step();

        // Giving back what was never taken has no effect, and neither has the second GiveBack at
        // the end.
        BorrowedCamera.GiveBack(one);
        BorrowedCamera.Take(one, hut, Vector3.UnitX);
        BorrowedCamera.Take(other, boat, Vector3.UnitY);
        // The boat was taken last and keeps the camera when an earlier holder leaves. When one
        // takes it anew and gives it back, the camera returns to the boat, not to the player.
        BorrowedCamera.GiveBack(one);
        Assert.Equal((boat, Vector3.UnitY), (camera.target, camera.offset));
        BorrowedCamera.Take(one, hut, Vector3.UnitX);
        BorrowedCamera.GiveBack(one);
        Assert.Equal(boat, camera.target);
        BorrowedCamera.GiveBack(other);
        BorrowedCamera.GiveBack(other);
        Assert.Equal((player, Vector3.One), (camera.target, camera.offset));
    }

    private static UIBaseScreen Screen(int order = 10, Backdrop backdrop = Backdrop.Shade)
    {
        // The close button needs the screen before it exists, so its action captures this variable
        // and reads it only when clicked, after the assignment.
        UIBaseScreen? screen = null;
        screen = ScreenFrame.Of<UIBaseScreen>(
            "Screen",
            Widget.RibbonPanel("Screen").WithChildren(Widget.CloseButton(() => screen!.Hide())),
            order,
            backdrop
        );
        return screen;
    }
}

/*
 * Checks which ways lead into the tester panel: the corner gesture, the settings button, the build
 * flag and the remote switch. Most tests start the app, play a pointer path through Drag and then
 * read the service's IsVisible. Settings and remote values go in through Prepare, because they
 * have to be in place while the app starts.
 */
using Driftrow.Engine.Headless;
using Driftrow.Engine.Resources;
using Driftrow.StandIns;
using Norvella.Utility;

namespace Driftrow.Tests.TesterPanel;

public sealed class OpeningTests
{
    /// <summary>
    /// T and B stand for top and bottom, L and R for left and right. Drag also knows "C" for the
    /// centre and "up" for lifting the finger.
    /// </summary>
    private const string Gesture = "TL TR BR BL TL";

    /// <summary>
    /// Staying in a corner, crossing the centre and going back to the first corner are forgiven as
    /// long as the full order follows. A wrong corner order or a lifted finger is not.
    /// </summary>
    [Theory]
    [InlineData(Gesture, true)]
    [InlineData("TL TL C TR C BR BL C TL", true)]
    [InlineData("TL TR TL TR BR BL TL", true)]
    [InlineData("TL TR BL BR BL TL", false)]
    [InlineData("TL TR BR up BL TL", false)]
    public void One_drag_through_the_corners_in_order_opens_the_panel(string path, bool opens)
    {
        using var panel = new PanelApp().Start();
        Drag(panel.App, path);
        Assert.Equal(opens, panel.Service.IsVisible);
    }

    [Fact]
    public void The_corners_include_their_edges_and_follow_the_window()
    {
        using var panel = new PanelApp().Start();
        // Each corner takes a fifth of the window per axis: 200 of 1000 across and 400 of 2000 up,
        // with y growing upwards. So x = 200 is still inside and 201 is outside.
        panel.App.Window.Size = new Vector2(1000, 2000);
        panel.App.Step(2);
        var launcher = Core.GetService<TesterGUILauncherService>()!;
        Assert.Equal(ScreenCorner.TopLeft, launcher.GetCorner(new(200, 1600)));
        Assert.Equal(ScreenCorner.None, launcher.GetCorner(new(201, 1600)));
        Assert.Equal(ScreenCorner.BottomRight, launcher.GetCorner(new(800, 400)));
    }

    [Fact]
    public void On_a_phone_the_first_finger_is_followed()
    {
        // PanelApp creates its app without a platform, so this test repeats the start by hand to
        // run as Android, and sets the tester build flag itself.
        using var app = new HeadlessApp(null, new HostPlatform { App = new AppDetails { Platform = "Android" } });
        AppStart.Run(AppOptions.Unattended with { FirstScene = null, Prepare = static _ => Application.IsTesterBuild = true });
        var service = TesterGUIService.Current!;
        app.Run(0.5);
        Drag(app, Gesture, finger: 1);
        Assert.True(service.IsVisible);
    }

    /// <summary>
    /// "True" opens a public build and "false" closes a tester build, so case does not matter;
    /// "yes" leaves the tester build open.
    /// </summary>
    [Theory]
    [InlineData(false, "", false)]
    [InlineData(false, "True", true)]
    [InlineData(true, "false", false)]
    [InlineData(true, "yes", true)]
    public void The_remote_switch_overrides_the_build(bool isTesterBuild, string remote, bool opens)
    {
        using var panel = new PanelApp
        {
            IsTesterBuild = isTesterBuild,
            Prepare = phone => phone.RemoteValues.Values["testergui_enabled"] = remote,
        }.Start();
        Drag(panel.App, Gesture);
        Assert.Equal(opens, panel.Service.IsVisible);
        // Collecting messages follows the build flag alone: the public build opened by the remote
        // switch still has none.
        Assert.Equal(isTesterBuild, OutputPanel.allMessages.Count > 0);
    }

    [Fact]
    public void A_silent_remote_switch_is_given_up_on_and_asked_again_later()
    {
        using var panel = new PanelApp
        {
            Prepare = static phone =>
            {
                // The first request is slow. Start runs 0.5 seconds and the test 3.2 more, 3.7 in
                // all, so the timeout must come before the answer due at 5.
                phone.Settings.remoteValues.delaySeconds = 5;
                phone.RemoteValues.Values["testergui_enabled"] = "false";
            },
        }.Start();
        // Affects later requests, so the second one is answered without delay.
        Phone.Current!.Settings.remoteValues.delaySeconds = 0;
        panel.App.Run(3.2);
        Assert.Contains(
            panel.Logged,
            static line => line.Contains("Timeout fetching remote configuration : 'testergui_enabled'", StringComparison.Ordinal)
        );
        Drag(panel.App, Gesture);
        // The unanswered switch says "false", but after the timeout the build flag decides and the
        // gesture works.
        Assert.True(panel.Service.IsVisible);

        panel.App.Run(3);
        _ = panel.Service.ConfigNode.UpdateRemoteConfigAsync();
        panel.App.Run(1);
        // The second request does deliver the "false", which is stored inverted as
        // disableTesterGUI.
        Assert.True(panel.Service.ConfigNode.GeneralConfiguration.disableTesterGUI);
    }

    [Fact]
    public void With_too_short_a_sequence_only_the_button_opens_it()
    {
        // Merged settings can't shorten a shipped list.
        using var panel = new PanelApp
        {
            WithGame = true,
            Prepare = _ => ResourceStore.Register("Core/config", ResourceStore.Text("Core/config")!.Replace("[0, 2, 3, 1, 0]", "[0, 2]")),
        }.Start();
        Assert.Contains("[TesterGUILauncherService] Not starting, sequence too short", panel.Logged);
        // This path is the shortened sequence itself, so the panel stays hidden because the
        // launcher did not start, not because the gesture was wrong.
        Drag(panel.App, "TL TR");
        Assert.False(panel.Service.IsVisible);

        Scenes.FindFirst<UISettingsScreen>()!.Show();
        panel.App.Run(1);
        panel.App.ClickOn("Open Tester GUI");
        panel.App.Step();
        Assert.True(panel.Service.IsVisible);
    }

    [Fact]
    public void The_public_build_has_no_way_in()
    {
        // The game is started so that the settings button would have a place to appear, and the
        // visibility preference is already set to 1. Neither may open the panel in a public build.
        using var panel = new PanelApp
        {
            IsTesterBuild = false,
            WithGame = true,
            Prepare = static _ => Preferences.SetInt("TesterGUIVisibilityKey", 1),
        }.Start();
        Drag(panel.App, Gesture);
        Assert.False(panel.Service.IsVisible);
        Assert.Null(Scenes.FindFirst<OpenTesterGUIButton>());
        Assert.Null(Scenes.FindFirst<ICustomParameter>());
        Assert.True(ConfigTools.IsConfigFileUnchanged);
    }

    /// <summary>
    /// Plays one press, a move for each word of the path, and a release. It begins in the centre,
    /// so the press itself touches no corner.
    /// </summary>
    private static void Drag(HeadlessApp app, string path, int finger = 0)
    {
        var place = app.Window.Size / 2;
        app.Press(place, finger);
        app.Step();
        foreach (var stop in path.Split(' '))
        {
            if (stop == "up")
            {
                // Lifts and presses again at the same place, so only the break in the drag differs
                // from an unbroken path.
                app.Release(place, finger);
                app.Press(place, finger);
            }
            else
            {
                // Corners are aimed at 5% from the edges, well within the launcher's 20%. In a
                // 1000 by 2000 window "TR" becomes (950, 1900).
                place =
                    app.Window.Size
                    * (stop == "C" ? new Vector2(0.5f) : new Vector2(stop[1] == 'L' ? 0.05f : 0.95f, stop[0] == 'B' ? 0.05f : 0.95f));
                app.MoveTo(place, finger);
            }

            // Frames have to pass at every stop, or the launcher would not see the corners in
            // between.
            app.Step(2);
        }

        app.Release(place, finger);
        app.Step(2);
    }
}

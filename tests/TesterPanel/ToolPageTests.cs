/*
 * Operates the panel's tool pages the way a tester would and checks their effect on the running
 * app: time, cleanup, custom parameters and the two inspectors. Controls are reached by caption
 * through Click or by object name through Find, both of which take the last match. Opening a
 * section can therefore change which control a later click reaches, so the order of clicks
 * matters. The private Boat component and camera page at the end supply the inspectors with known
 * content.
 */
using System.IO;
using Driftrow.Engine.Graphics;
using Driftrow.StandIns;

namespace Driftrow.Tests.TesterPanel;

public sealed class ToolPageTests
{
    [Fact]
    public void The_time_page_sets_scale_and_frame_rate()
    {
        using var panel = new PanelApp().Start().Open("Time");
        var scale = panel.Find<Slider>("Time Scale:");
        scale.Value = 0.5f;
        // The fraction is cut off, not rounded: 37.8 becomes a limit of 37.
        panel.Find<Slider>("Target Frame Rate").Value = 37.8f;
        panel.Click("Time Scale=4");
        // The button sets the clock to 4 although the slider's label then reads 2.
        // Clock.TargetRate is expected at 30, apart from the limit of 37.
        Assert.Equal((4, "2", 37, 30), (Clock.Scale, scale.ValueLabel!.Text, FrameRate.Limit, Clock.TargetRate));
        // (?s) lets the dot match line breaks, so other lines may stand between the two messages.
        Assert.Matches(@"(?s)Time scale: 0\.5\n.*Target Frame Rate =37\n", panel.Text);
    }

    [Fact]
    public void Clearing_the_data_folder_closes_a_recording_and_follows_no_link()
    {
        using var panel = new PanelApp().Start().Open("Console Log Files", "Record from now on", "Cleanup");
        // Taken before the path is redirected below, so the final check looks at the real data
        // folder.
        var folder = AppInfo.PersistentDataPath;
        var outside = Path.Combine(AppInfo.CachePath, "outside.txt");
        File.WriteAllText(outside, "kept");
        var inner = Directory.CreateDirectory(Path.Combine(folder, "inner")).FullName;
        // Creating links can need extra rights on Windows. Elsewhere, a deletion that followed
        // this link would reach outside.txt.
        if (!OperatingSystem.IsWindows())
            Directory.CreateSymbolicLink(Path.Combine(inner, "link"), AppInfo.CachePath);
        // Points the other path property at the cache folder. Clearing that folder instead of the
        // AppInfo one would delete outside.txt and leave the data folder full.
        Norvella.Utility.Application.PersistentDataPath = AppInfo.CachePath;

        panel.Click("Clear Persistent Data Path", "Confirm");
        Assert.Empty(Directory.GetFileSystemEntries(folder));
        Assert.True(File.Exists(outside));
        // The control is usable again only when no recording runs, so clearing has also ended the
        // one started above.
        Assert.True(panel.Control("Record from now on").IsUsable);
    }

    [Fact]
    public void Preferences_are_deleted_only_on_confirm_and_the_crash_test_ends_the_app()
    {
        using var panel = new PanelApp { Prepare = static phone => phone.Settings.consent.grantsWithoutDialog = true }
            .Start()
            .Open("Cleanup");
        Preferences.SetInt("progress", 1);
        panel.Click("Clear Preferences (all progress is lost)", "Cancel");
        Assert.True(Preferences.Has("progress"));
        panel.Click("Clear Preferences (all progress is lost)", "Confirm");
        Assert.False(Preferences.Has("progress"));

        // Fetched before the crash test, because its events are read after the host has quit.
        var phone = Phone.Current!;
        panel.App.Run(3);
        panel.Click("CrashTest", "Confirm");
        Assert.True(Host.Current.HasQuit);
        Assert.Contains(
            phone.Events.Latest,
            static sent => $"{sent.Name} {sent.Values}" == """crash {"text":"This is a test crash, ignore."}"""
        );
    }

    [Fact]
    public void Without_parameters_their_page_hides_itself()
    {
        // Open throws if no control has this caption, so the entry exists at first and disappears
        // once it is clicked.
        using var panel = new PanelApp().Start().Open("Custom Params");
        Assert.DoesNotContain("Custom Params", panel.Text, StringComparison.Ordinal);
    }

    [Fact]
    public void The_basic_inspector_shows_fields_and_actions_but_no_secret()
    {
        using var panel = new PanelApp().Start();
        var boat = new SceneObject("Boat").Add<Boat>();
        _ = new SceneObject("Mast", boat.Transform);
        panel.Open("Basic Inspector");
        OpenScene(panel);
        // A caption ends with the number of children, or with just a space if there are none,
        // hence "Mast ".
        panel.Click("Boat (1)", "[Components (2)]", "[Boat]", "[Children (1)]", "Mast ");
        Assert.Contains(
            "[speed 5: 5]\n[crew 0: 0]\n[floats: on]\naccessToken: ***\nPublic methods:\n[Sink]\n[[Children",
            panel.Text,
            StringComparison.Ordinal
        );
        // The sliders were drawn at their minimum, 5 and 0, while the fields hold 7 and 3. Showing
        // a field must not write the slider's value back.
        Assert.Equal(7, boat.speed);

        panel.Find<Slider>("speed").Value = 9;
        panel.Find<Slider>("crew").Value = 0.7f;
        // Mast was opened last, so the last "SceneObject Active:" toggle is Mast's, and it is the
        // child that becomes inactive. That this click still works shows that the exception from
        // Sink was caught.
        panel.Click("floats", "Sink", "SceneObject Active:");
        // An int field drops the fraction, so 0.7 gives a crew of 0.
        Assert.Equal((9, 0, false, false), (boat.speed, boat.crew, boat.floats, boat.Transform.GetChild(0).Object.ActiveSelf));
        Assert.Contains(
            panel.Logged,
            static line =>
                line.StartsWith(
                    "[BasicInspectorFoldout] exception when invoking method from button : System.InvalidOperationException: unsinkable",
                    StringComparison.Ordinal
                )
        );
    }

    [Fact]
    public void The_inspector_draws_components_by_their_declared_pages()
    {
        // Adds the test's own page to the types that the panel searches for declared pages.
        using var panel = new PanelApp { Types = [typeof(YieldingCameraPage)] }.Start();
        var camera = new SceneObject("Eye").Add<Boat>().Object.Add<Camera>();
        // The three signs matter because a scale slider's range depends on the starting value:
        // from 2, the 9 asked for below is held at 4, while from -1 a value of -1.5 is accepted.
        camera.Transform.LocalScale = new Vector3(2, -1, 0);
        panel.Open("Inspector");
        OpenScene(panel);
        panel.Click("Eye ", "[Components (3)]", "[Transform]", "[Camera]");
        Assert.Contains("[Boat] Component foldout not declared", panel.Text, StringComparison.Ordinal);
        // Two pages are declared for Camera; the overridable one gives way and the clash is
        // logged.
        Assert.Contains("InspectorFoldout duplicate foldout for component Camera (defined in YieldingCameraPage)", panel.Logged);

        panel.Find<Slider>("Scale X").Value = 9;
        panel.Find<Slider>("Scale Y").Value = -1.5f;
        panel.Find<Slider>("Pos Z").Value = 1;
        Assert.Equal((new Vector3(4, -1.5f, 0), Vector3.UnitZ), (camera.Transform.LocalScale, camera.Transform.LocalPosition));
        // Both ends are clamped: 0 becomes 1 and 360 becomes 179.
        foreach (var (asked, taken) in new[] { (0, 1), (360, 179) })
        {
            panel.Find<Slider>("Fov").Value = asked;
            Assert.Equal(taken, camera.FieldOfView);
        }
    }

    /// <summary>
    /// With several scenes loaded, the active scene's entry has to be opened before its objects can
    /// be clicked.
    /// </summary>
    private static void OpenScene(PanelApp panel)
    {
        if (Host.Current.Scenes.All.Count > 1)
            panel.Click(Path.GetFileName(Scenes.Active.Path));
    }

    private sealed class Boat : Component
    {
        /// <summary>
        /// The start value of 7 differs from the minimum of 5, so an unwanted write by the slider
        /// would show.
        /// </summary>
        [Range(5, 10)]
        public float speed = 7;

        public int crew = 3;
        public bool floats = true;
        public string accessToken = "abc123";

        public void Sink() => throw new InvalidOperationException("unsinkable");
    }

    [ComponentFoldout(typeof(Camera), overridable: true)]
    private sealed class YieldingCameraPage : IComponentFoldout
    {
        public void FillComponent(IElementFactory factory, Component component) => factory.AddLabel("never shown");
    }
}

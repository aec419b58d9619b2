/*
 * Tests the life of the tester panel's document: showing, filling, hiding, restarting and handing
 * input back to the app. PanelApp starts the core with chosen settings and page types; Open shows
 * the panel and clicks the captions it is given, and Restart begins anew with what was stored. The
 * private page classes at the end record calls, throw or stay hidden, so a test can see how the
 * panel treats them. Input, the clock and the event system are shared through static members,
 * which is why several tests check that they come back unchanged.
 */
using Driftrow.Engine.Headless;
using Driftrow.Engine.Resources;

namespace Driftrow.Tests.TesterPanel;

public sealed class DocumentTests
{
    [Fact]
    public void Split_scale_and_page_come_back_after_a_restart_until_the_panel_is_closed()
    {
        using var panel = new PanelApp().Start().Open("Time");
        panel.Find<Slider>(UIObjectNames.ConsolePosSliderName).Value = 80;
        Assert.Equal("Layout split 80", panel.Status);
        panel.Find<Slider>(UIObjectNames.ScreenScaleSliderName).Value = 200;

        panel.Restart();
        Assert.True(panel.Service.IsVisible);
        // The width comes to 450 × 1.25 × 0.8 = 450, which needs both the scale of 200 and the
        // split of 80 to have been restored.
        Assert.Equal(450 * 200 / 160f * 0.8f, panel.Find<UiElement>(UIObjectNames.ToolbarPanelName).Size.X, 0.1f);
        // The click finds its control without Open("Time"), which shows that the page came back
        // open too.
        panel.App.ClickOn("Freeze time");

        // Closing is remembered as well, so the next start leaves the panel hidden.
        panel.App.ClickOn("Close");
        panel.Restart();
        Assert.False(panel.Service.IsVisible);
    }

    [Fact]
    public void Pages_are_sorted_linguistically_and_one_that_fails_takes_no_other_along()
    {
        using var panel = new PanelApp
        {
            Types = [typeof(ThrowingPage), typeof(ApplePage), typeof(SecondApplePage), typeof(HiddenPage)],
            Settings = """
                "generalConfiguration":{"disableTesterGUI":false,"fillContentMoment":1,"showOnStartup":true},
                "enabledStatusConfiguration":{"foldoutStatus":[
                    {"foldoutName":"TimeFoldout","enabled":false},{"foldoutName":"hiddenpage","enabled":true}]}
                """,
        }.Start();
        var names = panel.Service.toolFoldouts!.ConvertAll(static page => page.Name);
        // An ordinal sort would put "Banana" before "apple", as capitals have lower codes. Time is
        // missing because the settings switch it off. Three of the given types are named apple but
        // two are expected, so the entry spelt hiddenpage does not bring HiddenPage in.
        Assert.Equal(
            ["apple", "apple", "Banana", "Console"],
            names.Where(static name => name is "apple" or "Banana" or "Console" or "Time" or "Inspector")
        );
        Assert.Equal($"TesterGUI started with {names.Count} foldouts.", panel.Status);
        // The page has its label although nothing clicked it: with these settings the panel shows
        // itself at startup and fills pages that are still closed.
        Assert.Equal("filled", panel.Find<Foldout>("apple").Inside.Caption);

        // The exception of a failing page becomes that page's content, with its message and stack,
        // while the other pages are filled as usual.
        panel.Click("Banana");
        Assert.Matches(@"Exception when filling content:\nboom\nStack Trace\n\[Copy\]\n.*ThrowingPage", panel.Text);
    }

    [Fact]
    [ExpectsError("Error while  creating foldout of type")]
    public void A_page_is_made_once_filled_once_a_show_and_told_of_hide_and_stop()
    {
        // Three clicks open, close and open the page again within one show, which must lead to a
        // single fill.
        using var panel = new PanelApp { Types = [typeof(CountingPage), typeof(UnbuildablePage)] }
            .Start()
            .Open("Counting", "Counting", "Counting");
        var page = panel.Service.toolFoldouts!.OfType<CountingPage>().Single();
        panel.Service.Hide();
        panel.Open();
        Core.Deinitialize();
        // Hiding destroys the content and showing fills it again, on the same page object. On
        // shutdown the content goes before the page is told to stop.
        Assert.Equal(["start", "fill", "destroyed", "fill", "destroyed", "stop"], page.Calls);
        Assert.Contains(panel.Logged, static line => line.EndsWith("UnbuildablePage: no parts.", StringComparison.Ordinal));
        // The first fill takes 15.5 ms and the second 1000.5 ms; both are logged as whole
        // milliseconds with the fraction cut off, and the slow one as a warning.
        Assert.Contains("[TesterGUI:FillContent] Foldout 'Counting' took 15ms to populate", panel.Logged);
        Assert.Contains("[TesterGUI:FillContent] Warning : Foldout 'Counting' took 1000ms to populate", panel.Logged);
    }

    [Theory]
    [InlineData("Missing")]
    [InlineData("Empty")]
    [ExpectsError("Failed to load UXML Layout", "Could not show UI Document", "The layout has no")]
    public void A_layout_that_is_missing_or_incomplete_gives_the_input_back(string layout)
    {
        using var panel = new PanelApp { Settings = $$"""  "displayConfiguration":{"uxmlFileName":"{{layout}}"}""" }.Start();
        // "Empty" is a layout that loads but lacks the parts the panel needs, while "Missing" has
        // no template at all. It is registered after the start and before the first Open, in time
        // for the panel to look it up.
        ResourceStore.Register("Empty", new Template("Empty", static () => UiBuilder.Column().Object));
        DeveloperConsole.IsVisible = true;
        // The second attempt shows that a failed show can be repeated. Afterwards the developer
        // console, the event system and the back key must work as if the panel had not been
        // opened.
        panel.Open().Open();
        Assert.False(panel.Service.IsVisible);
        Assert.True(DeveloperConsole.IsVisible);
        Assert.NotNull(EventSystem.Current);
        panel.App.KeyDown(Key.Escape);
        panel.App.Step();
        Assert.True(Keys.Back);
    }

    [Fact]
    public void An_event_system_that_appears_is_offered_to_be_switched_off_and_a_lost_one_is_replaced()
    {
        using var panel = new PanelApp { Settings = """ "launcherConfiguration":{"allowClosingWithBack":false}""" }.Start();
        var original = EventSystem.Current!;
        panel.Open();
        Assert.DoesNotContain("event system is active", panel.Text, StringComparison.Ordinal);
        // Opening the panel switches the app's event system off. Enabling it again imitates other
        // code doing so, and 0.6 seconds later the warning can be clicked to switch it off once
        // more.
        original.Enabled = true;
        panel.App.Run(0.6);
        panel.App.ClickOn(UIObjectNames.EventSystemActiveWarning);
        Assert.Null(EventSystem.Current);

        panel.App.PressKey(Key.Escape);
        Assert.True(panel.Service.IsVisible);
        // The system to be given back no longer exists when the panel hides, so a new one has to
        // take its place or the app would be left without input.
        Scenes.Destroy(original.Object);
        panel.Service.Hide();
        Assert.Equal("EventSystem", EventSystem.Current!.Object.Name);
    }

    [Fact]
    public void A_second_handler_removes_itself_and_the_first_goes_on()
    {
        using var panel = new PanelApp().Start();
        var first = TesterGUIDocumentHandler.Instance;
        // The newcomer must give way and not the first handler, which already serves the panel.
        new SceneObject("Second").Add<TesterGUIDocumentHandler>();
        panel.Open();
        Assert.Same(first, Assert.Single(Scenes.FindAll<TesterGUIDocumentHandler>()));
        Assert.True(panel.Service.IsVisible);
    }

    [Fact]
    public void A_stop_between_show_and_binding_leaves_no_document()
    {
        using var panel = new PanelApp().Start();
        panel.Service.Show();
        panel.Service.Show();
        // No frame runs between Show and the stop, so the show is still pending. The core starts
        // again from the callback, and the old request must not bring up a document in the new
        // run.
        Core.Deinitialize(static () => Core.Initialize());
        panel.App.Run(1);
        Assert.False(TesterGUIDocumentHandler.IsShown);
        Assert.Same(EventSystem.Current, Assert.Single(Scenes.FindAll<EventSystem>()));
    }

    [Fact]
    public void Filling_every_page_stores_nothing_and_hiding_leaves_nothing_behind()
    {
        using var panel = new PanelApp
        {
            Settings = """ "generalConfiguration":{"disableTesterGUI":false,"fillContentMoment":1}""",
        }.Start();
        var first = ShowAndHide();
        ShowAndHide();
        // The first round sets the baseline. If hiding left elements or listeners behind, the
        // third round would count more of them.
        Assert.Equal(first, ShowAndHide());
        Assert.Equal((1, 0), (Clock.Scale, FrameRate.Limit));
        // Filling creates sliders and toggles bound to these keys. Giving them their starting
        // values must not count as a change by the user, or defaults would be stored.
        Assert.All(
            ["TESTERGUI_LAYOUT", "TESTERGUI_DPI", "FoldoutPref", "fpsOpacity", "fpsXStart", "zoomFrom", "zoomTo", "lineNumbers"],
            static name => Assert.False(new StringParam(name).HasValue, name)
        );

        (int Elements, int Listeners) ShowAndHide()
        {
            panel.Open().Service.Hide();
            panel.App.Step();
            // Inactive elements count too, since leftovers may be hidden. Console lines are left
            // out, because their number depends on what was logged in the meantime.
            var elements = Scenes
                .FindAll<UiElement>(includeInactive: true)
                .Count(static element => !element.HasClass(UIStyles.consoleLine));
            return (elements, panel.Service.Hidden?.GetInvocationList().Length ?? 0);
        }
    }

    private sealed class ThrowingPage : ITesterGUIFoldout
    {
        public string Name => "Banana";

        public void FillContent(IElementFactory factory) => throw new InvalidOperationException("boom");
    }

    private class ApplePage : ITesterGUIFoldout
    {
        public string Name => "apple";

        public void FillContent(IElementFactory factory) => factory.AddLabel("filled");
    }

    /// <summary>
    /// A separate type with an inherited name, so that two pages with the same caption stand side
    /// by side.
    /// </summary>
    private sealed class SecondApplePage : ApplePage;

    [DefaultVisibility(false)]
    private sealed class HiddenPage : ApplePage;

    private sealed class UnbuildablePage : ApplePage
    {
        public UnbuildablePage() => throw new InvalidOperationException("no parts");
    }

    private sealed class CountingPage : ITesterGUIFoldout, IStartOnTesterGUIServiceInitialize
    {
        public List<string> Calls { get; } = [];

        public string Name => "Counting";

        public void OnInitialize() => Calls.Add("start");

        public void OnDeinitialize() => Calls.Add("stop");

        /// <summary>
        /// Advances the manual clock to give the fill a length. At the first fill Calls holds just
        /// "start", so 15.5 ms pass; later fills take just over a second. The sub-factory's
        /// Destroyed event tells when the content is torn down.
        /// </summary>
        public void FillContent(IElementFactory factory)
        {
            ((ManualTime)Host.Current.Platform.Time).Advance(Calls.Count == 1 ? 0.0155 : 1.0005);
            Calls.Add("fill");
            factory.AddSubFactory("inner").Destroyed += () => Calls.Add("destroyed");
        }
    }
}

/*
 * Tests the controls that a page can create through ElementFactory: inputs, stored preferences,
 * log lists, displays and nested factories. The panel is opened with BlankPage, which adds nothing
 * and hands out the factory it is filled with, so tests build controls in a real, visible page.
 * Callbacks add their values to heard, and the tests compare that list with the panel's text.
 * Preferences are read and written directly to check the stored form.
 */
using Norvella.TesterGUI.Elements;

namespace Driftrow.Tests.TesterPanel;

public sealed class ElementFactoryTests : IDisposable
{
    private readonly PanelApp panel = new PanelApp { Types = [typeof(BlankPage)] }
        .Start()
        .Open("Blank");
    private readonly List<object> heard = [];

    /// <summary>
    /// Looked up on each use, because the page takes a new factory whenever it is filled.
    /// </summary>
    private ElementFactory Factory => panel.Service.toolFoldouts!.OfType<BlankPage>().Single().Factory;

    public void Dispose() => panel.Dispose();

    [Fact]
    public void Controls_call_back_on_changes_only()
    {
        var wide = Factory.AddSlider("wide", 2.5f, value => heard.Add(value));
        // Low is above high here, and the default of -2 must still be accepted as lying between
        // them.
        var reversed = Factory.AddSlider("reversed", lowValue: -1, highValue: -4, defaultValue: -2, value => heard.Add(value));
        Factory.AddToggle("toggle", true, isOn => heard.Add(isOn));
        Factory.AddTextField("field", "", heard.Add);
        // The default is not among the options, so the first one is chosen instead.
        var dropdown = Factory.AddDropdownField("choose", heard.Add, ["one", "two"], "absent");
        Factory.AddConfirmation("sure?", () => heard.Add("confirmed"));
        Assert.Equal((0, 2.5f, "2.5", -2, "one"), (wide.Low, wide.High, wide.ValueLabel!.Text, reversed.Value, dropdown.Choice));
        // Creating a control with a starting value is not a change and must not call back.
        Assert.Empty(heard);

        panel.Click("toggle", "field");
        panel.App.Type("b");
        panel.Click("choose");
        Assert.Contains("[✓ one]\n[two]", panel.Text, StringComparison.Ordinal);
        panel.App.ClickOn("two");
        // The question is answered twice, with Cancel and then with Confirm, and adds one entry to
        // heard. The foldout around it stays open.
        panel.Click("sure?", "Cancel", "sure?", "Confirm");
        Assert.Equal([false, "b", "two", "confirmed"], heard);
        Assert.True(panel.Find<Foldout>("sure?").IsOpen);
    }

    [Fact]
    [ExpectsError("Failed to parse stored value for key TesterGuiPrefs_bad=x")]
    public void Stored_controls_start_at_what_was_stored()
    {
        Preferences.SetText("TesterGuiPrefs_slider", "5");
        Preferences.SetText("TesterGuiPrefs_flag", "true");
        Preferences.SetText("TesterGuiPrefs_bad", "x");
        // The stored 5 lies above the requested maximum of 0.5, so the range grows to 5 and the
        // value is not cut. The unreadable "x" is reported and the default 3 used in its place.
        var slider = Factory.GetSlider("", "slider", 0.5f, null);
        var toggle = PrefsToggle.Create("flag", false);
        Assert.Equal((5, 5, true, 3), (slider.High, slider.Value, toggle.IsOn, new FloatParam("bad", 3).Value));

        slider.Value = 0.25f;
        toggle.IsOn = false;
        // Changes are stored at once, the flag as "False", although reading accepts the lower-case
        // "true" as well.
        Assert.Equal(("0.25", "False"), (Preferences.GetText("TesterGuiPrefs_slider"), Preferences.GetText("TesterGuiPrefs_flag")));

        // The reader is made before the other object writes, and must still see the 4: the key is
        // what they share, not the value at creation.
        var reader = new PrefsParamPrefs<int>("count", 1);
        new PrefsParamPrefs<int>("count").Value = 4;
        Assert.Equal(4, reader.Value);
    }

    [Fact]
    public void A_log_list_keeps_the_newest_lines_and_lights_up_while_it_can_be_seen()
    {
        var log = Factory.AddLogFoldout("Requests");
        log.LogTimes = false;
        // Ten lines are kept, so of twelve the first two go and the list begins with 3, below a
        // note that counts the removed ones. The title still counts all twelve.
        for (var i = 1; i <= 12; i++)
            log.LogIncoming($"{i}");
        // While the list is folded, new lines do not light it up, and it stays at its resting
        // opacity of 0.7.
        Assert.Equal(0.7f, log.Foldout.Alpha);
        panel.Click("Requests (12)");
        Assert.Contains("2 lines removed\n← 3\n", panel.Text, StringComparison.Ordinal);

        // Now that the list is open, a line raises the opacity to 1, and within about a second it
        // sinks back.
        log.LogSent("ping");
        Assert.Equal(1, log.Foldout.Alpha);
        panel.App.Run(1);
        Assert.Equal(0.7f, log.Foldout.Alpha, 0.03f);
        panel.Click("Clear");
        Assert.Equal(("Requests (0)", 0, true), (log.Foldout.Title, log.Foldout.Inside.Transform.ChildCount, log.Foldout.IsOpen));

        panel.Service.Hide();
        // After hiding, the caller may still hold the log object. Logging to it must do no harm
        // and create no label.
        log.Log("too late");
        Assert.DoesNotContain(Scenes.FindAll<Label>(), static label => label.Text == "too late");
    }

    [Fact]
    public void Displays_show_their_state()
    {
        var status = Factory.AddBoolStatus("ready", false);
        var off = status.GetViewElement().Look;
        status.Value = true;
        Assert.NotEqual(off, status.GetViewElement().Look);
        status.Value = false;
        Assert.Equal(off, status.GetViewElement().Look);

        var bar = Factory.AddProgressBar("");
        bar.NormalizedValue = 0.125f;
        bar.RightToLeft = true;
        // 12.5 percent is cut to 12. Filled from right to left, the Fill element takes the
        // remaining 1 - 0.125 = 0.875 of the width.
        Assert.Equal(12, bar.Percent);
        Assert.Equal(0.875f, bar.GetViewElement().Find<UiElement>("Fill")!.Size.X / bar.GetViewElement().Size.X, 0.001f);

        Factory.AddValueLabel("absent", null, copyable: true);
        // The callback counts the labels that still read "Music : False". The single 1 in heard
        // shows that it runs before the label changes to True.
        Factory.AddOnOffToggle(
            "Music",
            false,
            () => heard.Add(Factory.Content.GetAllInChildren<Label>().Count(static label => label.Text == "Music : False")),
            null
        );
        panel.Click("On");
        Assert.Equal([1], heard);
        Assert.Contains("ready\n✕\nabsent\nno value\nMusic : True\n[On]\n[Off]", panel.Text, StringComparison.Ordinal);
    }

    [Fact]
    public void Nested_factories_know_their_branch_and_report_to_their_page()
    {
        var section = Factory.AddSubFactory("section");
        var row = section.AddRow();
        row.IsExpanded = true;
        section.IsExpanded = true;
        Assert.Equal((true, false), (section.IsBranchExpanded, row.IsBranchExpanded));
        row.Text = "caption";
        // The result appears in the row and is logged under the page's name, although the row sits
        // two levels below the page.
        row.LogResult("done");
        Assert.Contains("[section]\ncaption\ndone", panel.Text, StringComparison.Ordinal);
        Assert.Contains("[Blank] done", panel.Logged);
        // The section's own flag is still set, so IsBranchExpanded must also depend on the
        // factories above it.
        Factory.IsExpanded = false;
        Assert.False(section.IsBranchExpanded);
    }

    private sealed class BlankPage : ITesterGUIFoldout
    {
        /// <summary>
        /// Null until the page is first filled; opening "Blank" in the field initializer sees to
        /// that before a test runs.
        /// </summary>
        public ElementFactory Factory { get; private set; } = null!;

        public string Name => "Blank";

        public void FillContent(IElementFactory factory) => Factory = (ElementFactory)factory;
    }
}

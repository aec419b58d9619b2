/*
 * Builds the console page and writes the state of its controls into the line configuration that it
 * shares with the output panel. FillContent must run first, because it sets the service through
 * which Output and LineConfig are reached. Changes to texts, inversion, case and line numbers go
 * through UpdateFilters, which hands the filter to the panel and refreshes the rows. Colour and
 * zoom changes only refresh the rows.
 */
namespace Norvella.TesterGUI;

/// <summary>The page with the console's buttons, filters and zoom.</summary>
public sealed class ConsoleFoldout : ITesterGUIFoldout
{
    /// <summary>The minimum by which the zoom's length slider must exceed its start slider.</summary>
    private const float MinZoomGap = 10;

    private TesterGUIService service = null!;
    private StringFilter textFilter = null!;

    public string Name => "Console";

    /// <summary>The page's section in the current document.</summary>
    public Foldout? foldout { get; set; }

    private OutputPanel Output => service.console;

    private ConsoleLineHandlerConfiguration LineConfig => Output.lineConfig;

    public void FillContent(IElementFactory factory)
    {
        foldout = factory.Foldout;
        service = TesterGUIService.Current!;
        // The toggles for these settings are not stored and start off, but the console outlives the page, so reset them.
        LineConfig.invertFilter = false;
        LineConfig.useMessageZoom = false;
        factory.AddToggle("Show console", Output.IsVisible, isOn => Output.IsVisible = isOn);
        AddButtons(factory);
        factory.Add(Output.MakeAutoScrollToggle(factory, "Auto scroll"));
        AddFilterSwitches(factory);
        AddColorGroup(factory);
        // UpdateFilters reads this field, so nothing may trigger it before this assignment.
        textFilter = new StringFilter(factory, LineConfig, "Text match");
        textFilter.onChanged += UpdateFilters;
        factory.Add(textFilter.GetViewElement());
        AddZoom(factory.AddSubFactory("Substring zoom"));
        // Applies the state that the controls start with, since the panel may still hold the
        // filter of an earlier page.
        UpdateFilters();
        Output.Refresh();
    }

    private void AddButtons(IElementFactory factory)
    {
        factory.AddButton(
            "Clear",
            () =>
            {
                Output.Clear();
                service.DisplayStatus("Cleared console");
            }
        );
        factory.AddButton(
            "Clear half of messages",
            () => service.DisplayStatus(Output.ClearHalf() ? "Cleared half of messages" : "Not enough messages")
        );
        factory.AddButton(
            "Copy to clipboard",
            () =>
            {
                Output.CopyToClipboard();
                service.DisplayStatus("Copied Console to Clipboard");
            }
        );
    }

    private void AddFilterSwitches(IElementFactory factory)
    {
        var numbers = new BoolParam("Line numbers", LineConfig.lineNumbers);
        // The same value goes to the configuration and the toggle, so rows and switch start out in
        // agreement.
        LineConfig.lineNumbers = numbers.Value;
        factory.Add(
            factory.GetToggle(
                "Line numbers",
                "lineNumbers",
                WithFilterUpdate(isOn =>
                {
                    numbers.Value = isOn;
                    LineConfig.lineNumbers = isOn;
                }),
                numbers.Value
            )
        );
        var ignoreCase = factory.GetToggle(
            "Case insensitive",
            "filterCase",
            WithFilterUpdate(isOn => LineConfig.caseInsensitive = isOn),
            false
        );
        // The toggle has a storage key and may start with a stored state instead of the given
        // false, so the configuration follows the toggle.
        LineConfig.caseInsensitive = ignoreCase.IsOn;
        factory.Add(ignoreCase);
        factory.AddToggle("Exclude (invert)", false, WithFilterUpdate(isOn => LineConfig.invertFilter = isOn));

        // Combined delegates run in order: the setting is changed first, then the filter is
        // rebuilt from it.
        Action<bool> WithFilterUpdate(Action<bool> change) => change + (_ => UpdateFilters());
    }

    private void AddColorGroup(IElementFactory factory)
    {
        var colors = new ColorSubFilter(factory, LineConfig);
        colors.onChanged += UpdateColors;
        // Runs before the group is built, while it is still disabled, and so switches off
        // colouring left on by an earlier page.
        UpdateColors();
        factory.Add(colors.GetViewElement());

        void UpdateColors()
        {
            // CurrentFilter is empty when the group is off or no rule is ticked; rows then fall
            // back to the colour of their log type.
            LineConfig.enableColorFiltering = colors.CurrentFilter.Count > 0;
            Output.RefreshItems();
        }
    }

    private void AddZoom(IElementFactory zoom)
    {
        var from = new FloatParam("zoomFrom", LineConfig.zoomStart);
        var to = new FloatParam("zoomTo", LineConfig.zoomLength);
        // The sliders work in floats but the configuration counts whole characters, so the cast
        // drops the fraction: 35.9 becomes 35.
        LineConfig.zoomStart = (int)from.Value;
        LineConfig.zoomLength = (int)to.Value;
        zoom.AddToggle(
            "Enabled",
            false,
            isOn =>
            {
                LineConfig.useMessageZoom = isOn;
                Output.RefreshItems();
            }
        );
        var start = zoom.AddSlider(
            "〖    Start",
            lowValue: 0,
            highValue: 160,
            from.Value,
            value =>
            {
                LineConfig.zoomStart = (int)(from.Value = value);
                Output.RefreshItems();
            }
        );
        var length = zoom.AddSlider("       Len    〗", lowValue: 20, highValue: 300, to.Value);
        // Attached after creation because the handler needs the slider itself.
        length.Changed.AddPersistent(value =>
        {
            // With the start at 120, a length dragged to 50 becomes 130. The highest start, 160,
            // needs 170, which is still within the slider's range. Setting it silently keeps this
            // correction from raising Changed again.
            length.SetSilently(Math.Max(value, start.Value + MinZoomGap));
            LineConfig.zoomLength = (int)(to.Value = length.Value);
            Output.RefreshItems();
        });
    }

    /// <summary>
    /// Passes on the selected texts and the inversion; the panel's frame is shown only while there
    /// is a text to filter by. The rows are refreshed last, so that they are drawn from the new
    /// filter.
    /// </summary>
    private void UpdateFilters()
    {
        var texts = textFilter.CurrentFilter;
        Output.SetFrameVisible(texts.Count > 0);
        Output.SetFilters(texts, LineConfig.invertFilter);
        Output.RefreshItems();
    }
}

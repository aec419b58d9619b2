namespace Norvella.TesterGUI;

/// <summary>The page with the console's buttons, filters and zoom.</summary>
public sealed class ConsoleFoldout : ITesterGUIFoldout
{
    /// <summary>The minimum by which the zoom's length slider must exceed its start slider.</summary>
    private const float ZoomDistance = 10;

    private TesterGUIService service = null!;
    private StringFilter textFilter = null!;

    public string Name => "Console";

    /// <summary>The page's section in the current document.</summary>
    public Foldout? foldout { get; set; }

    private OutputPanel Output => service.console;

    private ConsoleLineHandlerConfiguration Lines => Output.lineConfig;

    public void FillContent(IElementFactory factory)
    {
        foldout = factory.Foldout;
        service = TesterGUIService.Current!;
        // The toggles for these settings are not stored and start off, but the console outlives the page, so reset them.
        Lines.invertFilter = false;
        Lines.useMessageZoom = false;
        factory.AddToggle("Show console", Output.IsVisible, isOn => Output.IsVisible = isOn);
        AddButtons(factory);
        factory.Add(Output.MakeAutoScrollToggle(factory, "Auto scroll"));
        AddFilterSwitches(factory);
        AddColorGroup(factory);
        textFilter = new StringFilter(factory, Lines, "Text match");
        textFilter.onChanged += UpdateFilters;
        factory.Add(textFilter.GetViewElement());
        AddZoom(factory.AddSubFactory("Substring zoom"));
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
        var numbers = new BoolParam("Line numbers", Lines.lineNumbers);
        Lines.lineNumbers = numbers.Value;
        factory.Add(
            factory.GetToggle(
                "Line numbers",
                "lineNumbers",
                Refiltering(isOn =>
                {
                    numbers.Value = isOn;
                    Lines.lineNumbers = isOn;
                }),
                numbers.Value
            )
        );
        var ignoreCase = factory.GetToggle("Case insensitive", "filterCase", Refiltering(isOn => Lines.caseInsensitive = isOn), false);
        Lines.caseInsensitive = ignoreCase.IsOn;
        factory.Add(ignoreCase);
        factory.AddToggle("Exclude (invert)", false, Refiltering(isOn => Lines.invertFilter = isOn));

        Action<bool> Refiltering(Action<bool> change) => change + (_ => UpdateFilters());
    }

    private void AddColorGroup(IElementFactory factory)
    {
        var colors = new ColorSubFilter(factory, Lines);
        colors.onChanged += UpdateColors;
        UpdateColors();
        factory.Add(colors.GetViewElement());

        void UpdateColors()
        {
            Lines.enableColorFiltering = colors.CurrentFilter.Count > 0;
            Output.RefreshItems();
        }
    }

    private void AddZoom(IElementFactory zoom)
    {
        var from = new FloatParam("zoomFrom", Lines.zoomStart);
        var to = new FloatParam("zoomTo", Lines.zoomLength);
        Lines.zoomStart = (int)from.Value;
        Lines.zoomLength = (int)to.Value;
        zoom.AddToggle(
            "Enabled",
            false,
            isOn =>
            {
                Lines.useMessageZoom = isOn;
                Output.RefreshItems();
            }
        );
        var start = zoom.AddSlider(
            "〖    Start",
            0,
            160,
            from.Value,
            value =>
            {
                Lines.zoomStart = (int)(from.Value = value);
                Output.RefreshItems();
            }
        );
        var length = zoom.AddSlider("       Len    〗", 20, 300, to.Value);
        length.Changed.AddPersistent(value =>
        {
            length.SetSilently(Math.Max(value, start.Value + ZoomDistance));
            Lines.zoomLength = (int)(to.Value = length.Value);
            Output.RefreshItems();
        });
    }

    private void UpdateFilters()
    {
        var texts = textFilter.CurrentFilter;
        Output.SetFrameVisible(texts.Count > 0);
        Output.SetFilters(texts, Lines.invertFilter);
        Output.RefreshItems();
    }
}

/*
 * Connects a layout's controls to the service, the stored preferences and the console. The
 * constructor does all the work in a fixed order: it looks up the elements, applies and binds the
 * two sliders, then adds the event system warning, the console and the pages. After that, the
 * handlers it attached do the rest, such as saving slider values or filling a page at its first
 * opening. The background, the close button and the page column are required, while the other
 * controls are skipped if the layout lacks them.
 */
namespace Norvella.TesterGUI;

/// <summary>Fills a newly built layout and connects its controls. A new instance is created each time the panel is shown.</summary>
public sealed class DocumentBinding
{
    public const string LayoutScaleKey = "TESTERGUI_LAYOUT";
    public const string DPIKey = "TESTERGUI_DPI";

    /// <summary>The name of the preference that stores the last opened page.</summary>
    public const string LastPageKey = "FoldoutPref";

    public const float DefaultDPI = 160;
    /// <summary>
    /// The page column's share of the width in percent; the console gets the remaining 66.
    /// </summary>
    public const float DefaultLayout = 34;

    public static readonly (float Low, float High) DPIScaleRange = (30, 300);
    public static readonly (float Low, float High) LayoutScaleRange = (20, 80);

    private const int WarningIntervalMs = 500;
    private const string FillTag = "[TesterGUI:FillContent]";
    private const int SlowFillMs = 5;
    private const int VerySlowFillMs = 750;

    private readonly Canvas document;
    private readonly TesterGUIService service;
    /// <summary>
    /// Null when the layout has no output element; the panel then works without a console.
    /// </summary>
    private readonly UiElement? view;
    private readonly UiElement tools;
    private readonly Button closeButton;

    /// <exception cref="InvalidOperationException">The layout lacks the background, the close button or the page column.</exception>
    public DocumentBinding(Canvas document, TesterGUIService service)
    {
        this.document = document;
        this.service = service;
        view = document.Find<UiElement>(UIObjectNames.OutputPanelName);
        document.Find<Label>(UIObjectNames.AppHeaderLabel)?.Text = $"{AppInfo.ProductName} {AppInfo.Version} \n{AppInfo.Identifier}  ";
        // Must be assigned before the sliders are bound, because BindSlider calls ApplySplit at
        // once and that sets the width of this column.
        tools = Require<UiElement>(UIObjectNames.ToolbarPanelName);
        const float Grey = UIStyles.baseBgLuma;
        var opacity = service.ConfigNode.DisplayConfiguration.backgroundOpacity;
        Require<UiElement>(UIObjectNames.Background).Look = new BoxLook { Fill = new Color(Grey, Grey, Grey, opacity) };
        closeButton = Require<Button>(UIObjectNames.CloseButtonName);
        closeButton.Clicked.AddPersistent(service.Hide);
        BindSlider(UIObjectNames.ConsolePosSliderName, LayoutScaleRange, new FloatParam(LayoutScaleKey, DefaultLayout), ApplySplit);
        BindSlider(UIObjectNames.ScreenScaleSliderName, DPIScaleRange, new FloatParam(DPIKey, DefaultDPI), ApplyDpi);
        BindEventSystemWarning();
        BindConsole();
        BindPages();
        tools.GetInChildren<ScrollView>()?.Horizontal = false;
    }

    private T Require<T>(string name)
        where T : UiElement =>
        document.Find<T>(name) ?? throw new InvalidOperationException($"The layout has no {typeof(T).Name} named '{name}'.");

    /// <summary>
    /// Without the slider, the stored value isn't applied either, and the layout keeps its own
    /// setting.
    /// </summary>
    private void BindSlider(string name, (float Low, float High) range, FloatParam stored, Action<float> apply)
    {
        if (document.Find<Slider>(name) is not { } slider)
            return;
        // The stored value is set silently and then applied once by the direct call below. The
        // change handler is attached last, so it saves and applies only later changes.
        slider.SetRangeSilently(range.Low, range.High, stored.Value);
        apply(slider.Value);
        slider.Changed.AddPersistent(value => apply(stored.Value = value));
    }

    /// <summary>
    /// A value of 34 gives the pages 34% and the console 66%. The slider's range of 20 to 80 leaves
    /// each side at least a fifth.
    /// </summary>
    private void ApplySplit(float percent)
    {
        view?.Width = Length.Percent(100 - percent);
        tools.Width = Length.Percent(percent);
        service.DisplayStatus($"Layout split {percent}");
    }

    private void ApplyDpi(float dpi)
    {
        if (document.Get<TesterGUIDocumentHandler>()?.PanelSettings is { } settings)
        {
            settings.referenceDpi = dpi;
            settings.ApplyTo(document);
        }

        service.DisplayStatus($"Setting dpi: {dpi}");
    }

    private void BindEventSystemWarning()
    {
        if (document.Find<Button>(UIObjectNames.EventSystemActiveWarning) is not { } warning)
            return;
        // Hidden until the first check, which comes up to 500 ms later.
        warning.Object.SetActive(false);
        // Hidden elements run no scheduled tasks, so the check is scheduled on the close button.
        closeButton.Every(WarningIntervalMs, () => warning.Object.SetActive(EventSystem.Current != null));
        warning.Clicked.AddPersistent(() =>
        {
            // The event system may have gone since the last check, so it is looked up again at the
            // click.
            if (EventSystem.Current is not { } active)
                return;
            Log.InfoFormat("[TesterGUI] Disabling the event system of '{0}'", active.Object.Name);
            TesterGUIDocumentHandler.Instance.DisableEventSystem();
            // Hides the button at once instead of at the next check, which shows it again if an
            // event system is still current.
            warning.Object.SetActive(false);
        });
    }

    private void BindConsole()
    {
        if (view == null)
        {
            Log.InfoFormat("[{0}] No output element found.", nameof(TesterGUIService));
            return;
        }

        // The search may find a scroll view deeper in the layout, so only a direct child of the
        // output element is removed as the placeholder.
        if (view.GetInChildren<ScrollView>() is { } placeholder && placeholder.ParentElement == view)
            Scenes.Destroy(placeholder.Object);
        var console = service.console;
        view.Put(console.GetViewElement());
        console.SetConsoleContainer(view);
        // Comes after SetConsoleContainer, because the setter can only switch a container that is
        // already known.
        console.IsVisible = service.ConfigNode.ConsoleConfiguration.showConsole;
    }

    private void BindPages()
    {
        tools.Clear();
        var lastOpened = new StringParam(LastPageKey, "");
        // A missing page list counts as empty, and entries that aren't foldout pages are skipped.
        foreach (var page in service.toolFoldouts?.OfType<ITesterGUIFoldout>() ?? [])
        {
            var section = AddPage(page, lastOpened);
            if (page.Name != lastOpened.Value)
                continue;
            section.IsOpen = true;
            // Scrolling is scheduled rather than done here, because the pages after this one are
            // yet to be added to the column.
            section.After(0, () => section.GetInParents<ScrollView>()?.ScrollIntoView(section));
        }
    }

    private Foldout AddPage(ITesterGUIFoldout page, StringParam lastOpened)
    {
        var factory = new FoldoutFactory(page);
        var section = tools.Put(factory.Foldout!);
        // Starts as true when pages are filled on opening the panel. The handler then only stores
        // the page's name, and the call at the end of the method fills the page.
        var isFilled = service.ConfigNode.GeneralConfiguration.fillContentMoment == FillContentMoment.OnTesterGUIOpened;
        section.Changed.AddPersistent(isOpen =>
        {
            if (!isOpen)
                return;
            lastOpened.Value = page.Name;
            if (isFilled)
                return;
            isFilled = true;
            CallFillContent(page, factory);
        });

        if (page is ConsoleFoldout consolePage)
        {
            // Gives the console's More button the foldout that it opens and closes.
            consolePage.foldout = section;
            service.console.consoleFoldout = consolePage;
        }
        if (isFilled)
            CallFillContent(page, factory);
        return section;
    }

    /// <summary>Builds a page's content. If that throws, the page shows the exception instead.</summary>
    private static void CallFillContent(ITesterGUIFoldout page, IElementFactory factory)
    {
        try
        {
            var time = new TimeTracker();
            page.FillContent(factory);
            if (time.Millis > VerySlowFillMs)
                EngineLog.Info($"{FillTag} Warning : Foldout '{page.Name}' took {time} to populate");
            else if (time.Millis > SlowFillMs)
                Log.InfoFormat("{0} Foldout '{1}' took {2} to populate", FillTag, page.Name, time);
        }
        catch (Exception error)
        {
            // The labels follow whatever the page had added before it threw. The exception ends
            // here, so the remaining pages are still bound.
            factory.AddLabel("Exception when filling content:");
            factory.AddLabel(error.Message).Color = UIStyles.exceptionColor;
            factory.AddCopiableValue("Stack Trace", error.StackTrace);
            Log.InfoFormat("{0} Exception while getting foldout content for {1}: {2}", FillTag, page, error);
        }
    }
}

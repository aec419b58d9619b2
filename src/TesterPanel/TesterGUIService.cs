using System.Reflection;
using System.Threading.Tasks;
using Driftrow.Engine.Storage;

namespace Norvella.TesterGUI;

/// <summary>The tester panel: owns the console and the pages, and shows and hides the document.</summary>
[RequiredServices(typeof(IFrameHostService))]
public sealed class TesterGUIService : ITesterGUIService, ICoreService
{
    private TesterGUIConfigNode? configNode;
    private StatusDisplayer? statusDisplayHandler;
    private bool isRunning;

    /// <summary>The service of the running SDK. Don't cache it: restarting the core creates a new instance.</summary>
    public static TesterGUIService? Current => Core.GetService<TesterGUIService>();

    public Action<bool>? OnVisibilityChanged { get; set; }

    public Action? Hidden { get; set; }

    /// <summary>The log console; it exists from the service's start.</summary>
    public OutputPanel console { get; private set; } = null!;

    public TesterGUIConfigNode ConfigNode => configNode ??= TesterGUIConfigNode.Current;

    /// <summary>True once the whole core has started.</summary>
    public bool IsInitialized { get; private set; }

    /// <summary>True from the moment the document is bound, a frame after <see cref="Show"/>.</summary>
    public bool IsVisible { get; private set; }

    /// <summary>The pages in display order; null until the panel is first shown.</summary>
    public List<ITesterGUIFoldout>? toolFoldouts { get; private set; }

    private static FpsCounterService? Counter => Core.GetService<FpsCounterService>();

    public void Initialize()
    {
        if (isRunning)
            return;
        isRunning = true;
        PanelResources.Register();
        console = new OutputPanel(new ElementFactory());
        console.Setup();
        // Hide before the services stop, so that the game's event system is re-enabled while it still exists.
        Core.WillDeinitialize += HideWithoutSaving;
        Host.Current.Scenes.Loaded += OnSceneLoaded;
        if (Core.IsInitialized)
            OnCoreStarted();
        else
            Core.InitializationSucceeded += OnCoreStarted;
    }

    public void Deinitialize()
    {
        if (!isRunning)
            return;
        HideWithoutSaving();
        Core.WillDeinitialize -= HideWithoutSaving;
        Host.Current.Scenes.Loaded -= OnSceneLoaded;
        Core.InitializationSucceeded -= OnCoreStarted;
        foreach (var page in toolFoldouts?.OfType<IStartOnTesterGUIServiceInitialize>() ?? [])
            Guard.Run(page.OnDeinitialize, page);
        console.Teardown();
        IsInitialized = false;
        isRunning = false;
    }

    public void Show()
    {
        if (!IsVisible)
            TesterGUIDocumentHandler.ShowStatic();
    }

    public void Hide() => Hide(savePreference: true);

    /// <param name="savePreference">False leaves the panel stored as open, so that it reopens at the next start.</param>
    public void Hide(bool savePreference)
    {
        if (!IsVisible)
            return;
        if (savePreference)
            StoreVisibility(false);
        IsVisible = false;
        TesterGUIDocumentHandler.HideStatic();
        Guard.Raise(OnVisibilityChanged, false);
        Guard.Raise(Hidden);
    }

    public void AttachToDocument(Canvas uiDocument) => _ = Attach(uiDocument);

    /// <summary>Creates one page for every class that implements the page interface and is not configured as hidden.</summary>
    public List<ITesterGUIFoldout> CreateToolInstances()
    {
        var time = new TimeTracker();
        var types = ReflectionUtility.GetInheritingTypes(typeof(ITesterGUIFoldout), includeAbstract: false).ToList();
        var byVisibility = types.ToLookup(ConfigNode.EnabledStatusConfiguration.ShouldDisplayFoldout);
        var pages = new List<(string Name, ITesterGUIFoldout Page)>();
        foreach (var type in byVisibility[true])
            AddPage(type, pages);
        toolFoldouts = [.. pages.OrderBy(static entry => entry.Name, StringComparer.InvariantCulture).Select(static entry => entry.Page)];

        var hidden = byVisibility[false].Select(static type => type.Name).ToList();
        if (hidden.Count == 0)
        {
            Log.InfoFormat("[TesterGUI] Generation for {0} foldouts took {1} ms.", types.Count, time.Millis);
        }
        else
        {
            Log.InfoFormat(
                "[TesterGUI] not displaying {0} foldouts set to hidden in ConfigNode: {1}). Generation took {2} ms.",
                hidden.Count,
                string.Join(",  ", hidden) + ",",
                time.Millis
            );
        }

        return toolFoldouts;
    }

    /// <summary>Shows a message on the status line; dropped while the panel is hidden.</summary>
    public void DisplayStatus(string message)
    {
        if (IsVisible)
            statusDisplayHandler?.DisplayStatus(message);
    }

    public void ShowFPSCounter() => Counter?.Show();

    public void HideFPSCounter() => Counter?.Hide();

    public void PlaceFPSMarker(string description) => Counter?.PlaceFPSMarker(description);

    public void SetFPSPosition(UiRect normalizedRect) => Counter?.displayer.SetRect(normalizedRect, normalized: true);

    private void OnCoreStarted()
    {
        Core.InitializationSucceeded -= OnCoreStarted;
        IsInitialized = true;
        _ = ShowIfConfigured();
    }

    private async Task ShowIfConfigured()
    {
        try
        {
            await ConfigNode.UpdateRemoteConfigAsync();
            if (isRunning && ConfigNode.ShouldShowOnStart)
                Show();
        }
        catch (Exception error)
        {
            Log.ErrorFormat("[TesterGUI] Exception when getting remote configuration {0}", error);
        }
    }

    private async Task Attach(Canvas document)
    {
        await Task.Yield();
        if (!isRunning || IsVisible || !document.IsActiveAndEnabled)
            return;
        try
        {
            statusDisplayHandler = new StatusDisplayer(document);
            var pages = toolFoldouts ?? CreateToolInstances();
            _ = new DocumentBinding(document, this);
            IsVisible = true;
            StoreVisibility(true);
            Guard.Raise(OnVisibilityChanged, true);
            DisplayStatus($"TesterGUI started with {pages.Count} foldouts.");
        }
        catch (Exception error)
        {
            Log.ErrorFormat("[TesterGUI] Exception {0}", error);
            // Hide the document: it may have no working close button, and it blocks the game's input.
            IsVisible = false;
            TesterGUIDocumentHandler.HideStatic();
            Guard.Raise(Hidden);
        }
    }

    private static void AddPage(Type type, List<(string Name, ITesterGUIFoldout Page)> pages)
    {
        try
        {
            if (ReflectionUtility.CreateInstance(type) is not ITesterGUIFoldout page)
                return;
            (page as IStartOnTesterGUIServiceInitialize)?.OnInitialize();
            pages.Add((page.Name, page));
        }
        catch (Exception error)
        {
            var cause = error is TargetInvocationException { InnerException: { } inner } ? inner : error;
            Log.ErrorFormat("[{0}] Error while  creating foldout of type {1}: {2}.", nameof(TesterGUIService), type, cause.Message);
        }
    }

    /// <summary>Fills the open panel anew when the scene changes, since its pages may show objects of the old one.</summary>
    private void OnSceneLoaded(Scene scene)
    {
        if (!IsVisible || scene != Scenes.Active)
            return;
        Hide(savePreference: false);
        Show();
    }

    private void HideWithoutSaving()
    {
        Hide(savePreference: false);
        // The document may already be shown while its binding is still pending.
        if (TesterGUIDocumentHandler.IsShown)
            TesterGUIDocumentHandler.HideStatic();
    }

    private static void StoreVisibility(bool isVisible)
    {
        Preferences.SetInt(TesterGUIConfigNode.VisibilityPrefsKey, isVisible ? 1 : 0);
        Preferences.Save();
    }
}

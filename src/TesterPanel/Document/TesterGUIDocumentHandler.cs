/*
 * Shows and hides the panel's document through a single handler per host. ShowUIDocument has
 * CheckDocument load the layout and settings once, hides the developer console, disables the
 * game's event system, fills the document from the collection and lets ITesterGUIService attach to
 * it. HideUIDocument reverts this and also serves as the way out when showing fails halfway. In
 * between, OnFrame keeps the scale up to date and handles the back button. The flag isShowing
 * guards both directions, so repeated calls have no effect.
 */
using Driftrow.Engine.Resources;

namespace Norvella.TesterGUI;

/// <summary>Shows the panel's document, and blocks the game's input while it is visible.</summary>
public sealed class TesterGUIDocumentHandler : Component
{
    public const string TesterGUIHostObjectName = "TesterGUI";

    public bool showOnStart;

    private static readonly PerHost<TesterGUIDocumentHandler?> instance = new();

    private readonly AssetCollection collection = new();
    /// <summary>
    /// Remembers that the game had an event system, even if that object is destroyed while the
    /// document is visible.
    /// </summary>
    private bool eventSystemExisted;
    private EventSystem? eventSystem;
    /// <summary>
    /// Together with isDocumentValid this gives three states: not checked yet, checked and usable,
    /// checked and failed.
    /// </summary>
    private bool wasChecked;
    private bool isShowing;
    private bool isDocumentValid;
    /// <summary>
    /// The console's state from before the document was shown, written back on hiding.
    /// </summary>
    private bool engineDeveloperConsoleVisible;

    /// <summary>Raised at the end of every step, for overlays that draw over the game.</summary>
    public event Action? onGUIEvent;

    public event Action? onApplicationQuitEvent;

    /// <summary>Raised before the document's tree is destroyed, for elements that must outlive it.</summary>
    public event Action? DocumentHiding;

    /// <summary>The single handler, created on first use.</summary>
    public static TesterGUIDocumentHandler Instance =>
        instance.Value = instance.Value.OrNull() ?? Scenes.FindFirst<TesterGUIDocumentHandler>() ?? Create();

    /// <summary>Whether the document is shown. Unlike <see cref="Instance"/>, this does not create a handler.</summary>
    public static bool IsShown => instance.Value.OrNull() is { isShowing: true };

    public Canvas? Doc => collection.doc;

    /// <summary>
    /// Null until CheckDocument has succeeded. As isShowing is set after that, code that runs while
    /// the document is shown can rely on a value.
    /// </summary>
    public PanelSettings? PanelSettings => collection.panelSettings;

    public static void ShowStatic()
    {
        if (!Instance.ShowUIDocument())
            Log.Error("[TesterGUI] Could not show UI Document.");
    }

    public static void HideStatic() => Instance.HideUIDocument();

    /// <returns>Whether the document is now shown. On failure the game's input is restored.</returns>
    public bool ShowUIDocument()
    {
        if (isShowing)
            return true;
        if (!CheckDocument())
            return false;
        engineDeveloperConsoleVisible = DeveloperConsole.IsVisible;
        DeveloperConsole.IsVisible = false;
        // Must be set before the steps that can fail, because HideUIDocument returns early without
        // it and would leave the game's input disabled.
        isShowing = true;
        Doc!.Enabled = true;
        DisableEventSystem();
        if (!Guard.Run(collection.ApplyCollection, this) || Doc.Transform.ChildCount == 0)
        {
            Log.Error("[TesterGUI] Could not find root visual element, loading document failed?");
            HideUIDocument();
            return false;
        }

        // Without the service nothing would fill or operate the panel, so the document is closed
        // again.
        if (Core.GetService<ITesterGUIService>() is { } service)
            service.AttachToDocument(Doc);
        else
            HideUIDocument();
        // Not simply true: the branch above, or a hide call made while the service attaches, may
        // have closed the document.
        return isShowing;
    }

    public void HideUIDocument()
    {
        if (!isShowing)
            return;
        // Cleared before the event is raised, so a subscriber that calls HideUIDocument again
        // returns at once.
        isShowing = false;
        Guard.Raise(DocumentHiding);
        Doc!.Clear();
        Doc.Enabled = false;
        EnableEventSystem();
        DeveloperConsole.IsVisible = engineDeveloperConsoleVisible;
    }

    /// <summary>Switches off the game's event system until the document is hidden.</summary>
    public void DisableEventSystem()
    {
        // Combined with the old value because this method can run more than once per showing. By
        // the second call the system may no longer be current, and a plain assignment would lose
        // the fact that it existed.
        eventSystemExisted |= EventSystem.Current != null;
        if (EventSystem.Current is not { } current)
            return;
        // Keeps the first system found for as long as it is alive, so a later call doesn't replace
        // the one to be restored.
        eventSystem = eventSystem.OrNull() ?? current;
        current.Enabled = false;
    }

    protected override void OnStarted()
    {
        // The first handler to arrive becomes the instance. One that starts while another is
        // registered destroys itself and doesn't show the document, even with showOnStart set.
        if ((instance.Value = instance.Value.OrNull() ?? this) != this)
            Scenes.DestroyNow(this);
        else if (showOnStart)
            ShowUIDocument();
    }

    protected override void OnFrame()
    {
        if (!isShowing)
            return;
        // Applied on each frame, so a changed window size, safe area or reference DPI takes effect
        // without a notification.
        PanelSettings!.ApplyTo(Doc!);
        if (Doc!.BackPressed && TesterGUIConfigNode.Current.LauncherConfiguration.allowClosingWithBack)
            Core.GetService<ITesterGUIService>()?.Hide();
    }

    protected override void OnLateFrame() => Guard.Raise(onGUIEvent);

    protected override void OnAppQuit() => Guard.Raise(onApplicationQuitEvent);

    private static TesterGUIDocumentHandler Create()
    {
        var host = new SceneObject(TesterGUIHostObjectName);
        Scenes.KeepAcrossScenes(host);
        return host.Add<TesterGUIDocumentHandler>();
    }

    /// <summary>Loads the layout and the settings on the first call. A failure is not retried.</summary>
    private bool CheckDocument()
    {
        if (wasChecked)
            return isDocumentValid;
        wasChecked = true;
        // Reuses a canvas that is already on this object. It stays disabled until ShowUIDocument
        // enables it.
        var document = collection.doc = Get<Canvas>() ?? Object.Add<Canvas>();
        document.Enabled = false;
        document.IsDocument = true;
        document.IsModal = true;
        var display = TesterGUIConfigNode.Current.DisplayConfiguration;
        collection.visualTreeAsset = ResourceStore.Record<Template>(display.uxmlFileName ?? "");
        if (collection.visualTreeAsset == null)
        {
            Log.ErrorFormat("[{0}:{1}] Failed to load UXML Layout.", nameof(TesterGUIDocumentHandler), nameof(CheckDocument));
            return false;
        }

        if (ResourceStore.Record<PanelSettings>(display.panelSettingsFileName ?? "") is not { } settings)
        {
            Log.InfoFormat("[{0}:{1}] Failed to load panel settings.", nameof(TesterGUIDocumentHandler), nameof(CheckDocument));
            return false;
        }

        // The with expression copies the record, so later changes to the DPI don't reach the
        // registered settings.
        collection.panelSettings = settings with { name = TesterGUIHostObjectName, sortingOrder = display.sortingOrder };
        return isDocumentValid = true;
    }

    private void EnableEventSystem()
    {
        // Both fields are read and reset first, so the next showing starts clean whichever way
        // this method ends.
        var disabled = eventSystem.OrNull();
        var existed = eventSystemExisted;
        eventSystem = null;
        eventSystemExisted = false;
        // A system that is current by now, for example from a newly loaded scene, is left as the
        // active one.
        if (EventSystem.Current != null)
            return;
        if (disabled != null)
        {
            disabled.Enabled = true;
        }
        else if (existed)
        {
            Log.Info("[TesterGUI] Recreating EventSystem, as it existed before and does not exist now");
            new SceneObject("EventSystem").Add<EventSystem>();
        }
    }
}

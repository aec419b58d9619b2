using Driftrow.Engine;
using Norvella.Assets;
using Norvella.Logging;

namespace Norvella;

/// <summary>
/// The SDK's entry point. The first access loads the configuration and, unless that disables it, starts all services. The start may finish
/// synchronously, so check <see cref="IsInitialized"/> before waiting for an event. Main thread only.
/// </summary>
public static class Core
{
    private static readonly PerHost<CoreFacade> current = new(() => new CoreFacade());

    public static event Action? WillInitialize
    {
        add => Facade.WillInitialize += value;
        remove => Facade.WillInitialize -= value;
    }

    public static event Action? InitializationSucceeded
    {
        add => Facade.InitializationSucceeded += value;
        remove => Facade.InitializationSucceeded -= value;
    }

    public static event Action? InitializationFailed
    {
        add => Facade.InitializationFailed += value;
        remove => Facade.InitializationFailed -= value;
    }

    public static event Action? WillDeinitialize
    {
        add => Facade.WillDeinitialize += value;
        remove => Facade.WillDeinitialize -= value;
    }

    public static event Action? Deinitialized
    {
        add => Facade.Deinitialized += value;
        remove => Facade.Deinitialized -= value;
    }

    public static bool IsInitialized => Facade.Initializer.IsInitialized;

    public static bool IsInitializing => Facade.Initializer.IsInitializing;

    public static bool IsDeinitializing => Facade.IsDeinitializing;

    public static bool IsShuttingDown => Facade.IsShuttingDown;

    /// <summary>The root of the configuration.</summary>
    public static Config Config => Facade.Config;

    /// <summary>The scene for the SDK's own objects; it is emptied when the SDK stops.</summary>
    public static Scene Scene => Facade.Scene;

    // Shortcuts to the built-in services, from here on; each is null when no implementation is configured.
    public static IDataService? Data => Slot<IDataService>();

    public static IFrameHostService? FrameHost => Slot<IFrameHostService>();

    public static IActivityService? Activity => Slot<IActivityService>();

    public static IStateService? States => Slot<IStateService>();

    public static IInputService? Input => Slot<IInputService>();

    public static IAssetsService? Assets => Slot<IAssetsService>();

    public static IAdvertsService? Adverts => Slot<IAdvertsService>();

    public static IAudioService? Audio => Slot<IAudioService>();

    public static ILocalizationService? Localization => Slot<ILocalizationService>();

    [Obsolete("Use Localization.")]
    public static ILocalizationService? Locale => Localization;

    public static IPluginsService? Plugins => Slot<IPluginsService>();

    public static IStoreService? Store => Slot<IStoreService>();

    public static IUIService? UI => Slot<IUIService>();

    public static ILoggerConfiguratorService? LoggerConfigurator => Slot<ILoggerConfiguratorService>();

    public static IRemoteConfigHandler? RemoteConfigHandler => Slot<IRemoteConfigHandler>();

    private static CoreFacade Facade => current.Value.EnsurePrepared();

    /// <summary>Starts the services, unless they have started or are starting.</summary>
    /// <param name="callback">Receives the outcome; not called when there was nothing to do.</param>
    public static void Initialize(Action<bool>? callback = null) => Facade.Initialize(callback);

    /// <summary>Stops all services in the reverse order of their start.</summary>
    public static void Deinitialize(Action? callback = null) => Facade.Deinitialize(callback);

    /// <summary>Stops all services without first shutting down the state machine or emptying the SDK's scene.</summary>
    /// <param name="clear">Whether the references to the service instances are cleared too.</param>
    /// <param name="callback">Called when all have stopped.</param>
    public static void ShutDown(bool clear, Action? callback = null) => Facade.ShutDown(clear, callback);

    /// <summary>
    /// Returns the first service of a class or interface, in start order. During initialization it may not have started yet.
    /// </summary>
    public static T? GetService<T>()
        where T : class => Facade.Initializer.GetService<T>();

    /// <summary>
    /// Handles the back key: passes it to the focused window if that handles it, else to the state service, else hides the window.
    /// </summary>
    public static void RequestBack()
    {
        if (UI?.GetCurrentFocusedWindow() is IBackRequestHandler window)
            window.ProcessBackRequest();
        else if (States != null)
            States.ProcessBackRequest();
        else
            UI?.HideCurrentFocusedWindow();
    }

    private static T? Slot<T>()
        where T : class => Facade.Slots.Get<T>();
}

/*
 * Looks up built-in services by their interface type. Each property passes its interface to Slot,
 * which asks the facade's slots again on every read, so no reference is kept here.
 */
using Norvella.Assets;
using Norvella.Logging;

namespace Norvella;

// Shortcuts to the built-in services; each is null when no implementation is configured.
public static partial class Core
{
    public static IDataService? Data => Slot<IDataService>();

    public static IFrameHostService? FrameHost => Slot<IFrameHostService>();

    public static IActivityService? Activity => Slot<IActivityService>();

    public static IStateService? States => Slot<IStateService>();

    public static IInputService? Input => Slot<IInputService>();

    public static IAssetsService? Assets => Slot<IAssetsService>();

    public static IAdvertsService? Adverts => Slot<IAdvertsService>();

    public static IAudioService? Audio => Slot<IAudioService>();

    public static ILocalizationService? Localization => Slot<ILocalizationService>();

    /// <summary>
    /// Forwards to Localization instead of naming a slot of its own, so both names follow the same
    /// lookup.
    /// </summary>
    [Obsolete("Use Localization.")]
    public static ILocalizationService? Locale => Localization;

    public static IPluginsService? Plugins => Slot<IPluginsService>();

    public static IStoreService? Store => Slot<IStoreService>();

    public static IUIService? UI => Slot<IUIService>();

    public static ILoggerConfiguratorService? LoggerConfigurator => Slot<ILoggerConfiguratorService>();

    public static IRemoteConfigHandler? RemoteConfigHandler => Slot<IRemoteConfigHandler>();

    /// <summary>
    /// Facade calls EnsurePrepared on each access, so even a null check on a shortcut runs it
    /// first.
    /// </summary>
    private static T? Slot<T>()
        where T : class => Facade.Slots.Get<T>();
}

using Driftrow.Engine;

namespace Norvella.Attribution.AppsFlyer;

/// <summary>
/// What outlives the service. The provider can be started once in a run and tells its answers once, so that a service made
/// after a restart of the SDK must know them.
/// </summary>
internal sealed class AppsFlyerState
{
    private AppsFlyerListener? appsFlyerListener;

    /// <summary>Made with the first start of the service.</summary>
    public AppsFlyerListener AppsFlyerListener
    {
        get
        {
            if (appsFlyerListener.IsAlive())
                return appsFlyerListener;
            appsFlyerListener = new SceneObject(nameof(AppsFlyerListener)).Add<AppsFlyerListener>();
            Scenes.KeepAcrossScenes(appsFlyerListener.Object);
            return appsFlyerListener;
        }
    }

    /// <summary>Whether the start was begun; it ends with <see cref="IsProviderStarted"/>.</summary>
    public bool AppsFlyerStarted { get; set; }

    public bool IsProviderStarted { get; set; }

    public ConversionStatus ConversionDataStatus { get; set; }

    public IReadOnlyDictionary<string, object?>? ConversionData { get; set; }

    public DeepLinkStatus DeepLinkDataStatus { get; set; }

    public IReadOnlyDictionary<string, object?>? DeepLinkData { get; set; }
}

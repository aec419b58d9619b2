using System.Collections.Concurrent;
using Driftrow.Engine;

namespace Norvella.Attribution.AppsFlyer;

/// <summary>
/// Attribution state that survives a restart of the SDK. The provider starts and delivers its results only once per process, so a new
/// service instance reads them from here.
/// </summary>
internal sealed class AppsFlyerState
{
    private AppsFlyerListener? appsFlyerListener;

    /// <summary>The listener component, created when the service first starts.</summary>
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

    /// <summary>Whether the start has begun; <see cref="IsProviderStarted"/> is set when it has finished.</summary>
    public bool AppsFlyerStarted { get; set; }

    public bool IsProviderStarted { get; set; }

    /// <summary>Called at the end of the start, which may have begun before a restart of the SDK.</summary>
    public Action? ProviderStarted { get; set; }

    /// <summary>The events and revenue that were reported before the provider had started.</summary>
    public ConcurrentQueue<Action> PendingReports { get; } = new();

    public ConversionStatus ConversionDataStatus { get; set; }

    public IReadOnlyDictionary<string, object?>? ConversionData { get; set; }

    public DeepLinkStatus DeepLinkDataStatus { get; set; }

    public IReadOnlyDictionary<string, object?>? DeepLinkData { get; set; }
}

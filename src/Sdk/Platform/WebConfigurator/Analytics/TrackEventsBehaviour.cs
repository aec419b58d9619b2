using System.Threading.Tasks;
using Driftrow.Engine;

namespace Norvella.WebConfigurator;

/// <summary>For apps that use neither web handler: downloads the diff and writes an experiment's diff id to analytics.</summary>
public sealed class TrackEventsBehaviour
{
    private const int WriteDelayMilliseconds = 100;

    private readonly AnalyticsWrapper analyticsWrapper;
    private RemoteDiffConfigNode? diffInfo;

    public TrackEventsBehaviour(AnalyticsWrapper analyticsWrapper)
    {
        this.analyticsWrapper = analyticsWrapper;
        Log.Info(nameof(TrackEventsBehaviour));
        if (Core.IsInitialized)
            TrackEvent();
        Core.InitializationSucceeded += TrackEvent;
    }

    private void TrackEvent()
    {
        var handler = new WebConfiguratorRemoteConfigHandler();
        Log.Info("AnalyticsBehaviour TrackEvent");
        diffInfo = RemoteDiffConfigNode.Current;
        if (!string.IsNullOrEmpty(diffInfo.diffUuid))
            _ = WriteAfterDelay();
        diffInfo.UpdatedExternally += OnDiffInfoUpdated;
        handler.Initialize(null);
    }

    private void OnDiffInfoUpdated()
    {
        diffInfo!.UpdatedExternally -= OnDiffInfoUpdated;
        _ = WriteAfterDelay();
    }

    private async Task WriteAfterDelay()
    {
        await Clock.Delay(WriteDelayMilliseconds);
        var current = RemoteDiffConfigNode.Current;
        if (string.IsNullOrEmpty(current.experimentUuid))
            return;
        analyticsWrapper.SetUserProperty(AnalyticsHandler.ExperimentProperty, current.diffUuid);
        Log.Info("AnalyticsBehaviour SetUserProperty diffUuid: " + current.diffUuid);
    }
}

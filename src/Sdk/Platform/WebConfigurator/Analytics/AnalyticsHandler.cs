namespace Norvella.WebConfigurator;

/// <summary>Records in analytics which diff or experiment group the installation got.</summary>
public sealed class AnalyticsHandler(AnalyticsWrapper? analyticsWrapper)
{
    internal const string ExperimentProperty = "diffUuid";

    private const string GroupProperty = "groupDiffUuid";

    public void SetUpConfigDiffAnalytics()
    {
        if (analyticsWrapper == null)
        {
            Log.Warning("Analytics handler failed to retrieve Analytics Wrapper");
            return;
        }

        var diffInfo = RemoteDiffConfigNode.Current;
        if (string.IsNullOrEmpty(diffInfo.diffUuid))
        {
            Log.Warning(
                "Could not set analytics. Diff Uuid in retrieved diff is null or empty. "
                    + "Make sure config and schema are uploaded for current version of the application"
            );
            return;
        }

        var isExperiment = !string.IsNullOrEmpty(diffInfo.experimentUuid);
        analyticsWrapper.SetUserProperty(isExperiment ? ExperimentProperty : GroupProperty, diffInfo.diffUuid);
        analyticsWrapper.SetUserProperty(isExperiment ? GroupProperty : ExperimentProperty, "");
        if (!isExperiment)
            analyticsWrapper.TrackEvent("groupDiff", new Dictionary<string, object?> { ["uuid"] = diffInfo.diffUuid });
    }
}

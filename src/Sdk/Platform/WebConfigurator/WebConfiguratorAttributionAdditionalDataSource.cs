/*
 * Supplies attribution with one pair, "di" and the experiment diff's short id, or with an empty
 * list if there is no id. GetAdditionalDataAsync answers at once if a diff has been applied and
 * otherwise completes on the ConfigDiffApplied event. That wait has no limit of its own;
 * GetAdditionalDataAfterTimeout returns what is known when it is called.
 */
using System.Threading.Tasks;
using Norvella.Attribution;

namespace Norvella.WebConfigurator;

/// <summary>Provides the installation's experiment group to attribution, once the first diff has been applied.</summary>
public class WebConfiguratorAttributionAdditionalDataSource : IAttributionAdditionalDataSourceWithTimeout
{
    public bool Enabled => IsEnabled();

    public void Initialize() { }

    public Task<List<(string key, string value)>> GetAdditionalDataAsync()
    {
        // Without the service there is no event to wait for, so the task completes at once with an
        // empty list.
        if (Core.GetService<WebConfiguratorService>() is not { } service)
            return Task.FromResult<List<(string key, string value)>>([]);
        if (service.HasAppliedConfigDiff)
            return Task.FromResult(GetData());
        var applied = new TaskCompletionSource<List<(string key, string value)>>();
        service.ConfigDiffApplied += OnApplied;
        return applied.Task;

        void OnApplied()
        {
            // Unsubscribes first, because a second event would make SetResult throw on the
            // completed task.
            service.ConfigDiffApplied -= OnApplied;
            applied.SetResult(GetData());
        }
    }

    public List<(string key, string value)> GetAdditionalDataAfterTimeout() => GetData();

    /// <summary>
    /// Compares only the end of the configured name, so a namespace in front is accepted. A null
    /// name disables the source.
    /// </summary>
    protected virtual bool IsEnabled() =>
        Core.Config.GetConfigNode<ServicesFacadeConfigNode>(ServicesFacadeConfigNode.ConfigKey).remoteConfigHandlerTypeName is { } name
        && (
            name.EndsWith(nameof(WebConfiguratorAndFirebaseRemoteConfigHandler), StringComparison.Ordinal)
            || name.EndsWith(nameof(WebConfiguratorRemoteConfigHandler), StringComparison.Ordinal)
        );

    private static List<(string key, string value)> GetData()
    {
        if (Core.GetService<WebConfiguratorService>()?.RemoteDiffConfigNode is { } node)
        {
            return string.IsNullOrEmpty(node.experimentDiffShortId) ? [] : [("di", node.experimentDiffShortId)];
        }

        Log.ErrorFormat(
            "{0} setting additional data before core initialized - this should never happen",
            nameof(WebConfiguratorAttributionAdditionalDataSource)
        );
        return [];
    }
}

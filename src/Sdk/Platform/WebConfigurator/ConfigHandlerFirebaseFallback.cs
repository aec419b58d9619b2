using Norvella.Firebase;

namespace Norvella.WebConfigurator;

/// <summary>Checks the remote flag that can disable the diff request.</summary>
public sealed class ConfigHandlerFirebaseFallback(IFirebaseRemoteConfigService? remoteConfig)
{
    public const string EnableFlagKey = "ENABLE_VEXMOOR_REMOTE_CONFIG";

    /// <summary>
    /// Runs the action when the flag is true or absent; never when it is false. After a failed fetch, the next values that arrive decide.
    /// </summary>
    public void RunIfEnabled(Action action)
    {
        if (remoteConfig == null)
        {
            Log.ErrorFormat(
                "Firebase fallback is enabled, but implementation of '{0}' could not be found.",
                nameof(IFirebaseRemoteConfigService)
            );
            return;
        }

        remoteConfig.FetchRemoteConfig(OnFetched, () => remoteConfig.RemoteConfigUpdated += OnUpdated);

        void OnFetched(IReadOnlyDictionary<string, string> values)
        {
            if (values.GetFlag(EnableFlagKey, fallback: true))
                action();
        }

        void OnUpdated(IReadOnlyDictionary<string, string> values, IReadOnlyList<string> changedKeys)
        {
            remoteConfig.RemoteConfigUpdated -= OnUpdated;
            OnFetched(values);
        }
    }
}

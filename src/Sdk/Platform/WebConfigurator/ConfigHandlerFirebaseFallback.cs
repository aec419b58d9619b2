using Norvella.Firebase;

namespace Norvella.WebConfigurator;

/// <summary>The remote switch in front of the diff request.</summary>
public sealed class ConfigHandlerFirebaseFallback(IFirebaseRemoteConfigService? remoteConfig)
{
    public const string SwitchKey = "ENABLE_VEXMOOR_REMOTE_CONFIG";

    /// <summary>Runs the action when the switch is on or absent. When it is off, or the fetch fails, nothing is ever called.</summary>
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

        remoteConfig.FetchRemoteConfig(OnFetched, failCallback: null);

        void OnFetched(IReadOnlyDictionary<string, string> values)
        {
            if (values.GetFlag(SwitchKey, fallback: true))
                action();
        }
    }
}

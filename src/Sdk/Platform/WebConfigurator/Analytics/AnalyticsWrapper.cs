using Norvella.Firebase;

namespace Norvella.WebConfigurator;

/// <summary>Writes to analytics when there is such a service, and logs either way.</summary>
public sealed class AnalyticsWrapper(IFirebaseService? analytics)
{
    public void SetUserProperty(string name, string? value)
    {
        analytics?.SetUserPropertyString(name, value);
        Log.InfoFormat(
            "Analytics Wrapper {0} user property '{1}':'{2}'",
            analytics != null ? "setting" : "failed to set (Firebase not installed)",
            name,
            value
        );
    }

    public void TrackEvent(string name, IReadOnlyDictionary<string, object?>? parameters)
    {
        analytics?.LogEvent(name, parameters);
        Log.Info(() =>
            $"Analytics Wrapper {(analytics != null ? "logged event" : "failed to log event (Firebase not installed)")} '{name}' "
            + $"with '{parameters?.Count.ToString() ?? "null"}' parameter(s)\n"
            + string.Concat(parameters?.Select(p => $"'{p.Key}':'{p.Value}'\n") ?? [])
        );
    }
}

/*
 * Collects logged events in a list that tests read. The ways to log an event all end in the
 * LogEvent with parameters, which throws instead of writing when IsBroken is set. Consent, user ID
 * and user properties are ignored.
 */
using Norvella;
using Norvella.Firebase;

namespace Driftrow.Tests;

/// <summary>Writes down the events it is told of.</summary>
internal sealed class FakeAnalytics : CoreService, IFirebaseService
{
    public List<(string Name, IReadOnlyDictionary<string, object?>? Parameters)> Events { get; } = [];

    public bool IsBroken { get; set; }

    public string? AppInstanceId { get; set; }

    public void LogEvent(string eventName) => LogEvent(eventName, null);

    public void LogEvent(string eventName, IReadOnlyDictionary<string, object?>? parameters)
    {
        if (IsBroken)
            throw new InvalidOperationException("no line");
        Events.Add((eventName, parameters));
    }

    /// <summary>
    /// Repeats aren't filtered: two calls add two entries.
    /// </summary>
    public void LogEventOnce(string eventName) => LogEvent(eventName);

    public void SetConsent(bool hasConsent) { }

    public void SetUserId(string userID) { }

    public void SetUserPropertyString(string name, string? propertyString) { }

    protected override void Initialize() { }

    protected override void Deinitialize() { }
}

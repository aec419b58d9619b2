/*
 * Passes analytics events to the phone's event log, depending on a consent state with three cases.
 * While consent is unknown, Record buffers events; once it is granted they go to the log, and once
 * it is refused they are dropped. SetConsent settles the state and sends the buffer through Record
 * again. User id and properties are only kept in memory, whatever the consent.
 */
using Driftrow.Engine.Json;
using Driftrow.Engine.Native;
using Driftrow.StandIns.Device;

namespace Driftrow.StandIns.Events;

/// <summary>
/// Records analytics events if the player consents. Events logged before the consent decision are buffered in memory; otherwise those of
/// the first launch would always be lost.
/// </summary>
public sealed class AnalyticsRecorder
{
    private const string Service = "analytics";

    private readonly Phone phone;
    private readonly PhoneStorage storage;
    private readonly List<(string Name, JsonNode? Values)> pendingEvents = [];
    private NativeListener? listener;
    private bool isConsentKnown;

    internal AnalyticsRecorder(Phone phone, PhoneStorage storage)
    {
        this.phone = phone;
        this.storage = storage;
    }

    public bool HasConsent { get; private set; }

    /// <summary>The user properties that the app has set.</summary>
    public Dictionary<string, string?> UserProperties { get; } = new(StringComparer.Ordinal);

    public string? UserId { get; private set; }

    public AnalyticsRecorder GetInstance() => this;

    public void SetEngineProxyListener(NativeListener newListener) => listener = newListener;

    /// <summary>
    /// Without a listener at the time of the call, no reply is sent.
    /// </summary>
    public void GetAppInstanceId()
    {
        if (listener is { } target)
            NativeReply.After(0, () => target.InvokeCallback("AppInstanceIdReceived", storage.AppInstanceId));
    }

    public void LogEvent(string name) => Record(name, null);

    public void LogEvent(string name, Bundle parameters) => Record(name, parameters.Values);

    public void SetConsent(bool hasConsent)
    {
        // Both fields must be set before the replay. Otherwise Record would add each event to the
        // list again while ForEach walks it, which throws. After a refusal the replay records
        // nothing, and the buffer is emptied all the same.
        HasConsent = hasConsent;
        isConsentKnown = true;
        pendingEvents.ForEach(pending => Record(pending.Name, pending.Values));
        pendingEvents.Clear();
    }

    public void SetUserId(string? id) => UserId = id;

    public void SetUserProperty(string name, string? value) => UserProperties[name] = value;

    /// <summary>
    /// Recorded as an ordinary event, so it too waits for consent.
    /// </summary>
    public void SetSessionTimeoutDuration(long milliseconds) =>
        Record("session_timeout", new Bundle { Values = { ["milliseconds"] = milliseconds } }.Values);

    private void Record(string name, JsonNode? values)
    {
        if (!isConsentKnown)
            pendingEvents.Add((name, values));
        else if (HasConsent)
            phone.Events.Add(Service, name, values);
    }
}

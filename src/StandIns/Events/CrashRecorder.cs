/*
 * Turns messages, exceptions and crashes into events that carry the custom keys set so far. All
 * three go through Record, which drops them until collection is enabled. A crash arrives from
 * MainLooper and also ends the app.
 */
using Driftrow.Engine;
using Driftrow.Engine.Json;

namespace Driftrow.StandIns.Events;

/// <summary>Records error reports while collection is enabled.</summary>
public sealed class CrashRecorder
{
    private const string Service = "crashes";

    private readonly Phone phone;

    internal CrashRecorder(Phone phone) => this.phone = phone;

    public bool IsCollecting { get; private set; }

    /// <summary>The custom keys attached to each report.</summary>
    public JsonNode Keys { get; } = JsonNode.NewObject();

    public void SetCrashlyticsCollectionEnabled(bool enabled) => IsCollecting = enabled;

    public void SetCustomKey(string key, string value) => Keys[key] = value;

    public void SetCustomKey(string key, int value) => Keys[key] = value;

    public void SetCustomKey(string key, float value) => Keys[key] = value;

    public void SetCustomKey(string key, bool value) => Keys[key] = value;

    public void SetUserId(string id) => Keys["userId"] = id;

    public void LogMessage(string message) => Record("message", message);

    public void ReportException(string error) => Record("exception", error);

    /// <summary>Records an uncaught exception and quits the app.</summary>
    internal void ReportCrash(string error)
    {
        // Recorded before the quit, because the event log's file is closed with the host. The app
        // quits even if collection is off.
        Record("crash", error);
        Host.Current.RequestQuit();
    }

    private void Record(string name, string text)
    {
        if (!IsCollecting)
            return;
        // A copy through JSON text: the log keeps the node it is given, so sharing Keys would let
        // later keys change past reports.
        var values = JsonNode.Parse(Keys.ToString())!;
        values["text"] = text;
        phone.Events.Add(Service, name, values);
    }
}

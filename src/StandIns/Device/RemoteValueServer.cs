/*
 * Keeps a dictionary of remote values in step with a JSON file and delivers them to one registered
 * listener, as the reply to a fetch or as a pushed update. The constructor loads the file, then
 * the end-of-frame hook polls it, works out what differs and passes that to Push, which updates
 * the dictionary before it notifies. Replies leave through NotifyListener, so a listener must be
 * set before the call that should reach it.
 */
using System.IO;
using Driftrow.Engine;
using Driftrow.Engine.Json;
using Driftrow.Engine.Native;
using Driftrow.Engine.Resources;

namespace Driftrow.StandIns.Device;

/// <summary>
/// Serves the remote values in the file "StandIns/remote-values". A fetch always returns all values; saving the file while the app runs
/// pushes the changes.
/// </summary>
public sealed class RemoteValueServer : IHostService
{
    private const string FileName = "StandIns/remote-values";

    /// <summary>The interval between checks of the file for changes.</summary>
    private const double PollSeconds = 1;

    private readonly Phone phone;
    /// <summary>
    /// Null means there is no file to watch, which turns polling off; Push still works.
    /// </summary>
    private readonly string? path = ResourceStore.PathOf(FileName);
    private NativeListener? listener;
    private DateTime lastWriteTime;
    private double nextPollTime;

    internal RemoteValueServer(Phone phone)
    {
        this.phone = phone;
        // A missing resource and one that is no JSON object both lead to an empty dictionary.
        Values = Read(ResourceStore.Text(FileName) ?? "{}") ?? [];
        if (path != null)
            lastWriteTime = File.GetLastWriteTimeUtc(path);
    }

    /// <summary>The values that the next fetch returns.</summary>
    public Dictionary<string, string> Values { get; private set; }

    /// <summary>The number of fetch requests so far.</summary>
    public int FetchCount { get; private set; }

    public RemoteValueServer GetInstance() => this;

    public void SetEngineProxyListener(NativeListener newListener) => listener = newListener;

    public void Initialize(long minimumFetchInterval) => NotifyListener(0, "InitializeSucceeded");

    /// <summary>
    /// The request is counted even when no reply follows. The result takes its copy of the values
    /// here, not when the delay ends, so a push in between isn't part of it.
    /// </summary>
    public void Fetch()
    {
        FetchCount++;
        var settings = phone.Settings.remoteValues;
        if (settings.isSilent)
            return;
        if (settings.fails)
            NotifyListener(settings.delaySeconds, "FetchFailed");
        else
            NotifyListener(settings.delaySeconds, "FetchSucceeded", new RemoteValueResult(true, Values.ToArray(), []));
    }

    /// <summary>Changes values and notifies the running app, as the publisher's console does. A null value removes its key.</summary>
    public void Push(IReadOnlyDictionary<string, string?> changes)
    {
        // With a = "1" and b = null, a is stored and b removed; the listener then gets a under
        // changed and b under removed.
        foreach (var (key, value) in changes)
        {
            if (value == null)
                Values.Remove(key);
            else
                Values[key] = value;
        }

        var changed = changes.Where(c => c.Value != null).Select(c => KeyValuePair.Create(c.Key, c.Value!)).ToArray();
        NotifyListener(
            0,
            "UpdateValues",
            new RemoteValueResult(false, changed, changes.Where(c => c.Value == null).Select(c => c.Key).ToArray())
        );
    }

    void IHostService.OnFrameEnd()
    {
        if (path == null || Clock.Realtime < nextPollTime)
            return;
        nextPollTime = Clock.Realtime + PollSeconds;
        var saved = File.GetLastWriteTimeUtc(path);
        if (saved == lastWriteTime)
            return;
        // Remembered before the file is parsed, so broken JSON is reported once per save and not
        // at every poll.
        lastWriteTime = saved;
        if (Read(File.ReadAllText(path)) is { } values)
            Push(Difference(Values, values));
    }

    /// <summary>
    /// From {a: 1, b: 2} to {a: 1, c: ""} the result is {c: "", b: null}. A new key counts as
    /// changed even with empty text, because the lookup in the old values gives null for it.
    /// </summary>
    private static Dictionary<string, string?> Difference(Dictionary<string, string> old, Dictionary<string, string> values)
    {
        var changes = values.Where(v => old.GetValueOrDefault(v.Key) != v.Value).ToDictionary(v => v.Key, v => (string?)v.Value);
        foreach (var key in old.Keys.Where(key => !values.ContainsKey(key)))
            changes[key] = null;
        return changes;
    }

    private static Dictionary<string, string>? Read(string text)
    {
        if (JsonNode.TryParse(text, out var node) && node is { Kind: JsonKind.Object })
        {
            return node.Keys.ToDictionary(key => key, key => node[key]?.AsText ?? "", StringComparer.Ordinal);
        }

        EngineLog.Warning($"{FileName} is no JSON object; its values stay as they are.");
        return null;
    }

    /// <summary>
    /// The listener is captured at the call: one set during the delay doesn't get this reply, and
    /// without one the reply is dropped.
    /// </summary>
    private void NotifyListener(float delay, string method, params object?[] arguments)
    {
        if (listener is { } target)
            NativeReply.After(delay, () => target.InvokeCallback(method, arguments));
    }
}

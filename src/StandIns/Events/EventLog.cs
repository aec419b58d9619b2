using Driftrow.Engine;
using Driftrow.Engine.Json;

namespace Driftrow.StandIns.Events;

/// <summary>Records the simulated services' events: the latest in memory, and all of them in a file in the log folder.</summary>
public sealed class EventLog : IHostService
{
    private const int MaxEventsInMemory = 1000;

    private readonly Queue<PhoneEvent> latest = new();
    private readonly LogFile file = new(Host.Current.Platform.Folders.Logs, "events");

    public string Path => file.Path;

    /// <summary>The latest events, oldest first.</summary>
    public IReadOnlyList<PhoneEvent> Latest
    {
        get
        {
            lock (latest)
                return [.. latest];
        }
    }

    void IHostService.OnClosed() => file.Dispose();

    internal void Add(string service, string name, JsonNode? values = null)
    {
        var added = new PhoneEvent(service, name, values ?? JsonNode.NewObject());
        lock (latest)
        {
            latest.Enqueue(added);
            if (latest.Count > MaxEventsInMemory)
                latest.Dequeue();
        }

        file.Write(Host.Current.Platform.Time.Now, added.ToString());
    }
}

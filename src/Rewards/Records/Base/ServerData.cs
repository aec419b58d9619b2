/// <summary>A record that describes a request: its path, its rate window and the analytics event for its answer.</summary>
public abstract class ServerData : ServerDataBaseClass
{
    /// <summary>The name of the analytics event for an answer; empty for no event.</summary>
    public virtual string GetServerResponseEventName() => "";

    /// <summary>The parameters of that event; none when this answer raises no event.</summary>
    public virtual Dictionary<string, string>? GetServerResponseEventData(bool success, JsonNode data) => null;

    /// <summary>The path below the base URL, without a leading slash.</summary>
    public abstract string GetRequestURL();

    /// <summary>Runs on every decoded record before it is handed out.</summary>
    public virtual void OnCreated() { }

    /// <summary>Seconds in which a second request of the same path is refused.</summary>
    public virtual int GetRateLimit() => 30;

    /// <summary>Sends the analytics event for an answer, all in lower case, and tells whether there was one.</summary>
    public bool TrackServerResponseEvent(bool success, JsonNode data)
    {
        if (GetServerResponseEventName() is not { Length: > 0 } name || GetServerResponseEventData(success, data) is not { } values)
            return false;
        var parameters = values.ToDictionary(
            static pair => pair.Key.ToLowerInvariant(),
            static pair => (object)pair.Value.ToLowerInvariant()
        );
        KyrraSettings.Analytics.TrackEvent(name.ToLowerInvariant(), parameters, isDiscord: false);
        return true;
    }
}

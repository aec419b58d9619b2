/// <summary>A record that describes a request: its path, its rate limit and the analytics event for its response.</summary>
public abstract class ServerData : ServerDataBaseClass
{
    /// <summary>The name of the analytics event for a response; empty for no event.</summary>
    public virtual string GetServerResponseEventName() => "";

    /// <summary>The parameters of the response's analytics event; null to send no event.</summary>
    public virtual Dictionary<string, string>? GetServerResponseEventData(bool success, JsonNode data) => null;

    /// <summary>The path relative to the base URL, without a leading slash.</summary>
    public abstract string GetRequestURL();

    /// <summary>Called on every decoded record before it is returned.</summary>
    public virtual void OnCreated() { }

    /// <summary>The rate limit: seconds during which another request to the same path is refused.</summary>
    public virtual int GetRateLimit() => 30;

    /// <summary>Sends the analytics event for a response, in lower case, and returns whether there was one.</summary>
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

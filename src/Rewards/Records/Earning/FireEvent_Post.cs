/// <summary>Reports an event of the game.</summary>
public class FireEvent_Post(FireEvent_Post.EventType type, Dictionary<string, object>? data, bool isDiscord) : ServerPost
{
    public EventType eventType = type;
    public Dictionary<string, object>? parameters = data;
    public string category = isDiscord ? "discord" : "";

    /// <summary>
    /// Buffer creates records through a parameterless constructor and logs an error for a type that
    /// has none.
    /// </summary>
    public FireEvent_Post()
        : this(EventType.JOIN_TWITTER, null, false) { }

    /// <summary>
    /// The member's name is sent as text, so renaming one changes the request.
    /// </summary>
    public enum EventType
    {
        JOIN_TWITTER = 0,
        PLAY_NATIVE_GAME = 1,
    }

    public override string GetRequestURL() => "userEvents";

    public override JsonNode GetRequestBody()
    {
        // The game id goes inside "parameters", so it must not be added at the top level as well.
        DontUseGameID();
        var values = GameId;
        // An int stays a JSON number and other values become culture-independent text: 3 stays 3,
        // 2.5 becomes "2.5" and null becomes "". Null parameters add nothing.
        foreach (var (key, value) in parameters ?? [])
            values[key] = value is int number ? (JsonNode)number : PublicFields.TextOf(value);
        // Every event is sent in the "discord" category, regardless of the category field.
        var body = JsonBody.Of(("type", eventType.ToString()), ("parameters", values), ("category", "discord"));
        EngineLog.Detail($"SENDING EVENT: {eventType} params: {body}");
        return body;
    }
}

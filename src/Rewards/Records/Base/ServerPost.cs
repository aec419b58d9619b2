/// <summary>A POST request. By default its public fields are the body.</summary>
public abstract class ServerPost : ServerData
{
    private bool _useGameID = true;

    /// <summary>A new body that holds only the game id.</summary>
    public static JsonNode GameId => JsonBody.Of(JsonBody.GameId);

    /// <summary>Whether <see cref="UserDataManager"/> adds "gameId" to a body that lacks it.</summary>
    public bool IncludeGameId => _useGameID;

    public void DontUseGameID() => _useGameID = false;

    /// <summary>Builds the body, with one string entry per public field.</summary>
    public virtual JsonNode GetRequestBody()
    {
        var body = JsonNode.NewObject();
        foreach (var (name, text) in PublicFields.AsText(this))
            body[name] = text;
        return body;
    }
}

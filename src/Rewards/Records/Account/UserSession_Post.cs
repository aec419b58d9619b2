/// <summary>Reports the start or the end of a session in a game of the catalogue.</summary>
public class UserSession_Post(GameData game, UserSession_Post.UserSessionState state) : ServerPost
{
    public UserSession_Post()
        : this(new GameData(), UserSessionState.Start) { }

    public enum UserSessionState
    {
        Start = 0,
        End = 1,
    }

    public override string GetRequestURL() => "userSession/" + state.ToString().ToLowerInvariant();

    public override JsonNode GetRequestBody()
    {
        DontUseGameID();
        return JsonBody.Of(("gameId", game.id));
    }
}

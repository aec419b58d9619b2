/// <summary>Requests the reward for playing a game of the catalogue.</summary>
public class OfferwallReward_Post(GameData game) : ServerPost
{
    public GameData Game = game;

    public OfferwallReward_Post()
        : this(new GameData()) { }

    public override string GetRequestURL() => "getOfferwallReward";

    public override JsonNode GetRequestBody() => JsonBody.Of(("gameId", Game.id));
}

/// <summary>The query of a game-services login.</summary>
public class GooglePlayQuery : GetQuery
{
    public string code = "";
    public string gameId = "";
}

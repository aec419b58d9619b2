/// <summary>The platform's catalogue of games.</summary>
public class AllGamesList : ServerGetList<GameData>
{
    public List<GameData> games = [];

    public override string GetRequestURL() => "games";

    public override List<GameData> GetList() => games;

    public override GetQuery GetQuery() => new GamesListQuery();

    /// <summary>
    /// Each read searches the catalogue and builds a new list, so keep the result instead of
    /// reading this in a loop.
    /// </summary>
    public List<GameData> NativeGames => games.FindAll(static game => game.type == "native");

    /// <summary>
    /// The comparison is case-sensitive.
    /// </summary>
    public List<GameData> InstantGames => games.FindAll(static game => game.type == "instant");
}

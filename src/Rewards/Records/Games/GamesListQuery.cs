/// <summary>The query of the catalogue of games.</summary>
public class GamesListQuery : GetQuery
{
    public string limit = "200";
}

/// <summary>The player's play time in each game.</summary>
public class UserGameplayDataList : ServerGetList<GamePlayData>
{
    public List<GamePlayData> list = [];

    public override string GetRequestURL() => "fetchUserGamePlayData";

    public override List<GamePlayData> GetList() => list;

    public bool Get_HasID(string id) => list.Exists(game => game.gameId == id);
}

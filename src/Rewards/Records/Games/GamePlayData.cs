/*
 * Holds one player's play-time totals and claim state for a single game, identified in its list by
 * gameId through GetID.
 */
namespace KyrraSDK;

/// <summary>The player's play time in one game.</summary>
public class GamePlayData : ServerGetListItem
{
    public string gameId = "";
    public float totalPlayTime;
    public float verifiedPlayTime;
    public float unverfiedPlayTime;
    public float dailyPlayTime;
    public string lastClaim = "";
    public bool claimed;
    public string userId = "";
    public string createdAt = "";
    public string updatedAt = "";

    public override string GetID() => gameId;
}

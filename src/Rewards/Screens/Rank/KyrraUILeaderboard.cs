/*
 * Replaces all rows on each call, so an empty list clears the board; ranks are the list index plus
 * one, so the first row is 1 whatever its score.
 */
namespace KyrraSDK.UI;

/// <summary>Displays the rows of a leaderboard, in the server's order.</summary>
public sealed class KyrraUILeaderboard : Component
{
    public Transform leaderboardParent = null!;
    public Template leaderboardEntry = null!;

    private readonly List<KyrraUILeaderboardEntry> entries = [];

    public void GenerateLeaderboard(List<KyrraUILeaderboardMetaData> rows)
    {
        entries.DestroyAll();
        entries.AddCards(
            leaderboardEntry,
            leaderboardParent,
            rows.Index(),
            static (entry, row) => entry.Setup(row.Item.username, row.Item.sat, row.Index + 1, row.Item.scoreType)
        );
    }
}

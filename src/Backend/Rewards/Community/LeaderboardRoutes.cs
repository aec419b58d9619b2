/*
 * Ranks the player by points or weekly score among the catalog's fixed rivals and lists the weekly
 * events. Play time reports reach AddScore, which keeps one running total on the player together
 * with the week it belongs to. Board reads that total back through ScoreThisWeek, so a new week
 * starts at zero without a scheduled reset.
 */
namespace Driftrow.Backend.Rewards;

/// <summary>Routes for the leaderboards, which rank the player among fictional rivals.</summary>
internal static class LeaderboardRoutes
{
    private const string PointsBoard = "spark";
    private const string ScoreBoard = "score";

    public static void Map(RewardsRouter router)
    {
        router.Get("leaderboards", Events);
        router.Get("leaderboards/leaderboard", Board);
    }

    public static void AddScore(Player player, double amount, DateTimeOffset now)
    {
        // The old total has to be read before ScoreWeek moves on, or last week's score would count
        // towards the new week.
        player.Score = ScoreThisWeek(player, now) + amount;
        player.ScoreWeek = now.StartOfWeek();
    }

    private static double ScoreThisWeek(Player player, DateTimeOffset now) => player.ScoreWeek == now.StartOfWeek() ? player.Score : 0;

    private static object Events(RewardsRequest request) =>
        request.Catalog.Events.Select(
            (entry, index) =>
            {
                // A live event spans the current week, Monday to Monday UTC; one that is not live
                // is dated a week earlier.
                var start = request.Now.StartOfWeek().AddDays(entry.IsLive ? 0 : -7);
                return new
                {
                    gameId = request.Catalog.GameId,
                    name = entry.Name,
                    startDate = start.ToIsoString(),
                    endDate = start.AddDays(7).ToIsoString(),
                    communityId = $"community-{index + 1}",
                    isLive = entry.IsLive,
                    type = ScoreBoard,
                    scoreType = entry.ScoreType,
                };
            }
        );

    private static object Board(RewardsRequest request)
    {
        // Any type other than the points board, even a missing one, selects the weekly score.
        var byPoints = request.Query("type") == PointsBoard;
        var own = byPoints ? request.Player.TotalEarned : ScoreThisWeek(request.Player, request.Now);
        // The cast drops fractions, so 120.9 ranks as 120. The sort is stable and the player is
        // appended last, so a tie places the player below the rivals.
        return request
            .Catalog.Rivals.Select(rival => new { name = rival.Name, total = byPoints ? rival.Points : rival.Score })
            .Append(new { name = request.Player.Name, total = (int)own })
            .OrderByDescending(row => row.total);
    }
}

/*
 * Pays a growing reward for each claim in a repeating cycle. The list of claim times is the only
 * stored state: its length modulo the number of rewards gives the position in the cycle, and its
 * last entry gives the wait. A claim needs a one-time key, and a long gap does not reset the
 * position.
 */
namespace Driftrow.Backend.Rewards;

/// <summary>Routes for the daily streak: a cycle of days with growing rewards, which restarts after its last day.</summary>
internal static class StreakRoutes
{
    public static void Map(RewardsRouter router)
    {
        router.Get("dailyStreak", ComingDays);
        router.Get("dailyStreak/history", ClaimedDays);
        router.Get("dailyStreak/request", r => OneTimeKeys.Issue(r, SecretKind.StreakKey));
        router.Post("dailyStreak", Claim);
    }

    private static object ComingDays(RewardsRequest request)
    {
        // Doubles as the index of the next reward. Just after a full cycle it is 0, so the whole
        // list is shown as coming.
        var claimed = ClaimedInRound(request);
        var totalStreaks = request.Player.StreakClaims.Count;
        return request
            .Catalog.Earning.StreakRewards.Select(
                (reward, index) =>
                    new
                    {
                        day = index + 1,
                        reward,
                        timeLeft = index == claimed ? HoursLeft(request) : 0,
                        totalStreaks,
                    }
            )
            .Skip(claimed);
    }

    /// <summary>
    /// Takes only the current cycle's claims. They are appended in order, so the index in this
    /// slice matches the index of the reward paid.
    /// </summary>
    private static object ClaimedDays(RewardsRequest request) =>
        request
            .Player.StreakClaims.TakeLast(ClaimedInRound(request))
            .Select(
                (time, index) =>
                    new
                    {
                        id = $"streak-{time.ToUnixTimeSeconds()}",
                        userId = request.Player.Id,
                        day = index + 1,
                        reward = request.Catalog.Earning.StreakRewards[index],
                        createdAt = time.ToIsoString(),
                        updatedAt = time.ToIsoString(),
                    }
            );

    private static object Claim(RewardsRequest request)
    {
        var player = request.Account;
        OneTimeKeys.Redeem(request, SecretKind.StreakKey);
        if (HoursLeft(request) > 0)
            throw RequestRefusedException.Conflict("The next day can't be claimed yet.");
        // Must be read before the claim is added, or the reward would be one day ahead. With 7
        // rewards and 9 earlier claims, 9 % 7 = 2 picks the third.
        var reward = request.Catalog.Earning.StreakRewards[ClaimedInRound(request)];
        player.StreakClaims.Add(request.Now);
        player.Credit(reward);
        return new { reward, balance = player.Balance };
    }

    private static int ClaimedInRound(RewardsRequest request) =>
        request.Player.StreakClaims.Count % request.Catalog.Earning.StreakRewards.Count;

    /// <summary>
    /// Zero before the first claim. With a wait of 20 hours, a claim 15 hours ago leaves 5.
    /// </summary>
    private static double HoursLeft(RewardsRequest request) =>
        request.Player.StreakClaims is [.., var last]
            ? Math.Max(0, request.Catalog.Earning.StreakHours - (request.Now - last).TotalHours)
            : 0;
}

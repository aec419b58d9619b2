/*
 * Serves the client settings and turns the client's reports into balance and progress. A harvest
 * needs a one-time key, requested first and sent back with the report. A play time report is the
 * hub for other features: it feeds the piggy bank, the daily mission and the weekly score from one
 * request.
 */
namespace Driftrow.Backend.Rewards;

/// <summary>Routes for the public settings and for the client's reports of harvests, play time, events and ads.</summary>
internal static class PlayRoutes
{
    private const string TestAdType = "editor_test";

    public static void Map(RewardsRouter router)
    {
        router.Get("settings/public", Settings);
        router.Get("earn/request", r => OneTimeKeys.Issue(r, SecretKind.EarnKey));
        router.Post("earn", EarnHarvest);
        router.Post("updatePlayTime", ReportPlayTime);
        router.Post("userEvents", r => new { userId = r.Player.Id });
        // Other ad types still get a normal response, with an amount of zero and the current
        // balance.
        router.Post("ads", r => Pay(r.Player, r.OptionalText("type") == TestAdType ? r.Catalog.Earning.TestAd : 0));
        router.Post("users/addBalance", r => Pay(r.Player, r.Amount("amount")));
    }

    private static object Settings(RewardsRequest request)
    {
        var (companyEmail, minTotalPlayTime, treasureRollTime, treasurePendingTime) = request.Catalog.Settings;
        return new
        {
            companyEmail,
            minTotalPlayTime,
            treasureRollTime,
            treasurePendingTime,
        };
    }

    private static object EarnHarvest(RewardsRequest request)
    {
        OneTimeKeys.Redeem(request, SecretKind.EarnKey);
        return Pay(request.Player, request.Catalog.Earning.Harvest);
    }

    private static object ReportPlayTime(RewardsRequest request)
    {
        var player = request.Player;
        // Time is measured between reports on this side, not taken from the client. With a limit
        // of 60, a report after 90 seconds counts 60, and a clock set back counts 0.
        var seconds = Math.Clamp((request.Now - player.LastReport).TotalSeconds, 0, request.Catalog.Earning.MaxReportSeconds);
        player.LastReport = request.Now;
        player.PlaySeconds += seconds;
        PiggyBankRoutes.AddPlayTime(request, seconds);
        MissionRoutes.CurrentMission(player, request.Now).PlaySeconds += seconds;
        // The score comes from the nested field event.amount. If it is missing or out of range,
        // the request is refused and the time added above is rolled back.
        LeaderboardRoutes.AddScore(player, request.Amount("event", "amount"), request.Now);
        return new { totalPlayTime = player.PlaySeconds / 60 };
    }

    private static object Pay(Player player, double amount)
    {
        player.Credit(amount);
        return new { amount, balance = player.Balance };
    }
}

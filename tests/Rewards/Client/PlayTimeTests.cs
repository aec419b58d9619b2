/*
 * Checks how the client counts play time and hits and reports them with POST updatePlayTime. The
 * state lives in static members of Client: a timer that runs towards the next report, and
 * currentScore with the hits not yet accepted. Tests with a scripted backend call Start, then add
 * hits, move the timer or let seconds pass, and read the recorded bodies. Those that need a
 * restart or a real balance use the platform of the base class.
 */
using Driftrow.StandIns;

namespace Driftrow.Tests;

public sealed class PlayTimeTests : RewardsApp
{
    private ScriptedApi api = null!;

    /// <summary>
    /// Parsed anew from the recorded bodies on each use, so it grows with the reports.
    /// </summary>
    private List<int> Amounts => [.. api.To("POST updatePlayTime").Select(static r => JsonNode.Parse(r.Body)!["event"]!["amount"]!.AsInt)];

    [Fact]
    public void Hits_go_out_with_the_report_of_the_301st_online_second()
    {
        Start();
        Hit(3);
        Until(static () => Client.gameTimerDiscordDailyTimer == 300, 310);
        // At 300 nothing has gone out yet, the report belongs to the next second. The following
        // 305 seconds hold two reports, the second with 0 because the first took the 3 hits.
        Assert.Empty(Amounts);
        App.Run(305);
        Assert.Equal([3, 0], Amounts);
    }

    [Fact]
    public void Hits_made_during_a_report_or_refused_by_the_server_are_kept()
    {
        Start();
        // The delay keeps the report open while 2 more hits arrive. Its success may take off only
        // the 3 it carried.
        api.Answer("POST updatePlayTime", "{}", delay: 3);
        Hit(3);
        Client.gameTimerDiscordDailyTimer = 300;
        Until(() => Amounts.Count == 1);
        Hit(2);
        App.Run(255);
        api.Answer("POST updatePlayTime", "{}", 500);
        Client.gameTimerDiscordDailyTimer = 300;
        App.Run(3);
        Assert.Equal([3, 2], Amounts);
        // The refused report leaves its 2 hits in place, yet the timer has started over and does
        // not stay at 300.
        Assert.Equal(2, Client.currentScore);
        Assert.InRange(Client.gameTimerDiscordDailyTimer, 0, 3);
    }

    [Fact]
    public void Offline_only_the_total_counts()
    {
        Start();
        Phone.Current.Settings.network.isReachable = false;
        var total = Client.gameTimer;
        var online = Client.gameTimerDiscordDaily;
        App.Run(100);
        Assert.Equal((total + 100, online), (Client.gameTimer, Client.gameTimerDiscordDaily));
    }

    [Fact]
    public void The_count_goes_on_after_a_restart_and_the_quit_report_reaches_the_backend()
    {
        StartClient();
        Until(static () => Client.gameTimerDiscordDailyTimer == 200, 210);
        Hit(1);
        // Kept because Restart replaces Platform, and the quit report reaches the old one.
        var first = Platform;
        Restart();
        Assert.Contains(first.Requests, static r => r.Path.EndsWith("updatePlayTime"));
        Assert.Equal(0, Client.currentScore);

        StartClient();
        // The 200 seconds carried over leave 100 to go: 100.5 ends just before the report, one
        // more second just after it.
        App.Run(100.5);
        Assert.DoesNotContain("POST updatePlayTime", Requests);
        App.Run(1);
        Assert.Contains("POST updatePlayTime", Requests);

        // This quit falls into the rate window of that report.
        Hit(1);
        Restart();
        Assert.Equal(1, Client.currentScore);
    }

    [Fact]
    public void Two_quick_harvests_earn_once()
    {
        StartClient();
        WaitForLogin();
        App.Run(2);
        var before = PlayerAPI.currentUser!.balance;
        // The new balance has to arrive although the user's rate window is open.
        UserDataManager.RefreshData<User>();
        Client.OnDidRewardedAction();
        Client.OnDidRewardedAction();
        App.Run(3);
        // One harvest earns 2, so 4 would mean that the second call was paid as well.
        Assert.Equal(before + 2, PlayerAPI.currentUser.balance);
        Assert.Single(Requests, "GET earn/request");
    }

    [Fact]
    [ExpectsError("No class 'Missing'")]
    public void An_error_in_a_report_does_not_end_the_count()
    {
        Start();
        // A class name that cannot be found makes the report throw. The timer must still start
        // over at 300 and go on counting.
        KyrraSettings.Required.firebaseManager.lastSelectedScriptName = "Missing";
        Client.gameTimerDiscordDailyTimer = 300;
        App.Run(10);
        Assert.InRange(Client.gameTimerDiscordDailyTimer, 7, 10);
    }

    [Fact]
    public void A_rewarded_video_is_reported_with_its_revenue()
    {
        StartClient(phone =>
        {
            api = new ScriptedApi();
            phone.Settings.ads.rewarded.revenue = 0.0123;
            // Without a banner no other ad is reported, so Single finds just the video.
            phone.Settings.ads.banner.fills = false;
        });
        WaitForLogin();
        KyrraSDK.Bridge.AdManager.ShowRewarded("RV_Offline", static _ => { });
        App.Run(2);
        Assert.Equal("""{"type":"RV","gameId":"driftrow","method":"RV_Offline","revenue":0.0123}""", api.To("POST ads").Single().Body);
    }

    private static void Hit(int count)
    {
        for (var i = 0; i < count; i++)
            Client.OnDidCustomScoreAction();
    }

    private void Start()
    {
        StartClient(_ => api = new ScriptedApi());
        WaitForLogin();
    }
}

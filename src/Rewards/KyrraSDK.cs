using Driftrow.Engine.Web;
using KyrraSDK.Auth;
using KyrraSDK.Bridge;

namespace KyrraSDK;

/// <summary>The entry point of the rewards client, the count of play time, and the two hooks that the game calls on harvests.</summary>
public static class KyrraSDK
{
    private const int SecondsBetweenReports = 300;
    private const int ReportRateLimit = 250;

    private static readonly TimeSpan quitReportTimeout = TimeSpan.FromSeconds(2);
    private static readonly PerHost<bool> initialized = new();
    private static readonly PerHost<bool> claimingRewardedAction = new();

    public static bool isInitialized => initialized.Value;

    /// <summary>Seconds played since the first run, online or not.</summary>
    public static int gameTimer
    {
        get => Preferences.GetInt("KyrraSDK.GameTime");
        set => Preferences.SetInt("KyrraSDK.GameTime", value);
    }

    /// <summary>Seconds played online today.</summary>
    public static int gameTimerDiscordDaily
    {
        get => Preferences.GetInt("KyrraSDK.GameTimeTotal");
        set => Preferences.SetInt("KyrraSDK.GameTimeTotal", value);
    }

    /// <summary>Seconds played online since the last report.</summary>
    public static int gameTimerDiscordDailyTimer
    {
        get => Preferences.GetInt("KyrraSDK.GameTimeDiscrodTimer");
        set => Preferences.SetInt("KyrraSDK.GameTimeDiscrodTimer", value);
    }

    /// <summary>Harvest hits that have not been reported yet.</summary>
    public static int currentScore
    {
        get => Preferences.GetInt("KyrraSDK.leaderboardScore");
        set => Preferences.SetInt("KyrraSDK.leaderboardScore", value);
    }

    private static bool IsPlayingOnline =>
        Internet.Reachability != Reachability.NotReachable
        && ConnectionManager.isConnectedApi
        && ScreenDiscordSignIn.instance is not { panel.IsActive: true };

    /// <summary>Starts the connection probe, the handlers, the login and the play-time counter, once per run.</summary>
    public static void Initialize()
    {
        if (isInitialized)
            return;
        ConnectionManager.Init();
        SDKBridge.Init();
        FirebaseAuth.Init();
        PlayerAPI.LoginUser();
        StartGameTimer();
        App.Quitting += OnAppQuit;
        initialized.Value = true;
    }

    /// <summary>Starts the loop that counts play time. Only <see cref="Initialize"/> can start it.</summary>
    public static async void StartGameTimer()
    {
        if (isInitialized)
            return;
        while (true)
        {
            await Clock.Delay(1000);
            try
            {
                await CountSecond();
            }
            catch (Exception error)
            {
                EngineLog.Exception(error, "The play-time count");
            }
        }
    }

    /// <summary>Counts one harvest hit; the total is sent with the next play-time report.</summary>
    public static void OnDidCustomScoreAction() => currentScore++;

    /// <summary>Requests the reward for a finished harvest. Returns immediately; calls during a running request are ignored.</summary>
    public static async void OnDidRewardedAction()
    {
        if (claimingRewardedAction.Value)
            return;
        claimingRewardedAction.Value = true;
        try
        {
            await Earn();
        }
        finally
        {
            claimingRewardedAction.Value = false;
        }
    }

    private static async Task Earn()
    {
        var request = await RequestHandler.DoGet("earn/request", 30, isConnectionCheck: false, requiresLogin: true);
        if (!request.success)
            return;
        var key = request.response["key"];
        var token = await IntegrityToken.Request(key?.AsText ?? "");
        await RequestHandler.DoPost("earn", JsonBody.Of(("token", token), JsonBody.GameId, ("signature", key)), 5);
        UserDataManager.RefreshWhenAllowed<User>();
    }

    private static async Task CountSecond()
    {
        gameTimer++;
        if (IsPlayingOnline)
        {
            gameTimerDiscordDaily++;
            gameTimerDiscordDailyTimer++;
        }

        if (gameTimerDiscordDailyTimer <= SecondsBetweenReports)
            return;
        try
        {
            await ReportPlayTime(isQuitting: false);
            if (ScreenDiscordSignIn.instance is { } discord)
                await discord.RefreshNewDay();
            KyrraSettings.Analytics.TrackEvent("Total_Play_Time", new() { ["playTime"] = gameTimer / 60 }, isDiscord: true);
        }
        finally
        {
            gameTimerDiscordDailyTimer = 0;
        }
    }

    private static async Task<bool> ReportPlayTime(bool isQuitting)
    {
        var amount = currentScore;
        var body = JsonBody.Of(JsonBody.GameId, ("event", JsonBody.Of(("amount", amount), ("type", KyrraSettings._ScoreType))));
        var result = isQuitting
            ? await RequestHandler.DoPostWithoutWait("updatePlayTime", body, ReportRateLimit)
            : await RequestHandler.DoPost("updatePlayTime", body, ReportRateLimit);
        // Hits counted while the request was in flight are kept for the next report.
        if (result.success)
            currentScore = Math.Max(0, currentScore - amount);
        return result.success;
    }

    private static void OnAppQuit() => App.DelayQuit(SendQuitReport(), quitReportTimeout);

    private static async Task SendQuitReport()
    {
        DebugLog.Write("app quitting, sending current score...");
        if (await ReportPlayTime(isQuitting: true))
            DebugLog.Write("app quitting, current score sent...");
    }
}

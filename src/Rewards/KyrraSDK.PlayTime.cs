/*
 * Counts play time and posts the unreported harvest score. StartGameTimer calls CountSecond about
 * once a second; when more than 300 online seconds have accumulated, that sends a report, lets the
 * Discord screen check for a new day and tracks the total play time. The counters live in
 * Preferences, so they carry over between runs. ReportPlayTime also serves the quit handler, which
 * gives it up to two seconds.
 */
using Driftrow.Engine.Web;

namespace KyrraSDK;

public static partial class KyrraSDK
{
    private const int SecondsBetweenReports = 300;
    /// <summary>
    /// Kept below SecondsBetweenReports, so that one periodic report does not block the next.
    /// </summary>
    private const int ReportRateLimit = 250;

    private static readonly TimeSpan QuitReportTimeout = TimeSpan.FromSeconds(2);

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

    /// <summary>
    /// Time spent with the Discord screen open is not counted as online play. A missing screen
    /// counts as closed.
    /// </summary>
    private static bool IsPlayingOnline =>
        Internet.Reachability != Reachability.NotReachable
        && ConnectionManager.isConnectedApi
        && ScreenDiscordSignIn.instance is not { panel.IsActive: true };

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
                // Awaited, so a slow report holds back the next tick and this loop never runs two
                // reports at once.
                await CountSecond();
            }
            catch (Exception error)
            {
                // Caught inside the loop, because an escaping exception would end the count for
                // the rest of the run.
                EngineLog.Exception(error, "The play-time count");
            }
        }
    }

    private static async Task CountSecond()
    {
        gameTimer++;
        if (IsPlayingOnline)
        {
            gameTimerDiscordDaily++;
            gameTimerDiscordDailyTimer++;
        }

        // The comparison lets 300 pass without a report; the 301st online second triggers it.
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
            // Reset even after a failure, so the next attempt waits a full interval instead of
            // following a second later. Unsent hits remain in currentScore.
            gameTimerDiscordDailyTimer = 0;
        }
    }

    private static async Task<bool> ReportPlayTime(bool isQuitting)
    {
        // Remembers what is being sent: if 12 hits go out and 3 more arrive meanwhile, 15 - 12
        // leaves 3.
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

    private static void OnAppQuit() => App.DelayQuit(SendQuitReport(), QuitReportTimeout);

    private static async Task SendQuitReport()
    {
        DebugLog.Write("app quitting, sending current score...");
        if (await ReportPlayTime(isQuitting: true))
            DebugLog.Write("app quitting, current score sent...");
    }
}

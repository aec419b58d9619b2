/*
 * Connects the SDK's game services interface to the native plug-in on Android. Initialize loads
 * the configuration and, unless manual authentication is set, tries a silent sign-in; LogIn opens
 * the sign-in screen instead. Both hand the plug-in OnGameServiceLogin, which turns the status
 * into one of the two login events. Achievement and score reports first map the caller's local
 * name to a platform id through the configured lists, so they send nothing before Initialize has
 * run.
 */
using Driftrow.Engine;
using Driftrow.Engine.Native;

namespace Norvella.GameServices;

public sealed class AndroidGameServicesService : CoreService, IGameServicesService, IAndroidGameServicesService
{
    /// <summary>
    /// Returned when the plug-in is missing, not when the player is signed out.
    /// </summary>
    public const string NoDisplayName = "no_name";
    public const string NoID = "no_id";

    private List<GameServicesDataContainer>? leaderboards;
    private List<GameServicesDataContainer>? achievements;

    // The configuration references nodes weakly; this reference keeps patches updating the node's lists.
    private GameServicesConfigNode? configNode;

    public event Action? LogInSuccessful;

    public event Action? LogInFailed;

    public event Action? GetAchievementsSuccessful;

    public event Action? GetAchievementsFailed;

    public static bool PlayGamesAvailable => PlayGamesPlugin.IsAvailable;

    public bool IsLoggedIn => PlayGamesPlugin.IsAuthenticated;

    public bool IsSignedIn => IsLoggedIn;

    /// <summary>
    /// Availability is checked first because the plug-in's own property throws NativeException when
    /// the plug-in is missing.
    /// </summary>
    public string DisplayName => PlayGamesAvailable ? PlayGamesPlugin.DisplayName : NoDisplayName;

    public string PlayerID => PlayGamesAvailable ? PlayGamesPlugin.UserId : NoID;

    public void LogIn()
    {
        LogStep(nameof(LogIn));
        TrySignIn(() =>
        {
            // Needed here too, because Initialize returns before activating when manual
            // authentication is set.
            PlayGamesPlugin.Activate();
            PlayGamesPlugin.ManuallyAuthenticate(OnGameServiceLogin);
        });
    }

    public void RequestServerSideAccess(bool forceRefreshToken, Action<string> callback)
    {
        LogStep(nameof(RequestServerSideAccess));
        // Without a login, or without the plug-in, the callback runs before this method returns.
        if (IsLoggedIn)
            PlayGamesPlugin.RequestServerSideAccess(forceRefreshToken, callback);
        else
            callback("");
    }

    public bool IsAchievementReached(string achievementId)
    {
        var isReached = false;
        if (IsLoggedIn)
            PlayGamesPlugin.LoadAchievements(loaded => isReached = loaded.LastOrDefault(a => a.Id == achievementId).IsCompleted);
        return isReached;
    }

    public void ReportAchievement(string achievementName, float percent)
    {
        if (!TryGetAchievement(achievementName, out var id))
            return;
        PlayGamesPlugin.ReportProgress(id, percent, success => Log.InfoFormat("Achievement report: {0}: ", success));
    }

    public void ResetAchievements() => Log.Info("RESET ACHIEVEMENTS NOT IMPLEMENTED ON ANDROID PLATFORM");

    public void ShowAchievements()
    {
        if (!IsLoggedIn)
            return;
        PlayGamesPlugin.ShowAchievements();
        // Raised as soon as the call returns, since the plug-in's ShowAchievements takes no
        // callback.
        Guard.Raise(GetAchievementsSuccessful);
    }

    public void GetAchievements()
    {
        Log.Info("GET ACHIEVEMENTS NOT IMPLEMENTED ON ANDROID PLATFORM");
        // Raised before this method returns, so handlers must already be attached when it is
        // called.
        Guard.Raise(GetAchievementsFailed);
    }

    public void ReportScore(int score, string leaderboardName)
    {
        if (!TryGetLeaderboard(leaderboardName, out var id))
            return;
        PlayGamesPlugin.ReportScore(
            score,
            id,
            success =>
            {
                if (success)
                    Log.Info("Score reported successfuly");
            }
        );
    }

    public void GetWorldRank(string leaderboard) => Log.Info("GET WORLD RANK NOT IMPLEMENTED ON ANDROID PLATFORM");

    public void ShowLeaderboards(TimeScope timeScope) => PlayGamesPlugin.ShowAllLeaderboards();

    /// <param name="leaderboardId">The platform's id, not the local name.</param>
    public void ShowLeaderboard(string leaderboardId) => PlayGamesPlugin.ShowLeaderboard(leaderboardId);

    protected override void Initialize()
    {
        configNode = Core.Config.GetConfigNode<GameServicesConfigNode>(GameServicesConfigNode.ConfigKey);
        // Both fields hold the node's own lists, not copies, so entries changed in place reach
        // later lookups.
        leaderboards = configNode.androidLeaderboards;
        achievements = configNode.androidAchievements;
        if (configNode.manualAuthentication)
            return;
        TrySignIn(() =>
        {
            PlayGamesPlugin.SetDebugLogEnabled(true);
            PlayGamesPlugin.Activate();
            PlayGamesPlugin.Authenticate(OnGameServiceLogin);
        });
    }

    protected override void Deinitialize() { }

    private static void LogStep(object step) => Log.InfoFormat("{0} {1}.", nameof(AndroidGameServicesService), step);

    private static void TrySignIn(Action start)
    {
        // Calls throw NativeException when the plug-in is missing. Catching it here lets
        // Initialize and LogIn finish, with the failure written to the log; other exceptions still
        // reach the caller.
        try
        {
            start();
        }
        catch (NativeException)
        {
            LogStep("Login Error");
        }
    }

    private static bool TryGetId(List<GameServicesDataContainer>? entries, string name, out string id)
    {
        // Searching from the end lets the last duplicate win: with "boss" mapped to "a1" and then
        // to "b2", the id is "b2". Null entries are skipped, and a null list finds nothing.
        var entry = entries?.FindLast(candidate => candidate != null && candidate.Name == name);
        id = entry?.Id ?? "";
        return entry != null;
    }

    private bool TryGetAchievement(string name, out string id) => TryGetId(achievements, name, out id);

    private bool TryGetLeaderboard(string name, out string id) => TryGetId(leaderboards, name, out id);

    private void OnGameServiceLogin(SignInStatus status)
    {
        LogStep(status);
        // A cancelled sign-in counts as failed, and so does a status that PlayGamesPlugin can't
        // parse, because that arrives as InternalError.
        Guard.Raise(status == SignInStatus.Success ? LogInSuccessful : LogInFailed);
    }
}

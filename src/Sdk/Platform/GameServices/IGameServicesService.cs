namespace Norvella.GameServices;

/// <summary>The platform's sign-in, achievements and leaderboards.</summary>
[ServiceIdentifyingType]
public interface IGameServicesService : ICoreService
{
    event Action? LogInSuccessful;

    event Action? LogInFailed;

    event Action? GetAchievementsSuccessful;

    event Action? GetAchievementsFailed;

    /// <summary>Opens the platform's sign-in screen.</summary>
    void LogIn();

    bool IsLoggedIn { get; }

    string DisplayName { get; }

    string PlayerID { get; }

    /// <param name="achievementId">The platform's id, not the local name.</param>
    bool IsAchievementReached(string achievementId);

    /// <param name="achievementName">The local name; one that is not configured sends nothing.</param>
    /// <param name="percent">From 0 to 100.</param>
    void ReportAchievement(string achievementName, float percent);

    void ResetAchievements();

    void ShowAchievements();

    void GetAchievements();

    /// <param name="score">The score to report.</param>
    /// <param name="leaderboardName">The local name; one that is not configured sends nothing.</param>
    void ReportScore(int score, string leaderboardName);

    void GetWorldRank(string leaderboard);

    void ShowLeaderboards(TimeScope timeScope);
}

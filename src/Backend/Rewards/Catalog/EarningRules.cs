namespace Driftrow.Backend.Rewards;

/// <summary>The rewards and time limits for harvests, test ads, play time, the daily streak and the daily mission.</summary>
public sealed record EarningRules(
    double Harvest,
    double TestAd,
    double MaxReportSeconds,
    IReadOnlyList<double> StreakRewards,
    double StreakHours,
    int MissionMinutes,
    double MissionFlames
);

namespace Driftrow.Backend.Rewards;

/// <summary>What playing pays.</summary>
public sealed record EarningRules(
    double Harvest,
    double TestAd,
    double MaxReportSeconds,
    IReadOnlyList<double> StreakRewards,
    double StreakHours,
    int MissionMinutes,
    double MissionFlames
);

namespace Driftrow.Backend.Rewards;

/// <summary>A weekly leaderboard event: this week's while it is live, else last week's.</summary>
public sealed record BoardEvent(string Name, string ScoreType, bool IsLive);

namespace KyrraSDK.UI;

/// <summary>The data of one leaderboard row. The score type is empty on the global leaderboard.</summary>
public readonly record struct KyrraUILeaderboardMetaData(string username, int sat, string scoreType);

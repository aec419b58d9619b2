namespace KyrraSDK.UI;

/// <summary>One row of a board. The score type is empty on the global board.</summary>
public readonly record struct KyrraUILeaderboardMetaData(string username, int sat, string scoreType);

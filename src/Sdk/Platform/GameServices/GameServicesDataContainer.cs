namespace Norvella.GameServices;

/// <summary>Maps the name that callers use for an achievement or leaderboard to the platform's id.</summary>
public sealed class GameServicesDataContainer
{
    public string Name = "";
    public string Id = "";
}

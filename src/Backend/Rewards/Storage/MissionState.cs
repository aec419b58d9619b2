namespace Driftrow.Backend.Rewards;

/// <summary>A player's progress in the community mission of one day.</summary>
internal sealed class MissionState
{
    public DateTimeOffset Day { get; init; }

    public double PlaySeconds { get; set; }

    public string Code { get; set; } = "";

    public bool IsClaimed { get; set; }
}

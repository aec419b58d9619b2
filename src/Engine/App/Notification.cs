namespace Driftrow.Engine;

/// <summary>A message for the player, shown at a time even if the app is closed by then.</summary>
public sealed record Notification(string Channel, string Title, string Text, DateTime FireTime)
{
    public string SmallIcon { get; init; } = "";

    public string LargeIcon { get; init; } = "";
}

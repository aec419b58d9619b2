namespace Driftrow.Engine;

/// <summary>A local notification, shown at its fire time even if the app is closed.</summary>
public sealed record Notification(string Channel, string Title, string Text, DateTime FireTime)
{
    public string SmallIcon { get; init; } = "";

    public string LargeIcon { get; init; } = "";
}

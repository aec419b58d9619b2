namespace Driftrow.Engine;

/// <summary>A message for the player, shown at a time even if the app is closed by then.</summary>
public sealed record Notification(string Channel, string Title, string Text, DateTime FireTime)
{
    public string SmallIcon { get; init; } = "";

    public string LargeIcon { get; init; } = "";
}

/// <summary>A kind of notifications that the player can silence as a whole.</summary>
/// <param name="Importance">From 0, silent, to 4, urgent; 3 is usual.</param>
public sealed record NotificationChannel(string Id, string Name, string Description, int Importance = 3);

namespace Driftrow.Engine;

/// <summary>A category of notifications that the player can mute as a whole.</summary>
/// <param name="Importance">From 0, silent, to 4, urgent; 3 is usual.</param>
public sealed record NotificationChannel(string Id, string Name, string Description, int Importance = 3);

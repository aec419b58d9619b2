namespace Driftrow.Engine;

/// <summary>What the machine does for an app besides running it.</summary>
public interface IDevice
{
    string ClipboardText { get; set; }

    /// <summary>Opens a checked address in the program that the player uses for it.</summary>
    void Open(Uri address);

    void Pulse(HapticKind kind);

    void RegisterChannel(NotificationChannel channel);

    void Schedule(Notification notification);

    void CancelNotifications();
}

using System.Threading.Tasks;

namespace Driftrow.Engine;

/// <summary>Operating system services: clipboard, links, haptics and notifications.</summary>
public interface IDevice
{
    string ClipboardText { get; set; }

    /// <summary>Opens an already validated address in its default application. The task fails when there is none.</summary>
    Task Open(Uri address);

    void Pulse(HapticKind kind);

    void RegisterChannel(NotificationChannel channel);

    void Schedule(Notification notification);

    void CancelNotifications();
}

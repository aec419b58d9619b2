/*
 * Queues messages to appear after a delay, and clears them together.
 */
namespace KyrraSDK.Interfaces;

/// <summary>Schedules local notifications.</summary>
public interface INotificationInterface
{
    void QueueNotification(TimeSpan delay, string title, string msg, string id);

    void ClearAllNotifications();
}

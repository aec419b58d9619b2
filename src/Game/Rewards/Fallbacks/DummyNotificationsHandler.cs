/*
 * Drops notifications: queuing and clearing both log the same error and return normally, so the
 * caller gets no sign of it.
 */
using KyrraSDK.Interfaces;

/// <summary>A notification handler that only logs an error.</summary>
public sealed class DummyNotificationsHandler : INotificationInterface
{
    public void QueueNotification(TimeSpan delay, string title, string msg, string id) => LogNotImplemented();

    public void ClearAllNotifications() => LogNotImplemented();

    private static void LogNotImplemented() => EngineLog.Error("No notifications handler implemented");
}

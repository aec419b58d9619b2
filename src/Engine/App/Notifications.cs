namespace Driftrow.Engine;

/// <summary>Schedules local notifications for times when the app is closed or in the background.</summary>
public static class Notifications
{
    private static IDevice Device => Host.Current.Platform.Device;

    /// <summary>Adds a channel, or changes the one with the same id.</summary>
    public static void RegisterChannel(NotificationChannel channel) => Device.RegisterChannel(channel);

    public static void Schedule(Notification notification) => Device.Schedule(notification);

    public static void CancelAll() => Device.CancelNotifications();
}

using KyrraSDK.Interfaces;

/// <summary>The game wants no notifications from the rewards client.</summary>
public sealed class LocalNotifManager : INotificationInterface
{
    public string channelName => AppInfo.Identifier.Replace('.', '_') + "_Notifs";

    public void QueueNotification(TimeSpan delay, string title, string msg, string id) { }

    public void ClearAllNotifications() { }
}

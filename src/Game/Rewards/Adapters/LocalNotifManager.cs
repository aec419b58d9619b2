using KyrraSDK.Interfaces;

/// <summary>A notification handler that does nothing: the rewards client sends no notifications in this game.</summary>
public sealed class LocalNotifManager : INotificationInterface
{
    public string channelName => AppInfo.Identifier.Replace('.', '_') + "_Notifs";

    public void QueueNotification(TimeSpan delay, string title, string msg, string id) { }

    public void ClearAllNotifications() { }
}

/// <summary>Reminders that come while the game is away.</summary>
public sealed class NotificationManager : Component
{
    public List<NotificationText> notificiations = [];
    public NotificationText resourcesFullNotifications = new();

    /// <summary>
    /// Can be null, for instance before OnCreated has registered a manager, so callers must check
    /// it.
    /// </summary>
    public static NotificationManager? instance => SceneSingle<NotificationManager>.Current;

    public void QueueNotification(TimeSpan delay, string title, string msg, string id) { } // TODO

    protected override void OnCreated() => SceneSingle<NotificationManager>.Current = this;

    /// <summary>
    /// Holds only the wording; the delay and the id are separate arguments of QueueNotification.
    /// </summary>
    public sealed class NotificationText
    {
        public string title = "";
        public string text = "";
    }
}

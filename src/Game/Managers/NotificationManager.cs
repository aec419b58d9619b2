/// <summary>Schedules reminder notifications when the app is paused or closed.</summary>
public sealed class NotificationManager : Component
{
    /// <summary>
    /// Each id names both a channel and its notification, so the two reminders need different
    /// values.
    /// </summary>
    private const string ReminderId = "1";
    private const string ResourcesFullId = "2";

    /// <summary>The reminder texts, used in rotation, one per absence.</summary>
    public List<NotificationText> notificiations = [];
    public NotificationText resourcesFullNotifications = new();

    /// <summary>
    /// True from scheduling until the next cancellation. It also keeps the text rotation from
    /// advancing twice in one absence.
    /// </summary>
    private bool isAway;

    public static NotificationManager? instance => SceneSingleton<NotificationManager>.Current;

    public void QueueNotification(TimeSpan delay, string title, string msg, string id)
    {
        // The channel uses the notification's id and is registered before the notification is
        // scheduled on it.
        Notifications.RegisterChannel(new NotificationChannel(id, "Default Channel", "Game Notifications"));
        Notifications.Schedule(new Notification(id, title, msg, Clock.Now + delay) { SmallIcon = "small_icon", LargeIcon = "large_icon" });
    }

    protected override void OnCreated() => SceneSingleton<NotificationManager>.Current = this;

    /// <summary>
    /// Clears reminders left over from the previous run, which the player no longer needs.
    /// </summary>
    protected override void OnStarted() => CancelReminders();

    protected override void OnAppPause(bool paused)
    {
        if (paused)
            ScheduleReminders();
        else
            CancelReminders();
    }

    protected override void OnAppQuit() => ScheduleReminders();

    private void CancelReminders()
    {
        isAway = false;
        Notifications.CancelAll();
    }

    private void ScheduleReminders()
    {
        // Schedule only once when a paused app is then closed.
        if (isAway)
            return;
        isAway = true;
        // The stored counter grows without limit and the remainder picks the text: with 3 texts, 4
        // gives index 1. Should the counter wrap to negative values, Math.Abs keeps the index in
        // range, as -5 gives 2.
        var index = Preferences.GetInt("pushIndex");
        Preferences.SetInt("pushIndex", index + 1);
        if (notificiations.Count > 0)
            Queue(notificiations[Math.Abs(index % notificiations.Count)], hours: 23, ReminderId);
        // Holds the second reminder back while onboarding is still running.
        if (!FTUEManager.isOnboarding)
            Queue(resourcesFullNotifications, hours: 4, ResourcesFullId);
    }

    private void Queue(NotificationText message, int hours, string id) =>
        QueueNotification(TimeSpan.FromHours(hours), message.title, message.text, id);

    public sealed class NotificationText
    {
        public string title = "";
        public string text = "";
    }
}

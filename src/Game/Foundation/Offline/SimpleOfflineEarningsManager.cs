/// <summary>Drives a <see cref="SimpleOfflineEarnings"/>, named after its object, from the app's pause, focus and quit events.</summary>
public sealed class SimpleOfflineEarningsManager : Component
{
    public Action<double> onOfflineEarnings = static _ => { };
    public float minOfflineTime = 0.01f;
    public float maxOfflineTime = 12;

    private SimpleOfflineEarnings offlineEarnings = null!;
    private bool completedFirstLaunch;

    public static SimpleOfflineEarningsManager? instance => SceneSingleton<SimpleOfflineEarningsManager>.Current;

    protected override void OnCreated()
    {
        SceneSingleton<SimpleOfflineEarningsManager>.Current = this;
        offlineEarnings = new SimpleOfflineEarnings(Object.Name, minOfflineTime, maxOfflineTime) { onOfflineEarnings = onOfflineEarnings };
    }

    protected override void OnStarted() => this.After(1, () => completedFirstLaunch = true);

    protected override void OnAppPause(bool paused) => Note(isLeaving: paused);

    protected override void OnAppQuit() => Note(isLeaving: true);

    protected override void OnAppFocus(bool focused)
    {
        // Ignore the focus event that is raised at launch.
        if (completedFirstLaunch)
            Note(isLeaving: !focused);
    }

    private void Note(bool isLeaving)
    {
        if (isLeaving)
            offlineEarnings.SaveOfflineTime();
        else
            offlineEarnings.CheckOfflineTime();
    }
}

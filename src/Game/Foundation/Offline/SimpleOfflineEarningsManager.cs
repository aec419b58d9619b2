/// <summary>Drives a <see cref="SimpleOfflineEarnings"/>, named after its object, from the app's pause, focus and quit events.</summary>
public sealed class SimpleOfflineEarningsManager : Component
{
    /// <summary>
    /// Copied into the tracker when OnCreated runs, like the two limits below, so a handler
    /// assigned later is not called.
    /// </summary>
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

    /// <summary>
    /// One return to the app can raise both a resume and a focus event. The first check rewrites
    /// the timestamp, so a second one moments later measures almost nothing, which stays below the
    /// default minimum of 0.01 hours (36 seconds) and is not reported.
    /// </summary>
    protected override void OnAppPause(bool paused) => SaveOrCheckOfflineTime(isLeaving: paused);

    protected override void OnAppQuit() => SaveOrCheckOfflineTime(isLeaving: true);

    /// <summary>
    /// Losing focus saves the time, and regaining it checks the absence.
    /// </summary>
    protected override void OnAppFocus(bool focused)
    {
        // Ignore the focus event that is raised at launch.
        if (completedFirstLaunch)
            SaveOrCheckOfflineTime(isLeaving: !focused);
    }

    private void SaveOrCheckOfflineTime(bool isLeaving)
    {
        if (isLeaving)
            offlineEarnings.SaveOfflineTime();
        else
            offlineEarnings.CheckOfflineTime();
    }
}

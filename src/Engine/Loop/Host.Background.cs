namespace Driftrow.Engine;

/// <summary>
/// Background and quit handling. The app is in the background while its window is minimised or the computer sleeps; a sleep is detected
/// only afterwards, as a jump of the wall clock.
/// </summary>
public sealed partial class Host
{
    private const double SleepThresholdSeconds = 30;

    private DateTimeOffset lastNow;
    private bool isQuitRequested;

    /// <summary>Raised before the components' <see cref="Component.OnAppQuit"/>.</summary>
    public event Action? Quitting;

    public bool IsInBackground { get; private set; }

    /// <summary>Ends the app after this frame.</summary>
    public void RequestQuit() => isQuitRequested = true;

    /// <summary>Quits immediately: raises the quit callbacks, destroys all objects, then lets the services save and close.</summary>
    public void Quit()
    {
        if (HasQuit)
            return;
        using var context = MainThread.Enter();
        HasQuit = true;
        Guard.Raise(Quitting);
        FinishWorkBeforeQuit();
        foreach (var component in Scenes.FindAll<Component>(includeInactive: true))
        {
            if (component.State.IsCreated)
                Guard.Run(component.OnAppQuit, component);
        }

        Scenes.DestroyAll();
        NotifyServices(static service => service.OnQuit());
        NotifyServices(static service => service.OnClosed());
    }

    /// <summary>
    /// Returns the real seconds since the last tick, and enters or leaves the background. Time in the background counts as 0.
    /// </summary>
    private double TakeElapsed()
    {
        var seconds = Platform.Time.Seconds;
        var now = Platform.Time.Now;
        var elapsed = seconds - lastSeconds;
        var wallClockElapsed = (now - lastNow).TotalSeconds;
        var before = lastNow;
        lastSeconds = seconds;
        lastNow = now;

        var isMinimised = Platform.Window.IsMinimised;
        var slept = !IsInBackground && wallClockElapsed >= SleepThresholdSeconds;
        if (isMinimised == IsInBackground && !slept)
            return elapsed;
        if (!IsInBackground)
        {
            // A sleep is detected only after it ends, but the pause must be dated to its beginning.
            Clock.OverrideNow(before);
            SetBackground(true);
            Clock.OverrideNow(null);
        }

        if (!isMinimised)
            SetBackground(false);
        return 0;
    }

    private void SetBackground(bool background)
    {
        IsInBackground = background;
        if (!background)
            NotifyComponents(c => c.OnAppPause(false));
        NotifyComponents(c => c.OnAppFocus(!background));
        if (background)
            NotifyComponents(c => c.OnAppPause(true));
        NotifyServices(service => service.OnPause(background));
    }

    private void NotifyComponents(Action<Component> callback)
    {
        foreach (var component in Scenes.FindAll<Component>())
            Guard.Run(() => callback(component), component);
    }
}

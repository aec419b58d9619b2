namespace Driftrow.Engine;

/// <summary>
/// Going to the background and coming back, and the end of the app. A minimised window is in the background; so was a
/// computer that slept, which shows only afterwards, as a leap of the clocks.
/// </summary>
public sealed partial class Host
{
    private const double SleepSeconds = 30;

    private DateTimeOffset lastNow;
    private bool quitAsked;

    /// <summary>Raised before the quit steps.</summary>
    public event Action? Quitting;

    public bool IsInBackground { get; private set; }

    /// <summary>Ends the app after this frame.</summary>
    public void AskToQuit() => quitAsked = true;

    /// <summary>Ends the app now: quit steps, then the last steps of all objects, then the services store what they hold.</summary>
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
        Run(static service => service.OnQuit());
        Run(static service => service.OnClosed());
    }

    /// <summary>Real time since the last picture. Time in the background does not count for the clocks of the game.</summary>
    private double TakeElapsed()
    {
        var seconds = Platform.Time.Seconds;
        var now = Platform.Time.Now;
        var elapsed = seconds - lastSeconds;
        var onTheWall = (now - lastNow).TotalSeconds;
        var before = lastNow;
        lastSeconds = seconds;
        lastNow = now;

        var isMinimised = Platform.Window.IsMinimised;
        var slept = !IsInBackground && onTheWall >= SleepSeconds;
        if (isMinimised == IsInBackground && !slept)
            return elapsed;
        if (!IsInBackground)
        {
            // A sleep shows only when it is over, but the time away began before it.
            Clock.HoldNow(before);
            SetBackground(true);
            Clock.HoldNow(null);
        }

        if (!isMinimised)
            SetBackground(false);
        return 0;
    }

    private void SetBackground(bool background)
    {
        IsInBackground = background;
        if (!background)
            Tell(c => c.OnAppPause(false));
        Tell(c => c.OnAppFocus(!background));
        if (background)
            Tell(c => c.OnAppPause(true));
        Run(service => service.OnPause(background));
    }

    private void Tell(Action<Component> step)
    {
        foreach (var component in Scenes.FindAll<Component>())
            Guard.Run(() => step(component), component);
    }
}

using System.Collections.Concurrent;
using System.Threading;
using System.Threading.Tasks;
using Driftrow.Engine.Input;

namespace Driftrow.Engine;

/// <summary>
/// One run of an app: its scenes, clocks, services and frame loop. Tests and tools use the same host with another platform. A new host is a
/// fresh app in the same process.
/// </summary>
public sealed class Host
{
    /// <summary>The log prefix for exceptions of tasks that were never awaited.</summary>
    public const string UnobservedTask = "An unawaited task";

    private const double SleepThresholdSeconds = 30;

    /// <summary>The maximum number of steps per rendered frame, run to keep the game's speed at a low frame rate.</summary>
    private const int MaxStepsPerTick = 4;

    private static readonly TimeSpan quitPollInterval = TimeSpan.FromMilliseconds(10);
    private static Host? current;

    private readonly ConcurrentDictionary<Type, object> services = new();
    private readonly Lock serviceLock = new();
    private readonly List<(Task Work, TimeSpan Timeout)> workBeforeQuit = [];
    private IHostService[] orderedServices = [];
    private DateTimeOffset lastNow;
    private double lastSeconds;
    private double pendingSeconds;
    private double secondsSinceFrame;
    private bool isQuitRequested;
    private bool hasFocus = true;

    static Host() => TaskScheduler.UnobservedTaskException += LogUnobserved;

    public Host(HostPlatform? platform = null)
    {
        Platform = platform ?? new HostPlatform();
        Clock = new FrameClock(Platform.Time);
        MainThread = new MainThread();
        SynchronizationContext.SetSynchronizationContext(MainThread);
        Log = new LogDispatcher(MainThread, Platform);
        Delays = new Delays(Clock);
        Steps = new StepLists(Clock);
        Routines = new RoutineRunner(Clock);
        // Published only now, since threads left over from an earlier host may read Current at any moment.
        current = this;
        Scenes = new SceneRegistry(this);
        Input = Get<InputState>();
        lastSeconds = Platform.Time.Seconds;
        lastNow = Platform.Time.Now;
    }

    /// <summary>Raised before the components' <see cref="Component.OnAppQuit"/>.</summary>
    public event Action? Quitting;

    /// <inheritdoc cref="App.FocusRegained"/>
    public event Action? FocusRegained;

    /// <summary>The running host. A headless one is created if there is none.</summary>
    public static Host Current => current ?? new Host();

    public HostPlatform Platform { get; }

    public FrameClock Clock { get; }

    public SceneRegistry Scenes { get; }

    public LogDispatcher Log { get; }

    /// <summary>
    /// Whether the window is minimised or the computer sleeps. A sleep is detected only afterwards, as a jump of the wall clock.
    /// </summary>
    public bool IsInBackground { get; private set; }

    /// <summary>Set when the app quits; the program may exit once the current call returns.</summary>
    public bool HasQuit { get; private set; }

    internal InputState Input { get; }

    internal MainThread MainThread { get; }

    internal Delays Delays { get; }

    internal BackgroundWork BackgroundWork { get; } = new();

    internal StepLists Steps { get; }

    internal RoutineRunner Routines { get; }

    internal BuildScope BuildScope { get; } = new();

    internal Random Random { get; set; } = new();

    private double StepLength => 1.0 / Clock.TargetRate;

    /// <summary>Returns the host's service of a type, creating it on first use. Thread-safe.</summary>
    public T Get<T>()
        where T : class, new()
    {
        if (services.TryGetValue(typeof(T), out var known))
            return (T)known;
        lock (serviceLock)
        {
            if (services.TryGetValue(typeof(T), out known))
                return (T)known;
            var service = new T();
            Use(service);
            return service;
        }
    }

    /// <summary>Registers a service instance, for services that need constructor arguments.</summary>
    public void Use<T>(T service)
        where T : class
    {
        lock (serviceLock)
        {
            services[typeof(T)] = service;
            if (service is IHostService hostService)
                orderedServices = [.. orderedServices, hostService];
        }
    }

    /// <summary>
    /// Runs the simulation steps that are due, then draws a frame interpolated between the last two. Without the focus it draws each step
    /// only once, to leave the machine to the window in use.
    /// </summary>
    /// <returns>Whether a frame was drawn.</returns>
    public bool Tick()
    {
        if (HasQuit)
            return false;
        using var context = MainThread.Enter();
        var elapsed = TakeElapsed();
        Input.Poll(Platform.Input);
        if (Platform.Window.WantsToClose || isQuitRequested)
            Quit();
        if (IsInBackground || HasQuit)
            return false;
        UpdateFocus();
        pendingSeconds += elapsed;
        secondsSinceFrame += elapsed;
        // The tolerance keeps a display with the same rate as the simulation from skipping steps.
        var due = (int)((pendingSeconds / StepLength) + 0.001);
        if (due == 0 && !hasFocus)
            return false;
        FrameRate.Report((float)secondsSinceFrame);
        secondsSinceFrame = 0;
        for (var left = Math.Min(due, MaxStepsPerTick); left > 0 && !HasQuit; left--)
        {
            // After a stall the last step covers all remaining time.
            var length = left == 1 && due > MaxStepsPerTick ? pendingSeconds : StepLength;
            pendingSeconds -= length;
            Step(length);
        }

        if (HasQuit)
            return false;
        Platform.Graphics.Draw((float)Math.Clamp(pendingSeconds / StepLength, 0, 1));
        return true;
    }

    /// <summary>Runs one simulation step without drawing. Tests call it after advancing the time source themselves.</summary>
    public void Step(double seconds)
    {
        Clock.Advance(seconds);
        NotifyServices(static service => service.OnInput());
        Steps.RunStarted();
        while (Clock.TryBeginPhysicsStep())
        {
            Steps.RunPhysics();
            NotifyServices(static service => service.OnPhysics());
        }

        Steps.RunFrame();
        Delays.CompleteDue();
        MainThread.Pump();
        Routines.Advance(atFrameEnd: false);
        Steps.RunLate();
        NotifyServices(static service => service.OnLate());
        Platform.Graphics.Capture();
        Routines.Advance(atFrameEnd: true);
        Scenes.RemoveDestroyed();
        Scenes.Advance();
        NotifyServices(static service => service.OnFrameEnd());
        if (isQuitRequested)
            Quit();
    }

    /// <summary>Ends the app after this frame.</summary>
    public void RequestQuit() => isQuitRequested = true;

    /// <inheritdoc cref="App.DelayQuit"/>
    public void DelayQuit(Task work, TimeSpan timeout) => workBeforeQuit.Add((work, timeout));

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

    private void UpdateFocus()
    {
        var wasUnfocused = !hasFocus;
        hasFocus = Platform.Window.HasFocus;
        if (wasUnfocused && hasFocus)
            Guard.Raise(FocusRegained);
    }

    private void NotifyServices(Action<IHostService> phase)
    {
        // By index, so that a service created during this phase takes part in it too.
        for (var i = 0; i < orderedServices.Length; i++)
        {
            var service = orderedServices[i];
            try
            {
                phase(service);
            }
            catch (Exception error)
            {
                EngineLog.Exception(error, service);
            }
        }
    }

    private void FinishWorkBeforeQuit()
    {
        foreach (var (work, timeout) in workBeforeQuit.ToArray())
        {
            for (var polls = timeout / quitPollInterval; polls > 0 && !work.IsCompleted; polls--)
            {
                // A manually stepped host waits for the work itself, so that the outcome does not depend on the machine's speed.
                if (Platform.Time is ManualTime)
                    BackgroundWork.WaitUntilIdle(TimeSpan.FromMinutes(1));
                else
                    Task.WaitAny([work], quitPollInterval);
                MainThread.Pump();
            }

            if (work.Exception?.InnerException is { } error)
                EngineLog.Exception(error, "Work before quitting");
        }
    }

    private static void LogUnobserved(object? sender, UnobservedTaskExceptionEventArgs failure)
    {
        failure.SetObserved();
        foreach (var error in failure.Exception.InnerExceptions)
            EngineLog.Exception(error, UnobservedTask);
    }
}

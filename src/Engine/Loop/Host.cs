using System.Collections.Concurrent;
using System.Threading;
using System.Threading.Tasks;
using Driftrow.Engine.Input;

namespace Driftrow.Engine;

/// <summary>
/// One run of an app: its scenes, clocks and services, and the loop that moves them. Tests and tools use the same
/// host with another platform. A new host is a fresh app in the same process.
/// </summary>
public sealed partial class Host
{
    /// <summary>What the log line begins with when a task failed and nobody awaited it.</summary>
    public const string UnobservedTask = "An unawaited task";

    private static Host? current;

    private readonly ConcurrentDictionary<Type, object> services = new();
    private readonly Lock makingService = new();
    private IHostService[] inOrder = [];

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
        // Threads left over from an earlier host may ask for the current one at any moment.
        current = this;
        Scenes = new SceneRegistry(this);
        Input = Get<InputState>();
        lastSeconds = Platform.Time.Seconds;
        lastNow = Platform.Time.Now;
    }

    /// <summary>The running app. Code that runs without one gets a headless host.</summary>
    public static Host Current => current ?? new Host();

    public HostPlatform Platform { get; }

    public FrameClock Clock { get; }

    public SceneRegistry Scenes { get; }

    public LogDispatcher Log { get; }

    internal InputState Input { get; }

    internal MainThread MainThread { get; }

    internal Delays Delays { get; }

    internal BackgroundWork BackgroundWork { get; } = new();

    internal StepLists Steps { get; }

    internal RoutineRunner Routines { get; }

    internal Construction Construction { get; } = new();

    internal Random Random { get; set; } = new();

    /// <summary>The host's one service of a type, made when it is first asked for, by whatever thread.</summary>
    public T Get<T>()
        where T : class, new()
    {
        if (services.TryGetValue(typeof(T), out var known))
            return (T)known;
        lock (makingService)
        {
            if (services.TryGetValue(typeof(T), out known))
                return (T)known;
            var service = new T();
            Use(service);
            return service;
        }
    }

    /// <summary>Puts a service in place, for those that need settings to be made.</summary>
    public void Use<T>(T service)
        where T : class
    {
        lock (makingService)
        {
            services[typeof(T)] = service;
            if (service is IHostService stepping)
                inOrder = [.. inOrder, stepping];
        }
    }

    private static void LogUnobserved(object? sender, UnobservedTaskExceptionEventArgs failure)
    {
        failure.SetObserved();
        foreach (var error in failure.Exception.InnerExceptions)
            EngineLog.Exception(error, UnobservedTask);
    }
}

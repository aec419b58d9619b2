using System.Collections.Concurrent;
using System.Threading;
using System.Threading.Tasks;
using Driftrow.Engine.Input;

namespace Driftrow.Engine;

/// <summary>
/// One run of an app: its scenes, clocks, services and frame loop. Tests and tools use the same host with another platform. A new host is a
/// fresh app in the same process.
/// </summary>
public sealed partial class Host
{
    /// <summary>The log prefix for exceptions of tasks that were never awaited.</summary>
    public const string UnobservedTask = "An unawaited task";

    private static Host? current;

    private readonly ConcurrentDictionary<Type, object> services = new();
    private readonly Lock serviceLock = new();
    private IHostService[] orderedServices = [];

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

    /// <summary>The running host. A headless one is created if there is none.</summary>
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

    internal BuildScope BuildScope { get; } = new();

    internal Random Random { get; set; } = new();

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

    private static void LogUnobserved(object? sender, UnobservedTaskExceptionEventArgs failure)
    {
        failure.SetObserved();
        foreach (var error in failure.Exception.InnerExceptions)
            EngineLog.Exception(error, UnobservedTask);
    }
}

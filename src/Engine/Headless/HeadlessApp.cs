namespace Driftrow.Engine.Headless;

/// <summary>
/// The real host without window, rendering or system clock, stepped manually by tests, benchmarks and tools. <see cref="Restart"/> returns
/// a new run of the same app.
/// </summary>
public sealed partial class HeadlessApp : IDisposable
{
    /// <summary>Generous even for a busy machine: only hung work takes longer.</summary>
    private static readonly TimeSpan BackgroundWorkTimeout = TimeSpan.FromMinutes(10);

    private readonly HostPlatform platform;
    private readonly int seed;

    /// <param name="platform">
    /// The platform to use, such as one with an earlier run's preferences. Its time, window and input are replaced.
    /// </param>
    /// <param name="seed">The random seed; each restart adds 1.</param>
    public HeadlessApp(ManualTime? time = null, HostPlatform? platform = null, int seed = 1)
    {
        this.seed = seed;
        this.platform = platform ?? new HostPlatform();
        Time = time ?? new ManualTime();
        Window = new NullWindow();
        Host = new Host(this.platform with { Time = Time, Window = Window, Input = input });
        Chance.Seed(seed);
        // Otherwise thread timing decides in which order and frame results arrive, and a seeded run does not repeat.
        Host.BackgroundWork.IsSequential = true;
    }

    public Host Host { get; }

    public ManualTime Time { get; }

    public NullWindow Window { get; }

    /// <summary>Runs simulation frames, advancing the time for each.</summary>
    public void Step(int frames = 1)
    {
        // Test code between two steps is main-thread code too. Under the test runner's own context, the test would never end while an async
        // void method is still waiting.
        System.Threading.SynchronizationContext.SetSynchronizationContext(Host.MainThread);
        for (var i = 0; i < frames; i++)
        {
            // Background work must finish before time advances, and before the caller inspects the result.
            WaitForBackgroundWork();
            Time.Advance(1.0 / Host.Clock.TargetRate);
            Host.Tick();
            WaitForBackgroundWork();
        }
    }

    public void Run(double seconds) => Step((int)Math.Round(seconds * Host.Clock.TargetRate));

    /// <summary>Steps until the condition is true or the timeout in seconds has passed. Returns whether it is true.</summary>
    public bool RunUntil(Func<bool> condition, double atMost = 60)
    {
        for (var left = atMost * Host.Clock.TargetRate; left > 0 && !condition(); left--)
            Step();
        return condition();
    }

    /// <summary>Quits and returns a new app with the same stored data. The caller loads the first scene, as the program would.</summary>
    public HeadlessApp Restart(TimeSpan away = default)
    {
        Host.Quit();
        Time.Advance(away.TotalSeconds);
        return new HeadlessApp(Time, platform, seed + 1);
    }

    public void Dispose() => Host.Quit();

    /// <summary>Blocks until no background work is running. <see cref="Step"/> calls this before and after each frame.</summary>
    public void WaitForBackgroundWork()
    {
        if (!Host.BackgroundWork.WaitUntilIdle(BackgroundWorkTimeout))
            throw new TimeoutException("Work in the background hangs.");
    }
}

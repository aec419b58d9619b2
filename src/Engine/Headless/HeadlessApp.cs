namespace Driftrow.Engine.Headless;

/// <summary>
/// The real host without window, picture and machine clock, stepped by hand: for tests, benchmarks and tools.
/// <see cref="Restart"/> answers the same app started again.
/// </summary>
public sealed partial class HeadlessApp : IDisposable
{
    /// <summary>Far beyond what a busy machine needs: only work that hangs takes longer.</summary>
    private static readonly TimeSpan LongestWork = TimeSpan.FromMinutes(10);

    private readonly HostPlatform platform;
    private readonly int seed;

    /// <param name="platform">The platform besides time and window, such as the store of an earlier run.</param>
    /// <param name="seed">Of the random numbers; each restart takes the next.</param>
    public HeadlessApp(ManualTime? time = null, HostPlatform? platform = null, int seed = 1)
    {
        this.seed = seed;
        this.platform = platform ?? new HostPlatform();
        Time = time ?? new ManualTime();
        Window = new NullWindow();
        Host = new Host(this.platform with { Time = Time, Window = Window, Input = input });
        Chance.Seed(seed);
    }

    public Host Host { get; }

    public ManualTime Time { get; }

    public NullWindow Window { get; }

    /// <summary>Runs whole frames of the rules, pushing the time for each.</summary>
    public void Step(int frames = 1)
    {
        // What a test calls between two steps is main-thread code too. Under the runner's own context, the test would
        // never end while an async void method is still waiting.
        System.Threading.SynchronizationContext.SetSynchronizationContext(Host.MainThread);
        for (var i = 0; i < frames; i++)
        {
            // Pushed time must not outrun work on other threads, nor whoever looks at the outcome.
            WaitForBackgroundWork();
            Time.Advance(1.0 / Host.Clock.TargetRate);
            Host.Tick();
            WaitForBackgroundWork();
        }
    }

    public void Run(double seconds) => Step((int)Math.Round(seconds * Host.Clock.TargetRate));

    /// <summary>Steps until a condition holds, at the most for some seconds, and tells whether it came to hold.</summary>
    public bool RunUntil(Func<bool> condition, double atMost = 60)
    {
        for (var left = atMost * Host.Clock.TargetRate; left > 0 && !condition(); left--)
            Step();
        return condition();
    }

    /// <summary>Quits, and starts anew with what was stored. The caller loads the first scene, as the program would.</summary>
    public HeadlessApp Restart(TimeSpan away = default)
    {
        Host.Quit();
        Time.Advance(away.TotalSeconds);
        return new HeadlessApp(Time, platform, seed + 1);
    }

    public void Dispose() => Host.Quit();

    /// <summary>Returns when no work is running on other threads. Each step does this before and after.</summary>
    public void WaitForBackgroundWork()
    {
        if (!Host.BackgroundWork.WaitUntilIdle(LongestWork))
            throw new TimeoutException("Work in the background hangs.");
    }
}

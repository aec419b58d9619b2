using System.Threading;
using System.Threading.Tasks;

namespace Driftrow.Engine;

/// <summary>Static access to the clocks of the running app.</summary>
public static class Clock
{
    private static FrameClock Source => Host.Current.Clock;

    /// <inheritdoc cref="FrameClock.Time"/>
    public static double Time => Source.Time;

    /// <inheritdoc cref="FrameClock.Delta"/>
    public static float Delta => Source.Delta;

    /// <inheritdoc cref="FrameClock.Scale"/>
    public static float Scale
    {
        get => Source.Scale;
        set => Source.Scale = value;
    }

    /// <inheritdoc cref="FrameClock.UnscaledDelta"/>
    public static float UnscaledDelta => Source.UnscaledDelta;

    /// <inheritdoc cref="FrameClock.FixedDelta"/>
    public static float FixedDelta => Source.FixedDelta;

    /// <inheritdoc cref="FrameClock.Frame"/>
    public static long Frame => Source.Frame;

    /// <inheritdoc cref="FrameClock.Realtime"/>
    public static double Realtime => Source.Realtime;

    /// <inheritdoc cref="FrameClock.TargetRate"/>
    public static int TargetRate
    {
        get => Source.TargetRate;
        set => Source.TargetRate = value;
    }

    /// <summary>The player's local date and time.</summary>
    public static DateTime Now => Source.Now.LocalDateTime;

    public static DateTime UtcNow => Source.Now.UtcDateTime;

    public static DateTimeOffset NowWithOffset => Source.Now;

    /// <summary>Seconds of the time source, which also advances within a frame; for measuring durations.</summary>
    public static double PreciseSeconds => Host.Current.Platform.Time.Seconds;

    /// <summary>Returns a task that completes after a real-time delay, as counted by the frame loop.</summary>
    public static Task Delay(TimeSpan length, CancellationToken cancel = default) => Host.Current.Delays.Begin(length, cancel);

    public static Task Delay(int milliseconds, CancellationToken cancel = default) =>
        Delay(TimeSpan.FromMilliseconds(milliseconds), cancel);
}

using System.Threading.Tasks;

namespace Driftrow.Engine;

/// <summary>A condition that a routine can yield. A routine may also yield null (one frame) or another routine.</summary>
public abstract class Wait
{
    /// <summary>Absorbs the rounding of summed frame times, so that a wait does not end a frame late.</summary>
    private const double Tolerance = 1e-4;

    /// <summary>Waits until the end of this frame, after the scene was captured for rendering.</summary>
    public static Wait EndOfFrame { get; } = new FrameEnd();

    /// <summary>Waits for seconds of game time, which does not pass while the game is paused.</summary>
    public static Wait Seconds(float seconds) => new GameTime(seconds);

    /// <summary>Waits for seconds of real time.</summary>
    public static Wait RealSeconds(float seconds) => new RealTime(seconds);

    public static Wait Until(Func<bool> condition) => new Condition(condition);

    public static Wait Until(Task task) => new Condition(() => task.IsCompleted);

    /// <summary>Called when the wait begins; returns a predicate that is true once it is over.</summary>
    internal abstract Func<FrameClock, bool> Begin(FrameClock clock);

    private sealed class FrameEnd : Wait
    {
        internal override Func<FrameClock, bool> Begin(FrameClock clock) => static _ => true;
    }

    private sealed class GameTime(float seconds) : Wait
    {
        internal override Func<FrameClock, bool> Begin(FrameClock clock)
        {
            var end = clock.Time + seconds - Tolerance;
            return c => c.Time >= end;
        }
    }

    private sealed class RealTime(float seconds) : Wait
    {
        internal override Func<FrameClock, bool> Begin(FrameClock clock)
        {
            var end = clock.Realtime + seconds - Tolerance;
            return c => c.Realtime >= end;
        }
    }

    private sealed class Condition(Func<bool> condition) : Wait
    {
        internal override Func<FrameClock, bool> Begin(FrameClock clock) => _ => condition();
    }
}

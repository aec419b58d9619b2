using System.Threading.Tasks;

namespace Driftrow.Engine;

/// <summary>What a routine may yield besides null (a frame) and other routines.</summary>
public abstract class Wait
{
    /// <summary>Frames add up to a time with a little rounding, which must not cost a whole frame.</summary>
    private const double Rounding = 1e-4;

    /// <summary>Until after the picture of this frame.</summary>
    public static Wait EndOfFrame { get; } = new FrameEnd();

    /// <summary>Seconds of the game clock, which a stopped game holds up.</summary>
    public static Wait Seconds(float seconds) => new GameTime(seconds);

    /// <summary>Seconds on the wall.</summary>
    public static Wait RealSeconds(float seconds) => new RealTime(seconds);

    public static Wait Until(Func<bool> condition) => new Condition(condition);

    public static Wait Until(Task task) => new Condition(() => task.IsCompleted);

    /// <summary>Called when the wait begins; returns the test for its end.</summary>
    internal abstract Func<FrameClock, bool> Begin(FrameClock clock);

    private sealed class FrameEnd : Wait
    {
        internal override Func<FrameClock, bool> Begin(FrameClock clock) => static _ => true;
    }

    private sealed class GameTime(float seconds) : Wait
    {
        internal override Func<FrameClock, bool> Begin(FrameClock clock)
        {
            var end = clock.Time + seconds - Rounding;
            return c => c.Time >= end;
        }
    }

    private sealed class RealTime(float seconds) : Wait
    {
        internal override Func<FrameClock, bool> Begin(FrameClock clock)
        {
            var end = clock.Realtime + seconds - Rounding;
            return c => c.Realtime >= end;
        }
    }

    private sealed class Condition(Func<bool> condition) : Wait
    {
        internal override Func<FrameClock, bool> Begin(FrameClock clock) => _ => condition();
    }
}

using System.Collections;

namespace Driftrow.Engine;

/// <summary>Steps that run over several frames: an iterator that yields what it waits for.</summary>
public sealed class Routine
{
    private readonly Stack<IEnumerator> steps = new();
    private Func<FrameClock, bool>? wait;
    private bool isAdvancing;

    internal Routine(Component owner, IEnumerator first)
    {
        Owner = owner;
        steps.Push(first);
    }

    public bool IsDone { get; private set; }

    internal Component Owner { get; }

    internal bool WaitsForFrameEnd { get; private set; }

    public void Stop()
    {
        IsDone = true;
        // A routine that stops itself is disposed of when its current step returns.
        if (!isAdvancing) Dispose();
    }

    /// <summary>Runs on to the next wait, if the present one is over.</summary>
    internal void Advance(FrameClock clock)
    {
        if (IsDone || isAdvancing || (wait != null && !IsOver(clock))) return;
        isAdvancing = true;
        wait = null;
        WaitsForFrameEnd = false;
        try
        {
            while (!IsDone && wait == null) RunOne(clock);
        }
        catch (Exception error)
        {
            EngineLog.Exception(error, Owner);
            IsDone = true;
        }

        isAdvancing = false;
        if (IsDone) Dispose();
    }

    private bool IsOver(FrameClock clock)
    {
        try
        {
            return wait!(clock);
        }
        catch (Exception error)
        {
            EngineLog.Exception(error, Owner);
            Stop();
            return false;
        }
    }

    private void RunOne(FrameClock clock)
    {
        var current = steps.Peek();
        if (!current.MoveNext())
        {
            (steps.Pop() as IDisposable)?.Dispose();
            IsDone = steps.Count == 0;
            return;
        }

        switch (current.Current)
        {
            case IEnumerator inner:
                steps.Push(inner);
                break;
            case Routine other:
                wait = _ => other.IsDone;
                break;
            case Wait asked:
                wait = asked.Begin(clock);
                WaitsForFrameEnd = ReferenceEquals(asked, Wait.EndOfFrame);
                break;
            default:
                // A routine begun early in a frame would otherwise go on in the same one.
                var frame = clock.Frame;
                wait = c => c.Frame > frame;
                break;
        }
    }

    private void Dispose()
    {
        while (steps.TryPop(out var step)) (step as IDisposable)?.Dispose();
    }
}

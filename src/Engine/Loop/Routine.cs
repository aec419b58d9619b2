using System.Collections;

namespace Driftrow.Engine;

/// <summary>A coroutine: an iterator that runs over several frames and yields what it waits for.</summary>
public sealed class Routine
{
    private readonly Stack<IEnumerator> steps = new();
    private Func<FrameClock, bool>? wait;
    private Action? ended;
    private long resumeFrame;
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
        if (IsDone)
            return;
        IsDone = true;
        // A routine that stops itself is cleaned up when its current step returns.
        if (!isAdvancing)
            CleanUp();
    }

    /// <summary>Runs the routine to its next yield, if its current wait is over.</summary>
    internal void Advance(FrameClock clock)
    {
        if (!Owner.IsAlive())
            Stop();
        if (IsDone || isAdvancing || clock.Frame < resumeFrame || (wait != null && !IsWaitOver(clock)))
            return;
        isAdvancing = true;
        wait = null;
        WaitsForFrameEnd = false;
        try
        {
            while (!IsDone && wait == null)
                RunToNextYield(clock);
        }
        catch (Exception error)
        {
            EngineLog.Exception(error, Owner);
            IsDone = true;
        }

        isAdvancing = false;
        if (IsDone)
            CleanUp();
    }

    private bool IsWaitOver(FrameClock clock)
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

    private void RunToNextYield(FrameClock clock)
    {
        var current = steps.Peek();
        if (!current.MoveNext())
        {
            (steps.Pop() as IDisposable)?.Dispose();
            IsDone = steps.Count == 0;
            return;
        }

        // A wait lasts at least one frame; otherwise one begun early in a frame could end in that same frame.
        resumeFrame = clock.Frame + 1;
        switch (current.Current)
        {
            case IEnumerator inner:
                steps.Push(inner);
                break;
            case Routine other:
                WaitFor(other, clock);
                break;
            case Wait yielded:
                wait = yielded.Begin(clock);
                WaitsForFrameEnd = ReferenceEquals(yielded, Wait.EndOfFrame);
                if (WaitsForFrameEnd)
                    resumeFrame = 0;
                break;
            default:
                wait = static _ => true;
                break;
        }
    }

    /// <summary>Waits for another routine and resumes immediately when that ends.</summary>
    private void WaitFor(Routine other, FrameClock clock)
    {
        resumeFrame = 0;
        if (other.IsDone)
            return;
        wait = _ => other.IsDone;
        other.ended += () => Advance(clock);
    }

    private void CleanUp()
    {
        while (steps.TryPop(out var step))
            (step as IDisposable)?.Dispose();
        ended?.Invoke();
        ended = null;
    }
}

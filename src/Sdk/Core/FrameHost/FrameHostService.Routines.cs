/*
 * Runs routines and delayed calls on the host component and tracks them so that they can be
 * stopped. Start wraps a routine in Run and files the handle under the caller's own enumerator;
 * Run removes that entry when the routine ends, then calls onFinished. InvokeAfter builds on this
 * with a WaitFor routine that calls the callback on completion, and delayedCalls leads from a
 * callback back to its latest wait.
 */
using System.Collections;
using Driftrow.Engine;

namespace Norvella;

public sealed partial class FrameHostService
{
    private readonly Dictionary<IEnumerator, Routine> routines = [];
    private readonly Dictionary<Action, IEnumerator> delayedCalls = [];

    public Routine? StartRoutine(IEnumerator routine) => Start(routine, null);

    public Routine? StartRoutine(IEnumerator routine, Action<IEnumerator> onFinished) => Start(routine, onFinished);

    public void StopRoutine(IEnumerator routine)
    {
        if (routines.Remove(routine, out var running))
            running.Stop();
    }

    public void InvokeAfterRealtime(float seconds, Action? callback) => InvokeAfter(seconds, callback, () => Clock.Realtime);

    public void InvokeAfter(float seconds, Action? callback) => InvokeAfter(seconds, callback, () => Clock.Time);

    public void CancelInvokeAfter(Action callback)
    {
        if (delayedCalls.Remove(callback, out var waiting))
            StopRoutine(waiting);
        else
            Log.Warning("Could not find delegate. Impossible to cancel invokation.");
    }

    /// <summary>Waits for the given time, and for at least one frame so that a callback never runs synchronously.</summary>
    private static IEnumerator WaitFor(float seconds, Func<double> clock)
    {
        // The clock is read when the routine is first advanced, not when WaitFor is called. With
        // the clock at 10 and a delay of 2, it yields until the clock reads 12 or more; with a
        // delay of 0 it yields once.
        var end = clock() + seconds;
        do yield return null;
        while (clock() < end);
    }

    private void InvokeAfter(float seconds, Action? callback, Func<double> clock)
    {
        if (callback == null)
            return;
        var waiting = WaitFor(seconds, clock);
        // The same callback may be scheduled several times; only the latest call can be cancelled.
        delayedCalls[callback] = waiting;
        Start(
            waiting,
            _ =>
            {
                if (delayedCalls.GetValueOrDefault(callback) == waiting)
                    delayedCalls.Remove(callback);
                callback();
            }
        );
    }

    private Routine? Start(IEnumerator routine, Action<IEnumerator>? onFinished)
    {
        if (!behaviour.IsAlive())
            return null;
        var running = behaviour.StartRoutine(Run(routine, onFinished));
        // A routine that ends within StartRoutine has already passed the cleanup in Run, so
        // storing it now would leave a stale entry.
        if (!running.IsDone)
            routines[routine] = running;
        return running;
    }

    private IEnumerator Run(IEnumerator routine, Action<IEnumerator>? onFinished)
    {
        yield return routine;
        routines.Remove(routine);
        onFinished?.Invoke(routine);
    }
}

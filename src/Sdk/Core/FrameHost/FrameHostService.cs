/*
 * Connects one lasting scene object to services that need frames, application events, routines or
 * delayed calls. Initialize creates the object with a FrameHostComponent, which calls back into
 * RunFrame, RunLateFrame and the Raise methods, and these raise the public events. Routines run on
 * the same component, so Start first checks that it is alive and otherwise returns null. Two
 * tables track the running routines and the waiting delayed calls, and Deinitialize empties both
 * before it destroys the object.
 */
using System.Collections;
using Driftrow.Engine;
using Norvella.Logging;
using Norvella.Utility;

namespace Norvella;

/// <summary>Owns a scene object that survives scene changes, and provides its frame callbacks and routines to other services.</summary>
[RequiredServices]
[InitializeAfterServices(typeof(ILoggerConfiguratorService))]
public sealed class FrameHostService : CoreService, IFrameHostService
{
    private readonly Dictionary<IEnumerator, Routine> routines = [];
    /// <summary>
    /// Delegates are equal when their target and method are, so CancelInvokeAfter finds the entry
    /// even through a newly created delegate for the same instance method.
    /// </summary>
    private readonly Dictionary<Action, IEnumerator> delayedCalls = [];
    private FrameHostComponent? behaviour;

    /// <summary>Runs the main-thread callbacks that were queued before the frame host existed.</summary>
    public FrameHostService() => ThreadUtility.InvokeAwaitingCallbacks();

    public event Action? FrameUpdate;

    public event Action? LateFrameUpdate;

    public event Action<bool>? ApplicationPause;

    public event Action<bool>? ApplicationFocus;

    public event Action? ApplicationQuit;

    public event Action? Disable;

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

    internal void RunFrame()
    {
        // The handlers come before the queue, so a callback that another thread queues while they
        // run can still be executed in this frame.
        Guard.Raise(FrameUpdate);
        ThreadUtility.InvokeAwaitingCallbacks();
    }

    internal void RunLateFrame() => Guard.Raise(LateFrameUpdate);

    internal void RaisePause(bool paused) => Guard.Raise(ApplicationPause, paused);

    internal void RaiseFocus(bool focused) => Guard.Raise(ApplicationFocus, focused);

    internal void RaiseQuit() => Guard.Raise(ApplicationQuit);

    internal void RaiseDisable() => Guard.Raise(Disable);

    protected override void Initialize()
    {
        behaviour = new SceneObject("Frame Host").Add<FrameHostComponent>(b => b.Service = this);
        Scenes.KeepAcrossScenes(behaviour.Object);
    }

    protected override void Deinitialize()
    {
        if (!behaviour.IsAlive())
            return;
        // A stopped routine does not reach the end of Run, so its onFinished is not called and
        // pending delayed calls are dropped.
        behaviour.StopAllRoutines();
        routines.Clear();
        delayedCalls.Clear();
        Scenes.Destroy(behaviour.Object);
        behaviour = null;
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
                // If a callback is scheduled twice, the first wait to end finds the second one
                // stored here and leaves it, so the later call can still be cancelled. The entry
                // is removed before the callback runs, so a callback that schedules itself again
                // keeps its new entry.
                if (delayedCalls.GetValueOrDefault(callback) == waiting)
                    delayedCalls.Remove(callback);
                callback();
            }
        );
    }

    /// <summary>Waits for the given time, and for at least one frame so that a callback never runs synchronously.</summary>
    private static IEnumerator WaitFor(float seconds, Func<double> clock)
    {
        var end = clock() + seconds;
        do yield return null;
        while (clock() < end);
    }

    private Routine? Start(IEnumerator routine, Action<IEnumerator>? onFinished)
    {
        if (!behaviour.IsAlive())
            return null;
        var running = behaviour.StartRoutine(Run(routine, onFinished));
        if (!running.IsDone)
            routines[routine] = running;
        return running;
    }

    private IEnumerator Run(IEnumerator routine, Action<IEnumerator>? onFinished)
    {
        yield return routine;
        // The entry goes before onFinished runs, so calling StopRoutine for this routine from
        // there does nothing.
        routines.Remove(routine);
        onFinished?.Invoke(routine);
    }
}

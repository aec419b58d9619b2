using System.Collections;

namespace Driftrow.Engine;

/// <summary>The running routines, advanced after the components' <see cref="Component.OnFrame"/> or at the end of the frame.</summary>
internal sealed class RoutineRunner(FrameClock clock)
{
    private readonly List<Routine> running = [];

    public Routine Start(Component owner, IEnumerator steps)
    {
        var routine = new Routine(owner, steps);
        if (!owner.IsAlive() || !owner.Object.IsActive)
        {
            EngineLog.Warning($"{owner} is switched off and can't start a routine.");
            routine.Stop();
            return routine;
        }

        owner.State.HasRoutines = true;
        running.Add(routine);
        routine.Advance(clock);
        return routine;
    }

    public void StopAll(Component owner)
    {
        if (!owner.State.HasRoutines)
            return;
        owner.State.HasRoutines = false;
        for (var i = 0; i < running.Count; i++)
        {
            if (running[i].Owner == owner)
                running[i].Stop();
        }
    }

    /// <summary>Advances each routine that was waiting when the pass began, in the order they were started.</summary>
    public void Advance(bool atFrameEnd)
    {
        var count = running.Count;
        for (var i = 0; i < count; i++)
        {
            if (running[i].WaitsForFrameEnd == atFrameEnd)
                running[i].Advance(clock);
        }

        if (atFrameEnd)
            running.RemoveAll(static r => r.IsDone);
    }
}

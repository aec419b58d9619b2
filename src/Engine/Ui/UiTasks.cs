namespace Driftrow.Engine.Ui;

/// <summary>Runs the scheduled actions of all elements.</summary>
internal sealed class UiTasks
{
    private readonly List<UiTask> tasks = [];

    public UiTask Add(UiTask task)
    {
        tasks.Add(task);
        return task;
    }

    public void Update()
    {
        if (tasks.Count == 0)
            return;
        var now = Clock.Realtime;
        // Tasks added by a run wait for the next update.
        for (int i = 0, count = tasks.Count; i < count; i++)
            tasks[i].Update(now);
        tasks.RemoveAll(static t => !t.IsRunning);
    }
}

namespace Driftrow.Engine.Ui;

/// <summary>A scheduled action that runs only while its element is shown.</summary>
public sealed class UiTask
{
    private readonly UiElement element;
    private readonly Action action;
    private readonly double interval;
    private double due;
    private Func<bool>? stopCondition;

    internal UiTask(UiElement element, Action action, double interval, double delay = 0)
    {
        this.element = element;
        this.action = action;
        this.interval = interval;
        due = Clock.Realtime + delay;
    }

    public bool IsRunning { get; private set; } = true;

    public void Stop() => IsRunning = false;

    /// <summary>Ends the task once a condition holds after a run.</summary>
    public UiTask Until(Func<bool> condition)
    {
        stopCondition = condition;
        return this;
    }

    internal void Update(double now)
    {
        if (!element.IsAlive())
            Stop();
        if (!IsRunning || now < due || !element.IsActiveAndEnabled || element.Canvas == null)
            return;
        // After a pause the action runs once, not once for every time it missed.
        due = Math.Max(due + interval, now);
        Guard.Run(action, element);
        if (stopCondition?.Invoke() == true)
            Stop();
    }
}

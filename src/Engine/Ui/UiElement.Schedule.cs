namespace Driftrow.Engine.Ui;

public partial class UiElement
{
    /// <summary>Runs an action at the next UI update, then repeatedly in real time while the element is shown.</summary>
    /// <param name="milliseconds">Time between two runs; 0 for every update.</param>
    public UiTask Every(double milliseconds, Action action) =>
        Host.Current.Get<UiSystem>().Tasks.Add(new UiTask(this, action, milliseconds / 1000));

    /// <summary>Runs an action once after a real-time delay, as soon as the element is shown.</summary>
    public UiTask After(double milliseconds, Action action)
    {
        UiTask? task = null;
        task = new UiTask(
            this,
            () =>
            {
                task!.Stop();
                action();
            },
            milliseconds / 1000,
            delay: milliseconds / 1000
        );
        return Host.Current.Get<UiSystem>().Tasks.Add(task);
    }
}

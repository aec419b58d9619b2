/*
 * Serves the life cycle tests as a component that turns the steps it receives into text. Its
 * static log is shared by all instances, which keeps the order across objects, and Take returns
 * and empties it.
 */
using Driftrow.Engine;

namespace Driftrow.Tests.Objects;

/// <summary>Writes down each of its steps as "name.step".</summary>
public sealed class Recorder : Component
{
    public static List<string> Log { get; } = [];

    public Action<string>? Hook { get; set; }

    public static string Take()
    {
        var text = string.Join(' ', Log);
        Log.Clear();
        return text;
    }

    protected override void OnCreated() => Note("created");

    protected override void OnEnabled() => Note("on");

    protected override void OnStarted() => Note("started");

    protected override void OnFrame() => Note("frame");

    protected override void OnLateFrame() => Note("late");

    protected override void OnDisabled() => Note("off");

    protected override void OnDestroyed() => Note("destroyed");

    protected override void OnAppQuit() => Note("quit");

    private void Note(string step)
    {
        Log.Add($"{Object.Name}.{step}");
        // Called after the line is written, so a hook that throws does not lose it.
        Hook?.Invoke(step);
    }
}

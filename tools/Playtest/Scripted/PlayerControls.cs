using System.Numerics;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Input;
using Driftrow.Engine.Ui;

namespace Driftrow.Playtest.Scripted;

/// <summary>The automated players' input: walks with the arrow keys, clicks and drags.</summary>
internal sealed class PlayerControls(HeadlessApp app, Perception perception)
{
    /// <summary>Distance per axis at which a waypoint counts as reached; keys cannot steer more precisely.</summary>
    private const float ArrivalTolerance = 0.2f;

    /// <summary>Steps without progress after which the path counts as blocked.</summary>
    private const int MaxStepsWithoutProgress = 20;

    /// <summary>Longest wait for a visitor's dialogue to release the player.</summary>
    private const double DialogueTimeoutSeconds = 30;

    private static readonly Key[] directionKeys = [Key.Down, Key.Left, Key.Up, Key.Right];

    private readonly HashSet<Key> heldKeys = [];
    private int sidestepCount;

    public void Wait(double seconds) => app.Run(seconds);

    public bool WaitUntil(Func<bool> condition, double timeoutSeconds) => app.RunUntil(condition, timeoutSeconds);

    /// <summary>Clicks the button with this caption. Returns false if there is none or it is covered.</summary>
    public bool Click(string text) => perception.Text.Contains($"[{text}]", StringComparison.Ordinal) && TryPress(() => app.ClickOn(text));

    /// <summary>Clicks an element. Returns false if it is covered.</summary>
    public bool Click(UiElement element) => TryPress(() => app.ClickOn(element));

    private static bool TryPress(Action press)
    {
        try
        {
            press();
            return true;
        }
        catch (InvalidOperationException)
        {
            return false;
        }
    }

    /// <summary>Drags from the window's centre by an offset given in window widths.</summary>
    public void Drag(Vector2 offset, double seconds) =>
        app.Drag(app.Window.Size / 2, (app.Window.Size / 2) + (offset * app.Window.Size.X), seconds);

    /// <summary>Makes the gesture that the mini-game prompts for, or waits briefly if there is no prompt.</summary>
    public void FollowInstruction()
    {
        if (!DeckGameMoves.FollowInstruction(app))
            app.Run(0.25);
    }

    public void PressKey(Key key) => app.PressKey(key);

    /// <summary>Walks along a path. Returns false if the player was blocked.</summary>
    public bool Walk(IEnumerable<Vector3> path)
    {
        app.RunUntil(() => !perception.IsFrozen, DialogueTimeoutSeconds);
        var arrived = path.All(WalkTo);
        SetHeldKeys([]);
        // The path is blocked.
        if (!arrived)
            StepAside();
        app.Step();
        return arrived;
    }

    /// <summary>Takes a few steps, in a different direction on each call.</summary>
    public void StepAside()
    {
        SetHeldKeys([directionKeys[sidestepCount++ % directionKeys.Length]]);
        app.Run(0.3 + (0.1 * (sidestepCount % 3)));
        SetHeldKeys([]);
    }

    private bool WalkTo(Vector3 target)
    {
        var nearest = float.MaxValue;
        var stalledSteps = 0;
        while (true)
        {
            var offset = target - perception.PlayerPosition;
            List<Key> keys = [];
            if (Math.Abs(offset.X) > ArrivalTolerance)
                keys.Add(offset.X > 0 ? Key.Right : Key.Left);
            if (Math.Abs(offset.Z) > ArrivalTolerance)
                keys.Add(offset.Z > 0 ? Key.Up : Key.Down);
            if (keys.Count == 0)
                return true;
            SetHeldKeys(keys);
            app.Step();
            var distance = (offset with { Y = 0 }).Length();
            if (distance < nearest - 0.05f)
            {
                nearest = distance;
                stalledSteps = 0;
            }
            else if (++stalledSteps > MaxStepsWithoutProgress)
                return false;
        }
    }

    private void SetHeldKeys(List<Key> keys)
    {
        foreach (var key in heldKeys.Except(keys).ToList())
        {
            app.KeyUp(key);
            heldKeys.Remove(key);
        }

        foreach (var key in keys.Where(heldKeys.Add))
            app.KeyDown(key);
    }
}

using System.Numerics;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Input;
using Driftrow.Engine.Ui;

namespace Driftrow.Playtest.Scripted;

/// <summary>The automated players' input: walks with the arrow keys, clicks and drags.</summary>
internal sealed class Controls(HeadlessApp app, Perception eyes)
{
    /// <summary>Distance per axis at which a waypoint counts as reached; keys cannot steer more precisely.</summary>
    private const float Near = 0.2f;

    /// <summary>Steps without progress after which the path counts as blocked.</summary>
    private const int Patience = 20;

    /// <summary>Longest wait for a visitor's dialogue to release the player.</summary>
    private const double LongestTalk = 30;

    private static readonly Key[] ways = [Key.Down, Key.Left, Key.Up, Key.Right];

    private readonly HashSet<Key> held = [];
    private int turn;

    public void Wait(double seconds) => app.Run(seconds);

    public bool WaitUntil(Func<bool> condition, double atMost) => app.RunUntil(condition, atMost);

    /// <summary>Clicks the button with this caption. Returns false if there is none or it is covered.</summary>
    public bool Click(string text) => eyes.Text.Contains($"[{text}]", StringComparison.Ordinal) && Dare(() => app.ClickOn(text));

    /// <summary>Clicks an element. Returns false if it is covered.</summary>
    public bool Click(UiElement element) => Dare(() => app.ClickOn(element));

    private static bool Dare(Action press)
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
    public void Drag(Vector2 way, double seconds) =>
        app.Drag(app.Window.Size / 2, (app.Window.Size / 2) + (way * app.Window.Size.X), seconds);

    /// <summary>Makes the gesture that the mini-game prompts for, or waits briefly if there is no prompt.</summary>
    public void FollowInstruction()
    {
        if (!DeckGameMoves.FollowInstruction(app))
            app.Run(0.25);
    }

    public void PressKey(Key key) => app.PressKey(key);

    /// <summary>Walks along a path. Returns false if the player was blocked.</summary>
    public bool Walk(IEnumerable<Vector3> way)
    {
        app.RunUntil(() => !eyes.IsHeld, LongestTalk);
        var isThere = way.All(Reach);
        Hold([]);
        // The path is blocked.
        if (!isThere)
            StepAside();
        app.Step();
        return isThere;
    }

    /// <summary>Takes a few steps, in a different direction on each call.</summary>
    public void StepAside()
    {
        Hold([ways[turn++ % ways.Length]]);
        app.Run(0.3 + (0.1 * (turn % 3)));
        Hold([]);
    }

    private bool Reach(Vector3 place)
    {
        var nearest = float.MaxValue;
        var tries = 0;
        while (true)
        {
            var gap = place - eyes.PlayerPosition;
            List<Key> keys = [];
            if (Math.Abs(gap.X) > Near)
                keys.Add(gap.X > 0 ? Key.Right : Key.Left);
            if (Math.Abs(gap.Z) > Near)
                keys.Add(gap.Z > 0 ? Key.Up : Key.Down);
            if (keys.Count == 0)
                return true;
            Hold(keys);
            app.Step();
            var distance = (gap with { Y = 0 }).Length();
            if (distance < nearest - 0.05f)
            {
                nearest = distance;
                tries = 0;
            }
            else if (++tries > Patience)
                return false;
        }
    }

    private void Hold(List<Key> keys)
    {
        foreach (var key in held.Except(keys).ToList())
        {
            app.KeyUp(key);
            held.Remove(key);
        }

        foreach (var key in keys.Where(held.Add))
            app.KeyDown(key);
    }
}

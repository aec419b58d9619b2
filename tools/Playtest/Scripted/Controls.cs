using System.Numerics;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Input;
using Driftrow.Engine.Ui;

namespace Driftrow.Playtest.Scripted;

/// <summary>Walks by the arrow keys and presses what can be pressed.</summary>
internal sealed class Controls(HeadlessApp app, Perception eyes)
{
    /// <summary>As near as one gets with keys.</summary>
    private const float Near = 0.2f;

    /// <summary>Steps without getting ahead until the way counts as blocked.</summary>
    private const int Patience = 20;

    /// <summary>Seconds for which a visitor may hold the player.</summary>
    private const double LongestTalk = 30;

    private static readonly Key[] ways = [Key.Down, Key.Left, Key.Up, Key.Right];

    private readonly HashSet<Key> held = [];
    private int turn;

    public void Wait(double seconds) => app.Run(seconds);

    public bool WaitUntil(Func<bool> condition, double atMost) => app.RunUntil(condition, atMost);

    /// <summary>Presses what reads so, and tells whether one can.</summary>
    public bool Click(string text) => eyes.Text.Contains($"[{text}]", StringComparison.Ordinal) && Dare(() => app.ClickOn(text));

    /// <summary>Presses something, unless another thing has come before it.</summary>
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

    /// <summary>Drags from the middle of the window, by shares of its width.</summary>
    public void Drag(Vector2 way, double seconds) =>
        app.Drag(app.Window.Size / 2, (app.Window.Size / 2) + (way * app.Window.Size.X), seconds);

    /// <summary>Makes the gesture that a mini-game asks for, or waits a moment for one.</summary>
    public void FollowInstruction()
    {
        if (!DeckGameMoves.FollowInstruction(app))
            app.Run(0.25);
    }

    public void PressKey(Key key) => app.PressKey(key);

    /// <summary>Walks along a way, and tells whether nothing stopped it.</summary>
    public bool Walk(IEnumerable<Vector3> way)
    {
        app.RunUntil(() => !eyes.IsHeld, LongestTalk);
        var isThere = way.All(Reach);
        Hold([]);
        // Somebody or something is in the way.
        if (!isThere)
            StepAside();
        app.Step();
        return isThere;
    }

    /// <summary>Takes a few steps, in another direction each time.</summary>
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

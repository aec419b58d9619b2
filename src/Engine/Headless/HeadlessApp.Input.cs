using System.Numerics;
using Driftrow.Engine.Input;

namespace Driftrow.Engine.Headless;

/// <summary>
/// Simulated input. Gestures that take time (click, drag, key press, typing) step the app themselves; other events arrive with the next
/// step.
/// </summary>
public sealed partial class HeadlessApp
{
    private readonly ScriptedInput input = new();

    public void MoveTo(Vector2 position, int finger = 0) => input.Enqueue(InputEvent.Move(position, finger));

    public void Press(Vector2 position, int finger = 0) => input.Enqueue(InputEvent.Press(position, finger));

    public void Release(Vector2 position, int finger = 0) => input.Enqueue(InputEvent.Release(position, finger));

    public void Click(Vector2 position)
    {
        MoveTo(position);
        Press(position);
        Release(position);
        Step(2);
    }

    /// <summary>Presses, moves at constant speed for the given duration and releases.</summary>
    public void Drag(Vector2 from, Vector2 to, double seconds = 0.3)
    {
        Press(from);
        Step();
        var frames = Math.Max(1, (int)Math.Round(seconds * Host.Clock.TargetRate));
        for (var i = 1; i <= frames; i++)
        {
            MoveTo(Vector2.Lerp(from, to, (float)i / frames));
            Step();
        }

        Release(to);
        Step();
    }

    public void TurnWheel(float notches) => input.Enqueue(InputEvent.Wheel(new Vector2(0, notches)));

    public void KeyDown(Key key) => input.Enqueue(InputEvent.KeyDown(key));

    public void KeyUp(Key key) => input.Enqueue(InputEvent.KeyUp(key));

    public void PressKey(Key key)
    {
        KeyDown(key);
        KeyUp(key);
        Step(2);
    }

    public void Type(string text)
    {
        input.Enqueue(InputEvent.Text(text));
        Step();
    }

    public void LoseFocus() => input.Enqueue(InputEvent.FocusLost());
}

using System.Numerics;

namespace Driftrow.Engine.Input;

/// <summary>Steering by the arrow keys or W, A, S and D, as a stick would be pushed.</summary>
public static class KeyboardStick
{
    /// <summary>Right and up, never longer than 1.</summary>
    public static Vector2 Value
    {
        get
        {
            if (Keys.AreCapturedByText)
                return Vector2.Zero;
            var push = new Vector2(Way(Key.Right, Key.D) - Way(Key.Left, Key.A), Way(Key.Up, Key.W) - Way(Key.Down, Key.S));
            return push.LengthSquared() > 1 ? Vector2.Normalize(push) : push;
        }
    }

    public static bool IsPushed => Value != Vector2.Zero;

    private static int Way(Key arrow, Key letter) => Keys.IsHeld(arrow) || Keys.IsHeld(letter) ? 1 : 0;
}

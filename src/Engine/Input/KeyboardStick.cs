using System.Numerics;

namespace Driftrow.Engine.Input;

/// <summary>A virtual joystick driven by the arrow keys or WASD.</summary>
public static class KeyboardStick
{
    /// <summary>The direction (x right, y up), with a length of at most 1.</summary>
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

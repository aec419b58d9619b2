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
            var direction = new Vector2(
                HeldValue(Key.Right, Key.D) - HeldValue(Key.Left, Key.A),
                HeldValue(Key.Up, Key.W) - HeldValue(Key.Down, Key.S)
            );
            return direction.LengthSquared() > 1 ? Vector2.Normalize(direction) : direction;
        }
    }

    public static bool IsPushed => Value != Vector2.Zero;

    private static int HeldValue(Key arrow, Key letter) => Keys.IsHeld(arrow) || Keys.IsHeld(letter) ? 1 : 0;
}

using System.Numerics;

namespace Driftrow.Engine.Input;

/// <summary>The primary pointer: the mouse with its left button, or the first finger.</summary>
public static class Pointer
{
    /// <summary>The position in pixels from the bottom left of the window.</summary>
    public static Vector2 Position => State.Touches.Pointer;

    /// <summary>Whether the pointer was pressed in this step. False while a modal canvas is shown.</summary>
    public static bool WentDown => State.PointerWentDown && !State.IsCaptured;

    public static bool IsHeld => Phase is TouchPhase.Began or TouchPhase.Moved or TouchPhase.Stationary;

    /// <summary>Whether the pointer was released in this step, by the player or by loss of focus.</summary>
    public static bool WentUp => Phase is TouchPhase.Ended or TouchPhase.Cancelled;

    /// <summary>Whether the pointer was released by loss of focus, which is not a click.</summary>
    public static bool WasCancelled => Phase == TouchPhase.Cancelled;

    /// <summary>Horizontal and vertical wheel notches in this step; zero while a modal canvas is shown.</summary>
    public static Vector2 Wheel => State.IsCaptured ? Vector2.Zero : State.Wheel;

    private static InputState State => Host.Current.Input;

    private static TouchPhase? Phase => State.Touches.Of(0)?.Phase;
}

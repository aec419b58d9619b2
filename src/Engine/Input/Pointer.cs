using System.Numerics;

namespace Driftrow.Engine.Input;

/// <summary>The primary pointer: the mouse with its left button, or the first finger.</summary>
public static class Pointer
{
    /// <summary>Pixels from the bottom left of the window.</summary>
    public static Vector2 Position => State.Touches.Pointer;

    /// <summary>It was pressed in this step, and no modal canvas is shown.</summary>
    public static bool WentDown => State.PointerWentDown && !State.IsCaptured;

    public static bool IsHeld => Phase is TouchPhase.Began or TouchPhase.Moved or TouchPhase.Resting;

    /// <summary>It was let go in this step, by the player or because the window lost the focus.</summary>
    public static bool WentUp => Phase is TouchPhase.Ended or TouchPhase.Cancelled;

    /// <summary>It was let go only because the window lost the focus: no click.</summary>
    public static bool WasCancelled => Phase == TouchPhase.Cancelled;

    /// <summary>Notches of the wheel in this step, sideways and up; none while a modal canvas is shown.</summary>
    public static Vector2 Wheel => State.IsCaptured ? Vector2.Zero : State.Wheel;

    private static InputState State => Host.Current.Input;

    private static TouchPhase? Phase => State.Touches.Of(0)?.Phase;
}

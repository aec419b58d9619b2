using System.Numerics;
using Driftrow.Engine.Input;
using Raylib_cs;

namespace Driftrow.Engine.Desktop.Input;

/// <summary>Tracks the primary mouse button, including clicks that begin and end between two polls.</summary>
internal sealed class MouseButtonState
{
    private readonly X11PressCounter? pressCounter = X11PressCounter.TryStart();
    private bool isPressed;
    private int reportedPresses;
    private int countedPresses;

    public void Reset() => isPressed = false;

    public void Poll(Queue<InputEvent> events, Vector2 position)
    {
        bool isDown = Raylib.IsMouseButtonDown(MouseButton.Left);
        if (isDown && !isPressed)
            reportedPresses++;
        // Report the presses that polling missed. Only those counted by the previous poll are sure to have reached Raylib by now.
        for (; reportedPresses < countedPresses; reportedPresses++)
        {
            if (!IsInFocusedWindow(position))
                continue;
            if (isPressed)
                events.Enqueue(InputEvent.Release(position));
            events.Enqueue(InputEvent.Press(position));
            isPressed = true;
        }

        if (isDown != isPressed)
            events.Enqueue(isDown ? InputEvent.Press(position) : InputEvent.Release(position));
        isPressed = isDown;
        countedPresses = pressCounter?.Read() ?? 0;
    }

    /// <summary>Whether the pointer is inside the focused window. The press counter also counts clicks outside it.</summary>
    private static bool IsInFocusedWindow(Vector2 position) =>
        Raylib.IsWindowFocused()
        && position.X >= 0
        && position.Y >= 0
        && position.X < Raylib.GetRenderWidth()
        && position.Y < Raylib.GetRenderHeight();
}

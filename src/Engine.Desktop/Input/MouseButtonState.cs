using System.Numerics;
using Driftrow.Engine.Input;
using Raylib_cs;

namespace Driftrow.Engine.Desktop.Input;

/// <summary>Tracks the primary mouse button, including clicks that begin and end between two polls.</summary>
internal sealed class MouseButtonState
{
    private readonly X11PressCounter? presses = X11PressCounter.Begin();
    private bool isPressed;
    private int told;
    private int counted;

    public void LetGo() => isPressed = false;

    public void Poll(Queue<InputEvent> happened, Vector2 position)
    {
        bool isDown = Raylib.IsMouseButtonDown(MouseButton.Left);
        if (isDown && !isPressed)
            told++;
        // Report the presses that polling missed. Only those counted by the previous poll are sure to have reached Raylib by now.
        for (; told < counted; told++)
        {
            if (!IsMine(position))
                continue;
            if (isPressed)
                happened.Enqueue(InputEvent.Release(position));
            happened.Enqueue(InputEvent.Press(position));
            isPressed = true;
        }

        if (isDown != isPressed)
            happened.Enqueue(isDown ? InputEvent.Press(position) : InputEvent.Release(position));
        isPressed = isDown;
        counted = presses?.Read() ?? 0;
    }

    /// <summary>Whether the pointer is inside the focused window. The press counter also counts clicks outside it.</summary>
    private static bool IsMine(Vector2 position) =>
        Raylib.IsWindowFocused()
        && position.X >= 0
        && position.Y >= 0
        && position.X < Raylib.GetRenderWidth()
        && position.Y < Raylib.GetRenderHeight();
}

using System.Numerics;
using Driftrow.Engine.Input;
using Raylib_cs;

namespace Driftrow.Engine.Desktop.Input;

/// <summary>The main mouse button, with the clicks that came and went between two looks.</summary>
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
        // What was counted by the last look has reached the library since; the rest may still be on its way.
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

    /// <summary>Clicks beside the window are counted too.</summary>
    private static bool IsMine(Vector2 position) =>
        Raylib.IsWindowFocused()
        && position.X >= 0
        && position.Y >= 0
        && position.X < Raylib.GetRenderWidth()
        && position.Y < Raylib.GetRenderHeight();
}

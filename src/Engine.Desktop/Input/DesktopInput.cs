using System.Numerics;
using System.Text;
using Driftrow.Engine.Input;
using Raylib_cs;

namespace Driftrow.Engine.Desktop.Input;

/// <summary>Mouse and keyboard of the game's window.</summary>
public sealed class DesktopInput : IInputSource
{
    private readonly List<KeyboardKey> held = [];
    private readonly MouseButtonState button = new();
    private Vector2 pointer = new(-1);
    private bool hadFocus = true;

    public void Poll(Queue<InputEvent> events)
    {
        CheckFocus(events);
        PollPointer(events);
        PollKeys(events);
        for (var codePoint = Raylib.GetCharPressed(); codePoint != 0; codePoint = Raylib.GetCharPressed())
        {
            if (Rune.IsValid(codePoint))
                events.Enqueue(InputEvent.Text(new Rune(codePoint).ToString()));
        }
    }

    /// <summary>
    /// Reports a loss of focus. Must run first: Raylib releases all buttons when the focus is lost, which would look like clicks.
    /// </summary>
    private void CheckFocus(Queue<InputEvent> events)
    {
        bool hasFocus = Raylib.IsWindowFocused();
        if (hadFocus && !hasFocus)
        {
            events.Enqueue(InputEvent.FocusLost());
            held.Clear();
            button.Reset();
        }

        hadFocus = hasFocus;
    }

    private void PollPointer(Queue<InputEvent> events)
    {
        var position = ReadPointer();
        if (position != pointer)
            events.Enqueue(InputEvent.Move(position));
        pointer = position;

        button.Poll(events, position);

        var wheel = Raylib.GetMouseWheelMoveV();
        if (wheel != Vector2.Zero)
            events.Enqueue(InputEvent.Wheel(wheel));
    }

    /// <summary>Returns the pointer position in pixels from the bottom left. Raylib measures from the top, in DPI-scaled units.</summary>
    private static Vector2 ReadPointer()
    {
        var position = Raylib.GetMousePosition();
        var pixels = new Vector2(
            (float)Raylib.GetRenderWidth() / Math.Max(1, Raylib.GetScreenWidth()),
            (float)Raylib.GetRenderHeight() / Math.Max(1, Raylib.GetScreenHeight())
        );
        return new Vector2(position.X, Raylib.GetScreenHeight() - position.Y) * pixels;
    }

    /// <summary>
    /// Reports key events. Presses are read from Raylib's queue, which includes keys pressed and released within one frame.
    /// </summary>
    private void PollKeys(Queue<InputEvent> events)
    {
        for (var pressed = Raylib.GetKeyPressed(); pressed != 0; pressed = Raylib.GetKeyPressed())
        {
            var key = (KeyboardKey)pressed;
            if (KeyMap.Of(key) == Key.None)
                continue;
            if (held.Contains(key))
                events.Enqueue(InputEvent.KeyUp(KeyMap.Of(key)));
            else
                held.Add(key);
            events.Enqueue(InputEvent.KeyDown(KeyMap.Of(key)));
        }

        for (var i = held.Count - 1; i >= 0; i--)
        {
            var key = held[i];
            if (Raylib.IsKeyPressedRepeat(key))
                events.Enqueue(InputEvent.KeyRepeat(KeyMap.Of(key)));
            if (Raylib.IsKeyDown(key))
                continue;
            held.RemoveAt(i);
            // Another physical key with the same meaning, such as the other Shift, may still be held.
            if (!held.Exists(other => KeyMap.Of(other) == KeyMap.Of(key)))
                events.Enqueue(InputEvent.KeyUp(KeyMap.Of(key)));
        }
    }
}

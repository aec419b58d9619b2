/*
 * Translates key codes through a single switch, in which several physical keys may share one
 * engine key. The mapping therefore can't be reversed, which is why DesktopInput tracks held keys
 * by their Raylib code and translates them only when it reports an event.
 */
using Driftrow.Engine.Input;
using Raylib_cs;

namespace Driftrow.Engine.Desktop.Input;

/// <summary>Maps Raylib's key codes to the engine's <see cref="Key"/>.</summary>
internal static class KeyMap
{
    /// <summary>
    /// The range arms keep a key's offset from the start of its range: KeyboardKey.C lies 2 after
    /// A, so it gives Key.A + 2. This needs the letters, digits and function keys to be consecutive
    /// in both enums. Unmapped keys give Key.None, which PollKeys skips.
    /// </summary>
    public static Key Of(KeyboardKey key) =>
        key switch
        {
            >= KeyboardKey.A and <= KeyboardKey.Z => Key.A + (key - KeyboardKey.A),
            >= KeyboardKey.Zero and <= KeyboardKey.Nine => Key.D0 + (key - KeyboardKey.Zero),
            >= KeyboardKey.Kp0 and <= KeyboardKey.Kp9 => Key.D0 + (key - KeyboardKey.Kp0),
            >= KeyboardKey.F1 and <= KeyboardKey.F12 => Key.F1 + (key - KeyboardKey.F1),
            KeyboardKey.Up => Key.Up,
            KeyboardKey.Down => Key.Down,
            KeyboardKey.Left => Key.Left,
            KeyboardKey.Right => Key.Right,
            KeyboardKey.Escape => Key.Escape,
            KeyboardKey.Enter or KeyboardKey.KpEnter => Key.Enter,
            KeyboardKey.Tab => Key.Tab,
            KeyboardKey.Space => Key.Space,
            KeyboardKey.Backspace => Key.Backspace,
            KeyboardKey.Delete => Key.Delete,
            KeyboardKey.Home => Key.Home,
            KeyboardKey.End => Key.End,
            KeyboardKey.PageUp => Key.PageUp,
            KeyboardKey.PageDown => Key.PageDown,
            KeyboardKey.LeftShift or KeyboardKey.RightShift => Key.Shift,
            KeyboardKey.LeftControl or KeyboardKey.RightControl => Key.Control,
            KeyboardKey.LeftAlt or KeyboardKey.RightAlt => Key.Alt,
            KeyboardKey.LeftSuper or KeyboardKey.RightSuper => Key.Command,
            KeyboardKey.Grave => Key.Backquote,
            KeyboardKey.Minus or KeyboardKey.KpSubtract => Key.Minus,
            KeyboardKey.Equal or KeyboardKey.KpAdd => Key.Plus,
            _ => Key.None,
        };
}

using System.Numerics;

namespace Driftrow.Engine.Input;

/// <summary>A pointer, key or focus event. Positions are in pixels from the bottom left of the window.</summary>
public readonly record struct InputEvent
{
    internal enum Kind
    {
        Move,
        Press,
        Release,
        Wheel,
        KeyDown,
        KeyRepeat,
        KeyUp,
        Text,
        FocusLost,
    }

    internal Kind Type { get; private init; }

    internal int Finger { get; private init; }

    internal Vector2 Position { get; private init; }

    internal Key Key { get; private init; }

    internal string? Typed { get; private init; }

    /// <summary>The pointer or a finger moved, pressed or not.</summary>
    public static InputEvent Move(Vector2 position, int finger = 0) =>
        new()
        {
            Type = Kind.Move,
            Position = position,
            Finger = finger,
        };

    public static InputEvent Press(Vector2 position, int finger = 0) =>
        new()
        {
            Type = Kind.Press,
            Position = position,
            Finger = finger,
        };

    public static InputEvent Release(Vector2 position, int finger = 0) =>
        new()
        {
            Type = Kind.Release,
            Position = position,
            Finger = finger,
        };

    /// <param name="notches">Horizontal and vertical scroll; one notch of a typical mouse wheel is 1.</param>
    public static InputEvent Wheel(Vector2 notches) => new() { Type = Kind.Wheel, Position = notches };

    public static InputEvent KeyDown(Key key) => new() { Type = Kind.KeyDown, Key = key };

    /// <summary>The auto-repeat of a held key.</summary>
    public static InputEvent KeyRepeat(Key key) => new() { Type = Kind.KeyRepeat, Key = key };

    public static InputEvent KeyUp(Key key) => new() { Type = Kind.KeyUp, Key = key };

    public static InputEvent Text(string typed) => new() { Type = Kind.Text, Typed = typed };

    /// <summary>The window lost focus, which releases all held keys and touches.</summary>
    public static InputEvent FocusLost() => new() { Type = Kind.FocusLost };
}

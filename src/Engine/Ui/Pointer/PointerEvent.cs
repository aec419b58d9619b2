using System.Numerics;

namespace Driftrow.Engine.Ui;

/// <summary>The data of a pointer event on a UI element or world object.</summary>
public readonly record struct PointerEvent
{
    /// <summary>Where the pointer is on the screen, in pixels from the bottom left.</summary>
    public Vector2 Position { get; init; }

    /// <summary>The pointer's movement since the last frame, in pixels.</summary>
    public Vector2 Delta { get; init; }

    /// <summary>The screen position at which the press began.</summary>
    public Vector2 Start { get; init; }

    /// <summary>The object of the topmost element or collider hit, which may be a descendant of the listener.</summary>
    public SceneObject? Target { get; init; }

    /// <summary>The hit point in world space; zero for UI elements.</summary>
    public Vector3 World { get; init; }

    /// <summary>1 for a click, 2 for the second one in quick succession, and so on.</summary>
    public int Clicks { get; init; }
}

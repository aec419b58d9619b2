using System.Numerics;

namespace Driftrow.Engine.Ui;

/// <summary>What the pointer did to an element or an object of the world.</summary>
public readonly record struct PointerEvent
{
    /// <summary>Where the pointer is on the screen, in pixels from the bottom left.</summary>
    public Vector2 Position { get; init; }

    /// <summary>How far it moved since the last frame, in pixels.</summary>
    public Vector2 Delta { get; init; }

    /// <summary>Where it was pressed.</summary>
    public Vector2 Start { get; init; }

    /// <summary>What it met: the topmost element or collider, maybe a child of the listener.</summary>
    public SceneObject? Target { get; init; }

    /// <summary>The point it met in the world; elements of a screen canvas have none.</summary>
    public Vector3 World { get; init; }

    /// <summary>1 for a click, 2 for the second one in quick succession, and so on.</summary>
    public int Clicks { get; init; }
}

using System.Numerics;

namespace Driftrow.Engine;

/// <summary>The window the game runs in.</summary>
public interface IWindow
{
    /// <summary>The drawable area in pixels.</summary>
    Vector2 Size { get; }

    bool IsMinimised { get; }

    /// <summary>Whether the window has keyboard focus.</summary>
    bool HasFocus => true;

    bool WantsToClose { get; }
}

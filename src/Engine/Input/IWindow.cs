using System.Numerics;

namespace Driftrow.Engine;

/// <summary>The window the game runs in.</summary>
public interface IWindow
{
    /// <summary>The drawable area in pixels.</summary>
    Vector2 Size { get; }

    bool IsMinimised { get; }

    bool WantsToClose { get; }
}

/// <summary>A window that nobody sees; its size can be set.</summary>
public sealed class NullWindow : IWindow
{
    public Vector2 Size { get; set; } = new(540, 960);

    public bool IsMinimised { get; set; }

    public bool WantsToClose { get; set; }
}

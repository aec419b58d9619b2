using System.Numerics;

namespace Driftrow.Engine;

/// <summary>The window the game runs in.</summary>
public interface IWindow
{
    /// <summary>The drawable area in pixels.</summary>
    Vector2 Size { get; }

    /// <summary>Pixels of the drawable area for each unit that the system measures windows in; above 1 on dense screens.</summary>
    float PixelDensity { get; }

    bool IsFullScreen { get; set; }

    bool HasFocus { get; }

    bool IsMinimised { get; }

    bool WantsToClose { get; }
}

/// <summary>A window that nobody sees; its size can be set.</summary>
public sealed class NullWindow : IWindow
{
    public Vector2 Size { get; set; } = new(540, 960);

    public float PixelDensity { get; set; } = 1;

    public bool IsFullScreen { get; set; }

    public bool HasFocus { get; set; } = true;

    public bool IsMinimised { get; set; }

    public bool WantsToClose { get; set; }
}

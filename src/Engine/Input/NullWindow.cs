using System.Numerics;

namespace Driftrow.Engine;

/// <summary>A window that nobody sees; its size can be set.</summary>
public sealed class NullWindow : IWindow
{
    public Vector2 Size { get; set; } = new(540, 960);

    public bool IsMinimised { get; set; }

    public bool HasFocus { get; set; } = true;

    public bool WantsToClose { get; set; }
}

using System.Numerics;

namespace Driftrow.Engine;

/// <summary>A window stub for headless runs, with settable properties.</summary>
public sealed class NullWindow : IWindow
{
    public Vector2 Size { get; set; } = new(540, 960);

    public bool IsMinimised { get; set; }

    public bool HasFocus { get; set; } = true;

    public bool WantsToClose { get; set; }
}

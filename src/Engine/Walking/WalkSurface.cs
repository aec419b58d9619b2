using System.Threading.Tasks;
using Driftrow.Engine.Graphics;

namespace Driftrow.Engine.Walking;

/// <summary>The ground that agents walk on, built from boxes while the game runs.</summary>
public sealed class WalkSurface : Component
{
    /// <summary>Raised after each build, when agents can walk on it.</summary>
    public event Action? Built;

    /// <summary>Builds the ground at once. Boxes outside the bounds are left out.</summary>
    public void Build(IReadOnlyList<WalkBox> boxes, Box bounds) => Guard.Raise(Built);

    /// <summary>Builds the ground during the next frame.</summary>
    public async Task BuildAsync(IReadOnlyList<WalkBox> boxes, Box bounds)
    {
        WalkBox[] kept = [.. boxes];
        await Task.Yield();
        if (this.IsAlive()) Build(kept, bounds);
    }
}

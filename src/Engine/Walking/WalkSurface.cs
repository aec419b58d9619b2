using System.Numerics;
using System.Threading.Tasks;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Physics;

namespace Driftrow.Engine.Walking;

/// <summary>
/// The ground that agents walk on, built from boxes while the game runs. Solid colliders that stand on it are walked
/// around; those of characters and other moving things don't count.
/// </summary>
public sealed class WalkSurface : Component
{
    private readonly WalkPathfinder paths = new();

    /// <summary>Raised after each build, when agents can walk on the new ground.</summary>
    public event Action? Built;

    /// <summary>How far agents keep from the edge of the ground and from what stands on it.</summary>
    public float Margin { get; set; } = 0.4f;

    internal WalkGrid? Grid { get; private set; }

    /// <summary>Whether there is ground within a distance of a place on which an agent fits.</summary>
    public static bool IsWalkable(Vector3 place, float within) =>
        Host.Current.Get<WalkWorld>().Surfaces.Exists(surface => surface.Grid?.Nearest(place, within) >= 0);

    /// <summary>Builds the ground at once. What lies outside the bounds is left out.</summary>
    public void Build(IReadOnlyList<WalkBox> boxes, Box bounds)
    {
        var obstacles = Host.Current.Get<PhysicsWorld>().FindObstacles(bounds, Object.Layer);
        Grid = WalkGridBuilder.Build(boxes, bounds, obstacles, Margin);
        paths.Use(Grid);
        Guard.Raise(Built);
    }

    /// <summary>Builds the ground in the next frame. The old ground carries until then.</summary>
    public async Task BuildAsync(IReadOnlyList<WalkBox> boxes, Box bounds)
    {
        WalkBox[] kept = [.. boxes];
        await Task.Yield();
        if (this.IsAlive())
            Build(kept, bounds);
    }

    protected internal override void OnEnabled() => Host.Current.Get<WalkWorld>().Surfaces.Add(this);

    protected internal override void OnDisabled() => Host.Current.Get<WalkWorld>().Surfaces.Remove(this);

    internal void FindPath(int from, int to, List<Vector3> corners) => paths.Find(from, to, corners);
}

using System.Numerics;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Physics;

namespace Driftrow.Engine.Walking;

/// <summary>
/// The ground that agents walk on, built from boxes at run time. Static and kinematic solid colliders on it are obstacles; characters and
/// free bodies are not.
/// </summary>
public sealed class WalkSurface : Component
{
    private readonly WalkPathfinder pathfinder = new();

    /// <summary>Raised after each build, when agents can walk on the new ground.</summary>
    public event Action? Built;

    /// <summary>The distance that agents keep from obstacles and from the edge of the ground.</summary>
    public float Margin { get; set; } = 0.4f;

    internal WalkGrid? Grid { get; private set; }

    /// <summary>Whether there is walkable ground within a distance of a position.</summary>
    public static bool IsWalkable(Vector3 position, float within) =>
        Host.Current.Get<WalkWorld>().Surfaces.Exists(surface => surface.Grid?.Nearest(position, within) >= 0);

    /// <summary>Builds the grid immediately. Ground outside the bounds is ignored.</summary>
    public void Build(IReadOnlyList<WalkBox> boxes, Box bounds)
    {
        var obstacles = Host.Current.Get<PhysicsWorld>().FindObstacles(bounds, Object.Layer);
        Grid = WalkGridBuilder.Build(boxes, bounds, obstacles, Margin);
        pathfinder.Use(Grid);
        Guard.Raise(Built);
    }

    protected internal override void OnEnabled() => Host.Current.Get<WalkWorld>().Surfaces.Add(this);

    protected internal override void OnDisabled() => Host.Current.Get<WalkWorld>().Surfaces.Remove(this);

    internal void FindPath(int from, int to, List<Vector3> corners) => pathfinder.Find(from, to, corners);
}

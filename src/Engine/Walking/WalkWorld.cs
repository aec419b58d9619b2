using System.Numerics;

namespace Driftrow.Engine.Walking;

/// <summary>The surfaces and agents that are switched on.</summary>
internal sealed class WalkWorld
{
    /// <summary>How far from the ground something may be and still count as standing on it.</summary>
    public const float Reach = 4;

    /// <summary>Agents begin to step aside at this distance between their edges.</summary>
    private const float Sight = 0.5f;

    public List<WalkSurface> Surfaces { get; } = [];

    public List<WalkAgent> Agents { get; } = [];

    /// <summary>The surface with room nearest to a place, and the cell there.</summary>
    public (WalkSurface? Surface, int Cell) Find(Vector3 place)
    {
        var (found, cell, distance) = (default(WalkSurface), -1, float.MaxValue);
        foreach (var surface in Surfaces)
        {
            if (surface.Grid is not { } grid) continue;
            var near = grid.Nearest(place, Reach);
            if (near < 0) continue;
            var away = Vector3.DistanceSquared(grid.MiddleOf(near), place);
            if (away < distance) (found, cell, distance) = (surface, near, away);
        }

        return (found, cell);
    }

    /// <summary>How an agent bends its way so that it passes others, each on its right.</summary>
    public Vector3 StepAside(WalkAgent agent, Vector3 place, Vector3 direction)
    {
        var aside = Vector3.Zero;
        var right = new Vector3(direction.Z, 0, -direction.X);
        foreach (var other in Agents)
        {
            if (other == agent) continue;
            var between = other.Place - place;
            between.Y = 0;
            var reach = agent.Radius + other.Radius + Sight;
            var distance = between.Length();
            if (distance >= reach || distance < 1e-4f || Vector3.Dot(between, direction) < 0) continue;
            aside += (right - (between / distance)) * (1 - (distance / reach));
        }

        return aside;
    }
}

using System.Numerics;

namespace Driftrow.Engine.Walking;

/// <summary>Holds the enabled surfaces and agents, and the queue of path requests.</summary>
internal sealed class WalkWorld : IHostService
{
    /// <summary>PERF: after a rebuild all agents request paths at once, so the searches are spread over several frames.</summary>
    private const int MaxSearchesPerFrame = 4;

    /// <summary>The maximum distance at which a position is snapped to walkable ground.</summary>
    public const float SnapDistance = 4;

    /// <summary>Agents begin to step aside at this distance between their edges.</summary>
    private const float AvoidanceDistance = 0.5f;

    private const float MaxAvoidance = 0.8f;

    private readonly Queue<WalkAgent> pathRequests = new();

    public List<WalkSurface> Surfaces { get; } = [];

    public List<WalkAgent> Agents { get; } = [];

    public void OnInput()
    {
        for (var left = MaxSearchesPerFrame; left > 0 && pathRequests.TryDequeue(out var agent); )
        {
            if (agent.FindPath())
                left--;
        }
    }

    /// <summary>Queues an agent's path request.</summary>
    public void Enqueue(WalkAgent agent) => pathRequests.Enqueue(agent);

    /// <summary>The walkable cell nearest to a position, and its surface.</summary>
    public (WalkSurface? Surface, int Cell) Find(Vector3 position)
    {
        var found = default(WalkSurface);
        var cell = -1;
        var distance = float.MaxValue;
        foreach (var surface in Surfaces)
        {
            if (surface.Grid is not { } grid)
                continue;
            var near = grid.Nearest(position, SnapDistance);
            if (near < 0)
                continue;
            var away = Vector3.DistanceSquared(grid.CenterOf(near), position);
            if (away < distance)
            {
                found = surface;
                cell = near;
                distance = away;
            }
        }

        return (found, cell);
    }

    /// <summary>The steering offset that moves an agent to the right and away from other agents ahead of it.</summary>
    public Vector3 AvoidanceOffset(WalkAgent agent, Vector3 position, Vector3 direction)
    {
        var offset = Vector3.Zero;
        var right = new Vector3(direction.Z, 0, -direction.X);
        foreach (var other in Agents)
        {
            if (other == agent)
                continue;
            var between = other.CachedPosition - position;
            between.Y = 0;
            var reach = agent.Radius + other.Radius + AvoidanceDistance;
            var distance = between.Length();
            if (distance >= reach || distance < 1e-4f || Vector3.Dot(between, direction) < 0)
                continue;
            offset += (right - (between / distance)) * (1 - (distance / reach));
        }

        // Kept shorter than the walking direction, so that a crowd can't turn the agent around.
        var strength = offset.Length();
        return strength > MaxAvoidance ? offset * (MaxAvoidance / strength) : offset;
    }
}

using System.Numerics;

namespace Driftrow.Engine.Walking;

/// <summary>The surfaces and agents that are switched on.</summary>
internal sealed class WalkWorld : IHostService
{
    /// <summary>PERF: after the ground was built anew all agents ask for their ways at once; they get them over some frames.</summary>
    private const int SearchesAFrame = 4;

    /// <summary>How far from the ground something may be and still count as standing on it.</summary>
    public const float Reach = 4;

    /// <summary>Agents begin to step aside at this distance between their edges.</summary>
    private const float Sight = 0.5f;

    private const float MostAside = 0.8f;

    private readonly Queue<WalkAgent> waiting = new();

    public List<WalkSurface> Surfaces { get; } = [];

    public List<WalkAgent> Agents { get; } = [];

    public void OnInput()
    {
        for (var left = SearchesAFrame; left > 0 && waiting.TryDequeue(out var agent); )
        {
            if (agent.FindPath())
                left--;
        }
    }

    /// <summary>Lets an agent wait for its turn to look for a way.</summary>
    public void Enqueue(WalkAgent agent) => waiting.Enqueue(agent);

    /// <summary>The surface with room nearest to a place, and the cell there.</summary>
    public (WalkSurface? Surface, int Cell) Find(Vector3 place)
    {
        var found = default(WalkSurface);
        var cell = -1;
        var distance = float.MaxValue;
        foreach (var surface in Surfaces)
        {
            if (surface.Grid is not { } grid)
                continue;
            var near = grid.Nearest(place, Reach);
            if (near < 0)
                continue;
            var away = Vector3.DistanceSquared(grid.CenterOf(near), place);
            if (away < distance)
            {
                found = surface;
                cell = near;
                distance = away;
            }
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
            if (other == agent)
                continue;
            var between = other.Place - place;
            between.Y = 0;
            var reach = agent.Radius + other.Radius + Sight;
            var distance = between.Length();
            if (distance >= reach || distance < 1e-4f || Vector3.Dot(between, direction) < 0)
                continue;
            aside += (right - (between / distance)) * (1 - (distance / reach));
        }

        // Weaker than the way itself, so that no crowd can turn it back.
        var strength = aside.Length();
        return strength > MostAside ? aside * (MostAside / strength) : aside;
    }
}

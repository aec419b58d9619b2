using System.Numerics;

namespace Driftrow.Playtest.Scripted;

/// <summary>Shortest paths from one position to every cell of a <see cref="WalkMap"/> (Dijkstra's algorithm).</summary>
internal sealed class RouteFinder
{
    /// <summary>All free cells within this radius are start cells, because the player may stand where the map counts as blocked.</summary>
    private const float StartRadius = 0.6f;

    private readonly WalkMap map;
    private readonly float[] lengths;
    private readonly int[] previous;

    public RouteFinder(WalkMap map, Vector3 from)
    {
        this.map = map;
        lengths = new float[map.Count];
        previous = new int[map.Count];
        Array.Fill(lengths, float.PositiveInfinity);
        Array.Fill(previous, -1);
        ComputeDistances([map.Nearest(from), .. map.Within(from, StartRadius)]);
    }

    /// <summary>
    /// Returns the cell with the shortest path among those within a radius of a position, and the path's length; -1 and infinity if none is
    /// reachable.
    /// </summary>
    public (int Cell, float Length) FindShortest(Vector3 position, float radius, Func<Vector3, bool>? filter = null)
    {
        var best = -1;
        var length = float.PositiveInfinity;
        foreach (var cell in map.Within(position, radius))
        {
            if (lengths[cell] < length && filter?.Invoke(map.PositionOf(cell)) != false)
            {
                best = cell;
                length = lengths[cell];
            }
        }

        return (best, length);
    }

    /// <summary>Returns the waypoints of the path to a cell, with straight runs merged.</summary>
    public List<Vector3> PathTo(int cell)
    {
        var path = new List<Vector3>();
        for (; cell >= 0; cell = previous[cell])
        {
            var position = map.PositionOf(cell);
            if (path.Count > 1 && Vector3.Distance(Vector3.Normalize(path[^1] - path[^2]), Vector3.Normalize(position - path[^1])) < 0.01f)
                path[^1] = position;
            else
                path.Add(position);
        }

        path.Reverse();
        return path;
    }

    public string Draw(Vector3 mark) => map.Draw(mark);

    private void ComputeDistances(IEnumerable<int> starts)
    {
        var open = new PriorityQueue<int, float>();
        foreach (var start in starts)
        {
            lengths[start] = 0;
            open.Enqueue(start, 0);
        }

        while (open.TryDequeue(out var cell, out var length))
        {
            if (length > lengths[cell])
                continue;
            foreach (var (next, distance) in map.Neighbours(cell))
            {
                if (length + distance >= lengths[next])
                    continue;
                lengths[next] = length + distance;
                previous[next] = cell;
                open.Enqueue(next, length + distance);
            }
        }
    }
}

using System.Numerics;

namespace Driftrow.Playtest.Scripted;

/// <summary>Shortest paths from one position to every cell of a <see cref="WalkMap"/> (Dijkstra's algorithm).</summary>
internal sealed class Routes
{
    /// <summary>All free cells within this radius are start cells, because the player may stand where the map counts as blocked.</summary>
    private const float Stride = 0.6f;

    private readonly WalkMap chart;
    private readonly float[] lengths;
    private readonly int[] before;

    public Routes(WalkMap chart, Vector3 from)
    {
        this.chart = chart;
        lengths = new float[chart.Count];
        before = new int[chart.Count];
        Array.Fill(lengths, float.PositiveInfinity);
        Array.Fill(before, -1);
        Spread([chart.Nearest(from), .. chart.Within(from, Stride)]);
    }

    /// <summary>
    /// Returns the cell with the shortest path among those within a radius of a position, and the path's length; -1 and infinity if none is
    /// reachable.
    /// </summary>
    public (int Spot, float Length) Shortest(Vector3 place, float near, Func<Vector3, bool>? fits = null)
    {
        var best = -1;
        var length = float.PositiveInfinity;
        foreach (var spot in chart.Within(place, near))
        {
            if (lengths[spot] < length && fits?.Invoke(chart.PlaceOf(spot)) != false)
            {
                best = spot;
                length = lengths[spot];
            }
        }

        return (best, length);
    }

    /// <summary>Returns the waypoints of the path to a cell, with straight runs merged.</summary>
    public List<Vector3> To(int spot)
    {
        var way = new List<Vector3>();
        for (; spot >= 0; spot = before[spot])
        {
            var place = chart.PlaceOf(spot);
            if (way.Count > 1 && Vector3.Distance(Vector3.Normalize(way[^1] - way[^2]), Vector3.Normalize(place - way[^1])) < 0.01f)
                way[^1] = place;
            else
                way.Add(place);
        }

        way.Reverse();
        return way;
    }

    public string Draw(Vector3 mark) => chart.Draw(mark);

    private void Spread(IEnumerable<int> starts)
    {
        var open = new PriorityQueue<int, float>();
        foreach (var start in starts)
        {
            lengths[start] = 0;
            open.Enqueue(start, 0);
        }

        while (open.TryDequeue(out var spot, out var length))
        {
            if (length > lengths[spot])
                continue;
            foreach (var (next, way) in chart.Around(spot))
            {
                if (length + way >= lengths[next])
                    continue;
                lengths[next] = length + way;
                before[next] = spot;
                open.Enqueue(next, length + way);
            }
        }
    }
}

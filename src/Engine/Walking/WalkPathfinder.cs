using System.Numerics;

namespace Driftrow.Engine.Walking;

/// <summary>Finds the shortest way between two cells of a grid. Its tables are kept, so that a search allocates nothing.</summary>
internal sealed class WalkPathfinder
{
    private const float Diagonal = 1.41421356f;

    /// <summary>PERF: A little above 1 the search runs straight ahead and looks at a fifteenth of the cells; ways grow by 5 % at most.</summary>
    private const float Eagerness = 1.05f;

    private readonly PriorityQueue<int, float> open = new();
    private WalkGrid grid = null!;
    private float[] costs = [];
    private int[] comesFrom = [];
    private int[] searches = [];
    private int search;

    public void Use(WalkGrid ground)
    {
        grid = ground;
        if (costs.Length >= grid.Count)
            return;
        costs = new float[grid.Count];
        comesFrom = new int[grid.Count];
        searches = new int[grid.Count];
    }

    /// <summary>Writes down the corners of the way, without its start. Both cells must lie in one region.</summary>
    public void Find(int from, int to, List<Vector3> corners)
    {
        corners.Clear();
        // Searching backwards gives the way in the order it is walked.
        Search(to, from);
        var corner = from;
        for (var cell = from; cell != to; cell = comesFrom[cell])
        {
            if (grid.IsStraight(corner, comesFrom[cell]))
                continue;
            corners.Add(grid.CenterOf(cell));
            corner = cell;
        }

        corners.Add(grid.CenterOf(to));
    }

    private void Search(int start, int goal)
    {
        search++;
        open.Clear();
        Reach(start, start, 0, goal);
        while (open.TryDequeue(out var cell, out var estimate))
        {
            if (cell == goal)
                return;
            // A cheaper way to the cell was taken up already.
            if (estimate > costs[cell] + Guess(cell, goal) + 0.001f)
                continue;
            var free = 0;
            for (var side = 0; side < 4; side++)
            {
                var next = cell + Side(side);
                if (!IsOpen(cell, next))
                    continue;
                free |= 1 << side;
                Reach(next, cell, costs[cell] + 1, goal);
            }

            for (var side = 0; side < 4; side++)
            {
                // Between two sides: only when both are free, so that no corner is cut.
                var corner = (1 << side) | (1 << ((side + 1) & 3));
                var next = cell + Side(side) + Side((side + 1) & 3);
                if ((free & corner) == corner && grid.RegionOf(next) != 0)
                    Reach(next, cell, costs[cell] + Diagonal, goal);
            }
        }
    }

    private int Side(int side) =>
        side switch
        {
            0 => 1,
            1 => grid.Width,
            2 => -1,
            _ => -grid.Width,
        };

    private bool IsOpen(int cell, int next) =>
        (uint)next < (uint)grid.Count && grid.RegionOf(next) != 0 && Math.Abs((next % grid.Width) - (cell % grid.Width)) <= 1;

    private void Reach(int cell, int from, float cost, int goal)
    {
        if (searches[cell] == search && costs[cell] <= cost)
            return;
        searches[cell] = search;
        costs[cell] = cost;
        comesFrom[cell] = from;
        open.Enqueue(cell, cost + Guess(cell, goal));
    }

    private float Guess(int cell, int goal)
    {
        var x = Math.Abs((cell % grid.Width) - (goal % grid.Width));
        var z = Math.Abs((cell / grid.Width) - (goal / grid.Width));
        return Eagerness * (Math.Max(x, z) + ((Diagonal - 1) * Math.Min(x, z)));
    }
}

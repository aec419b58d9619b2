using System.Numerics;

namespace Driftrow.Engine.Walking;

/// <summary>The navigation grid. Each cell has a ground height and, if it is walkable, the id of its connected region.</summary>
internal sealed class WalkGrid
{
    public const float CellSize = 0.5f;

    private readonly float left;
    private readonly float near;

    /// <summary>The ground height of each cell; NaN where there is no ground.</summary>
    private readonly float[] heights;

    /// <summary>The region id of each cell. Cells with the same id are connected; 0 is not walkable.</summary>
    private readonly ushort[] regions;

    public WalkGrid(float left, float near, int width, int depth, float[] heights, ushort[] regions)
    {
        this.left = left;
        this.near = near;
        this.heights = heights;
        this.regions = regions;
        Width = width;
        Depth = depth;
    }

    public int Width { get; }

    public int Depth { get; }

    public int Count => regions.Length;

    public ushort RegionOf(int cell) => regions[cell];

    public Vector3 CenterOf(int cell) =>
        new(left + (((cell % Width) + 0.5f) * CellSize), heights[cell], near + (((cell / Width) + 0.5f) * CellSize));

    /// <summary>The ground height at a position; null where there is no ground.</summary>
    public float? HeightAt(Vector3 place)
    {
        var (x, z) = ColumnAndRow(place);
        if (x < 0 || z < 0 || x >= Width || z >= Depth)
            return null;
        var height = heights[x + (z * Width)];
        return float.IsNaN(height) ? null : height;
    }

    /// <summary>Whether a position is on the ground and clear of edges and obstacles.</summary>
    public bool IsWalkable(Vector3 place)
    {
        var (x, z) = ColumnAndRow(place);
        return x >= 0 && z >= 0 && x < Width && z < Depth && regions[x + (z * Width)] != 0;
    }

    /// <summary>The walkable cell nearest to a position, or -1 when there is none in range.</summary>
    /// <param name="place">The position; its height is ignored.</param>
    /// <param name="reach">The maximum distance.</param>
    /// <param name="region">The region that the cell must belong to; 0 for any.</param>
    public int Nearest(Vector3 place, float reach, ushort region = 0)
    {
        var (column, row) = ColumnAndRow(place);
        var best = -1;
        var bestDistance = reach * reach;
        // Search in growing rings until no nearer cell is possible.
        var rings = (int)MathF.Ceiling(MathF.Min(reach, (Width + Depth) * CellSize) / CellSize) + 1;
        for (var ring = 0; ring <= rings && (best < 0 || (ring - 1) * CellSize <= MathF.Sqrt(bestDistance)); ring++)
        {
            for (var z = row - ring; z <= row + ring; z++)
            {
                if (z < 0 || z >= Depth)
                    continue;
                var step = Math.Abs(z - row) == ring ? 1 : Math.Max(2 * ring, 1);
                for (var x = column - ring; x <= column + ring; x += step)
                    Try(x, z);
            }
        }

        return best;

        void Try(int x, int z)
        {
            if (x < 0 || x >= Width)
                return;
            var cell = x + (z * Width);
            if (regions[cell] == 0 || (region != 0 && regions[cell] != region))
                return;
            var way = CenterOf(cell) - place;
            var distance = (way.X * way.X) + (way.Z * way.Z);
            if (distance > bestDistance)
                return;
            best = cell;
            bestDistance = distance;
        }
    }

    /// <summary>Whether an agent can walk from one cell to another in a straight line.</summary>
    public bool IsStraight(int from, int to)
    {
        var (x, z) = (from % Width, from / Width);
        var goalX = to % Width;
        var goalZ = to / Width;
        var wayX = Math.Abs(goalX - x);
        var wayZ = Math.Abs(goalZ - z);
        var stepX = Math.Sign(goalX - x);
        var stepZ = Math.Sign(goalZ - z);
        var balance = wayX - wayZ;
        while (regions[x + (z * Width)] != 0)
        {
            if (x == goalX && z == goalZ)
                return true;
            var alongX = balance >= 0;
            var alongZ = balance <= 0;
            // A line that passes exactly through a corner needs both adjacent cells to be walkable.
            if (alongX && alongZ && (regions[x + stepX + (z * Width)] == 0 || regions[x + ((z + stepZ) * Width)] == 0))
                return false;
            if (alongX)
            {
                x += stepX;
                balance -= 2 * wayZ;
            }

            if (!alongZ)
                continue;
            z += stepZ;
            balance += 2 * wayX;
        }

        return false;
    }

    private (int Column, int Row) ColumnAndRow(Vector3 place) =>
        ((int)MathF.Floor((place.X - left) / CellSize), (int)MathF.Floor((place.Z - near) / CellSize));
}

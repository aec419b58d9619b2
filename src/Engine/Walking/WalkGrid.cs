using System.Numerics;

namespace Driftrow.Engine.Walking;

/// <summary>The navigation grid. Each cell has a ground height and, if it is walkable, the id of its connected region.</summary>
internal sealed class WalkGrid
{
    public const float CellSize = 0.5f;

    private readonly float minX;
    private readonly float minZ;

    /// <summary>The ground height of each cell; NaN where there is no ground.</summary>
    private readonly float[] heights;

    /// <summary>The region id of each cell. Cells with the same id are connected; 0 is not walkable.</summary>
    private readonly ushort[] regions;

    public WalkGrid(float minX, float minZ, int width, int depth, float[] heights, ushort[] regions)
    {
        this.minX = minX;
        this.minZ = minZ;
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
        new(minX + (((cell % Width) + 0.5f) * CellSize), heights[cell], minZ + (((cell / Width) + 0.5f) * CellSize));

    /// <summary>The ground height at a position; null where there is no ground.</summary>
    public float? HeightAt(Vector3 position)
    {
        var (x, z) = ColumnAndRow(position);
        if (x < 0 || z < 0 || x >= Width || z >= Depth)
            return null;
        var height = heights[x + (z * Width)];
        return float.IsNaN(height) ? null : height;
    }

    /// <summary>Whether a position is on the ground and clear of edges and obstacles.</summary>
    public bool IsWalkable(Vector3 position)
    {
        var (x, z) = ColumnAndRow(position);
        return x >= 0 && z >= 0 && x < Width && z < Depth && regions[x + (z * Width)] != 0;
    }

    /// <summary>The walkable cell nearest to a position, or -1 when there is none in range.</summary>
    /// <param name="position">The position; its height is ignored.</param>
    /// <param name="maxDistance">The maximum distance.</param>
    /// <param name="region">The region that the cell must belong to; 0 for any.</param>
    public int Nearest(Vector3 position, float maxDistance, ushort region = 0)
    {
        var (column, row) = ColumnAndRow(position);
        var best = -1;
        var bestDistance = maxDistance * maxDistance;
        // Search in growing rings until no nearer cell is possible.
        var rings = (int)MathF.Ceiling(MathF.Min(maxDistance, (Width + Depth) * CellSize) / CellSize) + 1;
        for (var ring = 0; ring <= rings && (best < 0 || (ring - 1) * CellSize <= MathF.Sqrt(bestDistance)); ring++)
        {
            for (var z = row - ring; z <= row + ring; z++)
            {
                if (z < 0 || z >= Depth)
                    continue;
                var step = Math.Abs(z - row) == ring ? 1 : Math.Max(2 * ring, 1);
                for (var x = column - ring; x <= column + ring; x += step)
                    Consider(x, z);
            }
        }

        return best;

        void Consider(int x, int z)
        {
            if (x < 0 || x >= Width)
                return;
            var cell = x + (z * Width);
            if (regions[cell] == 0 || (region != 0 && regions[cell] != region))
                return;
            var offset = CenterOf(cell) - position;
            var distance = (offset.X * offset.X) + (offset.Z * offset.Z);
            if (distance > bestDistance)
                return;
            best = cell;
            bestDistance = distance;
        }
    }

    /// <summary>Whether an agent can walk from one cell to another in a straight line.</summary>
    public bool HasStraightPath(int from, int to)
    {
        var (x, z) = (from % Width, from / Width);
        var goalX = to % Width;
        var goalZ = to / Width;
        var distanceX = Math.Abs(goalX - x);
        var distanceZ = Math.Abs(goalZ - z);
        var stepX = Math.Sign(goalX - x);
        var stepZ = Math.Sign(goalZ - z);
        var error = distanceX - distanceZ;
        while (regions[x + (z * Width)] != 0)
        {
            if (x == goalX && z == goalZ)
                return true;
            var alongX = error >= 0;
            var alongZ = error <= 0;
            // A line that passes exactly through a corner needs both adjacent cells to be walkable.
            if (alongX && alongZ && (regions[x + stepX + (z * Width)] == 0 || regions[x + ((z + stepZ) * Width)] == 0))
                return false;
            if (alongX)
            {
                x += stepX;
                error -= 2 * distanceZ;
            }

            if (!alongZ)
                continue;
            z += stepZ;
            error += 2 * distanceX;
        }

        return false;
    }

    private (int Column, int Row) ColumnAndRow(Vector3 position) =>
        ((int)MathF.Floor((position.X - minX) / CellSize), (int)MathF.Floor((position.Z - minZ) / CellSize));
}

/*
 * Rasterises ground boxes and obstacles into the height and region arrays of a WalkGrid. Build is
 * the entry point and creates one builder per grid, whose arrays pass to the result without a
 * copy. Its passes must run in order, since each reads what the former wrote: heights first, then
 * a walkable mark on cells away from edges, then removal of the marks near obstacles, and last the
 * replacement of the remaining marks by region ids.
 */
using System.Numerics;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Physics;

namespace Driftrow.Engine.Walking;

/// <summary>Builds a <see cref="WalkGrid"/> from ground boxes and obstacles.</summary>
internal sealed class WalkGridBuilder
{
    private const float CellSize = WalkGrid.CellSize;

    /// <summary>An obstacle blocks a cell if its top is above step height and its bottom is below head height.</summary>
    private const float StepHeight = 0.35f;
    private const float HeadHeight = 1;

    private readonly float minX;
    private readonly float minZ;
    private readonly int width;
    private readonly int depth;
    private readonly float[] heights;
    private readonly ushort[] regions;

    private WalkGridBuilder(Box bounds)
    {
        minX = bounds.Min.X;
        minZ = bounds.Min.Z;
        // Rounds up so that a partly covered last cell is kept: 4.2 units give 9 cells. A negative
        // size gives an empty grid.
        width = Math.Max((int)MathF.Ceiling(bounds.Size.X / CellSize), 0);
        depth = Math.Max((int)MathF.Ceiling(bounds.Size.Z / CellSize), 0);
        heights = new float[width * depth];
        regions = new ushort[width * depth];
        // NaN stands for no ground. Comparisons with it are false, which AddGround and
        // IsAwayFromEdge rely on.
        Array.Fill(heights, float.NaN);
    }

    public static WalkGrid Build(IReadOnlyList<WalkBox> boxes, Box bounds, List<CollisionShape> obstacles, float radius)
    {
        var builder = new WalkGridBuilder(bounds);
        foreach (var box in boxes)
        {
            var shape = CollisionShape.Box(box.LocalToWorld, Vector3.Zero, box.Size);
            if (shape.Top >= bounds.Min.Y && shape.Top <= bounds.Max.Y)
                builder.AddGround(shape);
        }

        builder.MarkWalkable(radius);
        foreach (var obstacle in obstacles)
            builder.Block(obstacle, radius);
        builder.NumberRegions();
        return new WalkGrid(builder.minX, builder.minZ, builder.width, builder.depth, builder.heights, builder.regions);
    }

    private void AddGround(in CollisionShape ground)
    {
        foreach (var (cell, x, z) in CellsUnder(ground, 0))
        {
            // The negated comparison also holds for NaN, so the first box sets the height; after
            // that only a higher one replaces it. The cell's centre decides whether the box covers
            // it.
            if (ground.Distance(x, z) <= 0 && !(heights[cell] >= ground.Top))
                heights[cell] = ground.Top;
        }
    }

    /// <summary>Marks the cells that are far enough from the edge of the ground as walkable.</summary>
    private void MarkWalkable(float radius)
    {
        // Whole cells, rounded to the nearest: a radius of 0.4 gives 1, 0.2 gives 0.
        var cells = (int)MathF.Round(radius / CellSize);
        for (var cell = 0; cell < heights.Length; cell++)
        {
            // The maximum value marks a walkable cell that has no region id yet.
            if (!float.IsNaN(heights[cell]) && IsAwayFromEdge(cell, cells))
                regions[cell] = ushort.MaxValue;
        }
    }

    private bool IsAwayFromEdge(int cell, int margin)
    {
        var (x, z) = (cell % width, cell / width);
        // The grid's border counts as an edge. This also keeps the indices below in range.
        if (x < margin || z < margin || x >= width - margin || z >= depth - margin)
            return false;
        for (var row = z - margin; row <= z + margin; row++)
        {
            for (var column = x - margin; column <= x + margin; column++)
            {
                // Negated so that a neighbour without ground fails too, as does a height
                // difference above a step.
                if (!(MathF.Abs(heights[column + (row * width)] - heights[cell]) <= StepHeight))
                    return false;
            }
        }

        return true;
    }

    private void Block(in CollisionShape obstacle, float radius)
    {
        foreach (var (cell, x, z) in CellsUnder(obstacle, radius))
        {
            if (regions[cell] == 0 || obstacle.Distance(x, z) >= radius)
                continue;
            // With ground at 0, an obstacle with its top at 0.3 is stepped over, and one with its
            // bottom at 1 is walked under.
            if (obstacle.Top > heights[cell] + StepHeight && obstacle.Bottom < heights[cell] + HeadHeight)
                regions[cell] = 0;
        }
    }

    private void NumberRegions()
    {
        ushort number = 0;
        var open = new Stack<int>();
        for (var first = 0; first < regions.Length; first++)
        {
            if (regions[first] != ushort.MaxValue)
                continue;
            // Incremented before use, so ids start at 1 and 0 stays not walkable.
            number++;
            AddToRegion(first);
            // Flood fill over the four sides only. Cells that touch just at a corner stay
            // unconnected, as the path search doesn't cut corners either.
            while (open.TryPop(out var cell))
            {
                var x = cell % width;
                // The column checks prevent a step from wrapping into the adjacent row.
                if (x > 0)
                    AddToRegion(cell - 1);
                if (x < width - 1)
                    AddToRegion(cell + 1);
                if (cell >= width)
                    AddToRegion(cell - width);
                if (cell < regions.Length - width)
                    AddToRegion(cell + width);
            }
        }

        void AddToRegion(int cell)
        {
            if (regions[cell] != ushort.MaxValue)
                return;
            // Numbered before it is pushed, so no cell enters the stack twice.
            regions[cell] = number;
            open.Push(cell);
        }
    }

    /// <summary>The cells within a footprint's bounds plus a margin, with their centres.</summary>
    private IEnumerable<(int Cell, float X, float Z)> CellsUnder(CollisionShape shape, float margin)
    {
        var (fromX, toX) = CellRange(shape.X - minX, shape.ExtentX + margin, width);
        var (fromZ, toZ) = CellRange(shape.Z - minZ, shape.ExtentZ + margin, depth);
        for (var z = fromZ; z <= toZ; z++)
        {
            for (var x = fromX; x <= toX; x++)
            {
                yield return (x + (z * width), minX + ((x + 0.5f) * CellSize), minZ + ((z + 0.5f) * CellSize));
            }
        }
    }

    /// <summary>
    /// Clamped to the grid. A footprint entirely outside gives From above To, so the loops yield
    /// nothing.
    /// </summary>
    private static (int From, int To) CellRange(float center, float extent, int count) =>
        (Math.Max((int)MathF.Floor((center - extent) / CellSize), 0), Math.Min((int)MathF.Floor((center + extent) / CellSize), count - 1));
}

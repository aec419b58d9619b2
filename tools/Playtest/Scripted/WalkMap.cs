using System.Numerics;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Physics;

namespace Driftrow.Playtest.Scripted;

/// <summary>A grid of walkable cells, built by raycasting against the raft's ground and obstacles.</summary>
internal sealed class WalkMap
{
    /// <summary>Distance between neighbouring cells.</summary>
    private const float CellSize = 0.25f;

    /// <summary>Distance between neighbouring ground samples.</summary>
    private const float SampleSpacing = CellSize / SamplesPerCell;
    private const int SamplesPerCell = 2;

    /// <summary>Minimum distance from obstacles.</summary>
    private const float Clearance = 0.45f;

    /// <summary>Height of the horizontal rays that check the clearance.</summary>
    private const float ClearanceRayHeight = 0.4f;

    private const float TileSize = 4;
    private const float RayStartHeight = 8;
    private const float MaxStepHeight = 0.3f;
    private const float Diagonal = 1.4142f;

    private static readonly int solidLayers = Layers.Mask("World", "Default");

    private readonly Vector2 corner;
    private readonly int columns;
    private readonly int rows;
    private readonly bool[] free;

    /// <param name="tiles">The centres of the tiles that have ground.</param>
    public WalkMap(IReadOnlyCollection<Vector3> tiles)
    {
        // Offset by half a sample, so that no ray hits the exact edge of a tile.
        corner = new Vector2(tiles.Min(static t => t.X), tiles.Min(static t => t.Z)) - new Vector2((TileSize - SampleSpacing) / 2);
        var far = new Vector2(tiles.Max(static t => t.X), tiles.Max(static t => t.Z)) + new Vector2(TileSize / 2);
        columns = (int)((far.X - corner.X) / CellSize) + 1;
        rows = (int)((far.Y - corner.Y) / CellSize) + 1;
        free = FindFreeCells(tiles);
    }

    public int Count => free.Length;

    public Vector3 PositionOf(int cell) => new(corner.X + (cell % columns * CellSize), 0, corner.Y + (cell / columns * CellSize));

    /// <summary>Returns the free cell nearest to a position.</summary>
    public int Nearest(Vector3 position)
    {
        var best = -1;
        var bestDistance = float.MaxValue;
        for (var cell = 0; cell < free.Length; cell++)
        {
            if (!free[cell])
                continue;
            var distance = Vector3.DistanceSquared(PositionOf(cell), position with { Y = 0 });
            if (distance < bestDistance)
            {
                best = cell;
                bestDistance = distance;
            }
        }

        return best;
    }

    /// <summary>Returns a cell's free neighbours and their distances. Diagonal moves do not cut corners.</summary>
    public IEnumerable<(int Cell, float Distance)> Neighbours(int cell)
    {
        var (column, row) = (cell % columns, cell / columns);
        for (var z = -1; z <= 1; z++)
        {
            for (var x = -1; x <= 1; x++)
            {
                if ((x == 0 && z == 0) || !IsFree(column + x, row + z))
                    continue;
                if (x == 0 || z == 0)
                    yield return (cell + x + (z * columns), CellSize);
                else if (IsFree(column + x, row) && IsFree(column, row + z))
                    yield return (cell + x + (z * columns), CellSize * Diagonal);
            }
        }
    }

    /// <summary>Draws the map as text, far side on top, with an X at the given position.</summary>
    public string Draw(Vector3 mark)
    {
        var marked = Nearest(mark);
        return string.Join(
            '\n',
            Enumerable
                .Range(0, rows)
                .Reverse()
                .Select(row =>
                    string.Concat(
                        Enumerable
                            .Range(row * columns, columns)
                            .Select(cell =>
                                cell == marked ? 'X'
                                : free[cell] ? '.'
                                : '#'
                            )
                    )
                )
        );
    }

    private bool IsFree(int column, int row) => column >= 0 && row >= 0 && column < columns && row < rows && free[column + (row * columns)];

    /// <summary>Returns the free cells within a distance of a position.</summary>
    public IEnumerable<int> Within(Vector3 position, float distance)
    {
        var column = (int)((position.X - corner.X) / CellSize);
        var row = (int)((position.Z - corner.Y) / CellSize);
        var radius = (int)(distance / CellSize) + 1;
        for (var z = Math.Max(0, row - radius); z <= Math.Min(rows - 1, row + radius); z++)
        {
            for (var x = Math.Max(0, column - radius); x <= Math.Min(columns - 1, column + radius); x++)
            {
                var cell = x + (z * columns);
                if (free[cell] && Vector3.DistanceSquared(PositionOf(cell), position with { Y = 0 }) <= distance * distance)
                    yield return cell;
            }
        }
    }

    /// <summary>
    /// Samples the ground of each tile with downward rays, and returns for each cell whether it is flat and clear of obstacles.
    /// </summary>
    private bool[] FindFreeCells(IReadOnlyCollection<Vector3> tiles)
    {
        const int SamplesPerTile = (int)(TileSize / SampleSpacing);
        var width = columns * SamplesPerCell;
        var flat = new bool[width * rows * SamplesPerCell];
        foreach (var tile in tiles)
        {
            var left = FirstSampleIndex(tile.X - corner.X);
            var near = FirstSampleIndex(tile.Z - corner.Y);
            for (var i = 0; i < SamplesPerTile * SamplesPerTile; i++)
            {
                var (x, z) = (left + (i % SamplesPerTile), near + (i / SamplesPerTile));
                var from = new Vector3(corner.X + (x * SampleSpacing), RayStartHeight, corner.Y + (z * SampleSpacing));
                flat[x + (z * width)] =
                    PhysicsRay.First(Ray.Down(from), RayStartHeight * 2, out var hit, solidLayers) && hit.Point.Y < MaxStepHeight;
            }
        }

        return
        [
            .. Enumerable
                .Range(0, columns * rows)
                .Select(cell =>
                    IsFlatAround(flat, width, cell % columns * SamplesPerCell, cell / columns * SamplesPerCell)
                    && !IsNearObstacle(PositionOf(cell))
                ),
        ];
    }

    /// <summary>Whether an obstacle is within the clearance in any of eight directions.</summary>
    private static bool IsNearObstacle(Vector3 cell)
    {
        for (var i = 0; i < 8; i++)
        {
            var (z, x) = MathF.SinCos(MathF.Tau * i / 8);
            if (PhysicsRay.Any(new Ray(cell with { Y = ClearanceRayHeight }, new Vector3(x, 0, z)), Clearance, solidLayers))
                return true;
        }

        return false;
    }

    /// <summary>Returns the index of a tile's first sample, given the distance from the grid's corner to the tile's centre.</summary>
    private static int FirstSampleIndex(float distance) => (int)MathF.Round((distance - ((TileSize - SampleSpacing) / 2)) / SampleSpacing);

    private static bool IsFlatAround(bool[] flat, int width, int column, int row)
    {
        const int Radius = 3;
        if (!flat[column + (row * width)])
            return false;
        var height = flat.Length / width;
        for (var z = -Radius; z <= Radius; z++)
        {
            for (var x = -Radius; x <= Radius; x++)
            {
                if ((x * x) + (z * z) > Radius * Radius)
                    continue;
                if (column + x < 0 || row + z < 0 || column + x >= width || row + z >= height || !flat[column + x + ((row + z) * width)])
                    return false;
            }
        }

        return true;
    }
}

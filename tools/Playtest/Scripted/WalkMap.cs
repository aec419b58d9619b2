using System.Numerics;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Physics;

namespace Driftrow.Playtest.Scripted;

/// <summary>A grid of walkable cells, built by raycasting against the raft's ground and obstacles.</summary>
internal sealed class WalkMap
{
    /// <summary>Distance between neighbouring cells.</summary>
    private const float Spacing = 0.25f;

    /// <summary>Distance between neighbouring ground samples.</summary>
    private const float Grain = Spacing / Fineness;
    private const int Fineness = 2;

    /// <summary>Minimum distance from obstacles.</summary>
    private const float Elbow = 0.45f;

    /// <summary>Height of the horizontal rays that check the clearance.</summary>
    private const float Hip = 0.4f;

    private const float TileSize = 4;
    private const float Sky = 8;
    private const float Step = 0.3f;
    private const float Diagonal = 1.4142f;

    private static readonly int solid = Layers.Mask("World", "Default");

    private readonly Vector2 corner;
    private readonly int columns;
    private readonly int rows;
    private readonly bool[] free;

    /// <param name="tiles">The centres of the tiles that have ground.</param>
    public WalkMap(IReadOnlyCollection<Vector3> tiles)
    {
        // Offset by half a sample, so that no ray hits the exact edge of a tile.
        corner = new Vector2(tiles.Min(static t => t.X), tiles.Min(static t => t.Z)) - new Vector2((TileSize - Grain) / 2);
        var far = new Vector2(tiles.Max(static t => t.X), tiles.Max(static t => t.Z)) + new Vector2(TileSize / 2);
        columns = (int)((far.X - corner.X) / Spacing) + 1;
        rows = (int)((far.Y - corner.Y) / Spacing) + 1;
        free = Survey(tiles);
    }

    public int Count => free.Length;

    public Vector3 PlaceOf(int spot) => new(corner.X + (spot % columns * Spacing), 0, corner.Y + (spot / columns * Spacing));

    /// <summary>Returns the free cell nearest to a position.</summary>
    public int Nearest(Vector3 place)
    {
        var best = -1;
        var bestDistance = float.MaxValue;
        for (var spot = 0; spot < free.Length; spot++)
        {
            if (!free[spot])
                continue;
            var distance = Vector3.DistanceSquared(PlaceOf(spot), place with { Y = 0 });
            if (distance < bestDistance)
            {
                best = spot;
                bestDistance = distance;
            }
        }

        return best;
    }

    /// <summary>Returns a cell's free neighbours and their distances. Diagonal moves do not cut corners.</summary>
    public IEnumerable<(int Spot, float Way)> Around(int spot)
    {
        var (column, row) = (spot % columns, spot / columns);
        for (var z = -1; z <= 1; z++)
        {
            for (var x = -1; x <= 1; x++)
            {
                if ((x == 0 && z == 0) || !IsFree(column + x, row + z))
                    continue;
                if (x == 0 || z == 0)
                    yield return (spot + x + (z * columns), Spacing);
                else if (IsFree(column + x, row) && IsFree(column, row + z))
                    yield return (spot + x + (z * columns), Spacing * Diagonal);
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
                            .Select(spot =>
                                spot == marked ? 'X'
                                : free[spot] ? '.'
                                : '#'
                            )
                    )
                )
        );
    }

    private bool IsFree(int column, int row) => column >= 0 && row >= 0 && column < columns && row < rows && free[column + (row * columns)];

    /// <summary>Returns the free cells within a distance of a position.</summary>
    public IEnumerable<int> Within(Vector3 place, float distance)
    {
        var column = (int)((place.X - corner.X) / Spacing);
        var row = (int)((place.Z - corner.Y) / Spacing);
        var reach = (int)(distance / Spacing) + 1;
        for (var z = Math.Max(0, row - reach); z <= Math.Min(rows - 1, row + reach); z++)
        {
            for (var x = Math.Max(0, column - reach); x <= Math.Min(columns - 1, column + reach); x++)
            {
                var spot = x + (z * columns);
                if (free[spot] && Vector3.DistanceSquared(PlaceOf(spot), place with { Y = 0 }) <= distance * distance)
                    yield return spot;
            }
        }
    }

    /// <summary>
    /// Samples the ground of each tile with downward rays, and returns for each cell whether it is flat and clear of obstacles.
    /// </summary>
    private bool[] Survey(IReadOnlyCollection<Vector3> tiles)
    {
        const int Looks = (int)(TileSize / Grain);
        var width = columns * Fineness;
        var flat = new bool[width * rows * Fineness];
        foreach (var tile in tiles)
        {
            var left = Index(tile.X - corner.X);
            var near = Index(tile.Z - corner.Y);
            for (var i = 0; i < Looks * Looks; i++)
            {
                var (x, z) = (left + (i % Looks), near + (i / Looks));
                var from = new Vector3(corner.X + (x * Grain), Sky, corner.Y + (z * Grain));
                flat[x + (z * width)] = PhysicsRay.First(Ray.Down(from), Sky * 2, out var hit, solid) && hit.Point.Y < Step;
            }
        }

        return
        [
            .. Enumerable
                .Range(0, columns * rows)
                .Select(spot => HasRoom(flat, width, spot % columns * Fineness, spot / columns * Fineness) && !IsTight(PlaceOf(spot))),
        ];
    }

    /// <summary>Whether an obstacle is within the clearance in any of eight directions.</summary>
    private static bool IsTight(Vector3 spot)
    {
        for (var i = 0; i < 8; i++)
        {
            var (z, x) = MathF.SinCos(MathF.Tau * i / 8);
            if (PhysicsRay.Any(new Ray(spot with { Y = Hip }, new Vector3(x, 0, z)), Elbow, solid))
                return true;
        }

        return false;
    }

    /// <summary>Returns the index of a tile's first sample, given the distance from the grid's corner to the tile's centre.</summary>
    private static int Index(float distance) => (int)MathF.Round((distance - ((TileSize - Grain) / 2)) / Grain);

    private static bool HasRoom(bool[] flat, int width, int column, int row)
    {
        const int Reach = 3;
        if (!flat[column + (row * width)])
            return false;
        var height = flat.Length / width;
        for (var z = -Reach; z <= Reach; z++)
        {
            for (var x = -Reach; x <= Reach; x++)
            {
                if ((x * x) + (z * z) > Reach * Reach)
                    continue;
                if (column + x < 0 || row + z < 0 || column + x >= width || row + z >= height || !flat[column + x + ((row + z) * width)])
                    return false;
            }
        }

        return true;
    }
}

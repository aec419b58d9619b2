/// <summary>The part of the world that the map shows, in cells as large as a tile.</summary>
/// <param name="Min">The lowest middle of a tile, x and z.</param>
/// <param name="Max">The highest.</param>
public sealed record MapGrid(Vector2 Min, Vector2 Max)
{
    /// <summary>Width and height of the picture in pixels.</summary>
    public const int PictureSize = 1024;

    private const float TileSize = 4;

    /// <summary>How many cells there are across and up.</summary>
    public Vector2 Cells => (Max - Min + new Vector2(TileSize)) / TileSize;

    /// <summary>Pixels for a cell.</summary>
    public float TileScale => PictureSize / MathF.Max(Cells.X, Cells.Y);

    /// <summary>What keeps a map that is not square in the middle; x to the right, y down, in pixels.</summary>
    public Vector2 CenterOffset
    {
        get
        {
            var spare = (Cells.Y - Cells.X) / 2 * TileScale;
            return spare > 0 ? new Vector2(spare, 0) : new Vector2(0, spare);
        }
    }

    /// <summary>The world's origin is always inside.</summary>
    public static MapGrid Around(IEnumerable<Vector3> places)
    {
        var (min, max) = (Vector2.Zero, Vector2.Zero);
        foreach (var place in places)
        {
            var flat = new Vector2(place.X, place.Z);
            (min, max) = (Vector2.Min(min, flat), Vector2.Max(max, flat));
        }

        return new MapGrid(min, max);
    }

    /// <summary>A place in the world as cells from the lower left corner.</summary>
    public Vector2 CellOf(Vector3 place) => (new Vector2(place.X, place.Z) - Min + new Vector2(TileSize / 2)) / TileSize;

    /// <summary>The same as a share of the whole, kept inside.</summary>
    public Vector2 ShareOf(Vector3 place) => Vector2.Clamp(CellOf(place) / Cells, Vector2.Zero, Vector2.One);
}

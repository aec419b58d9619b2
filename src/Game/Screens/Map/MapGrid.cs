/// <summary>The part of the world that the map shows, in cells as large as a tile.</summary>
/// <param name="Min">The minimum x and z of the tile centres.</param>
/// <param name="Max">The maximum x and z of the tile centres.</param>
public sealed record MapGrid(Vector2 Min, Vector2 Max)
{
    /// <summary>Width and height of the map texture in pixels.</summary>
    public const int TextureSize = 1024;

    private const float TileSize = 4;

    /// <summary>The number of columns and rows.</summary>
    public Vector2 Cells => (Max - Min + new Vector2(TileSize)) / TileSize;

    /// <summary>Pixels per cell.</summary>
    public float TileScale => TextureSize / MathF.Max(Cells.X, Cells.Y);

    /// <summary>The offset that centres a non-square map, in pixels; x points right and y down.</summary>
    public Vector2 CenterOffset
    {
        get
        {
            var spare = (Cells.Y - Cells.X) / 2 * TileScale;
            return spare > 0 ? new Vector2(spare, 0) : new Vector2(0, spare);
        }
    }

    /// <summary>Creates a grid that contains the given positions and the world origin.</summary>
    public static MapGrid Around(IEnumerable<Vector3> positions)
    {
        var (min, max) = (Vector2.Zero, Vector2.Zero);
        foreach (var position in positions)
        {
            var flat = new Vector2(position.X, position.Z);
            (min, max) = (Vector2.Min(min, flat), Vector2.Max(max, flat));
        }

        return new MapGrid(min, max);
    }

    /// <summary>Converts a world position to cell coordinates, measured from the lower left corner.</summary>
    public Vector2 CellOf(Vector3 position) => (new Vector2(position.X, position.Z) - Min + new Vector2(TileSize / 2)) / TileSize;

    /// <summary>Converts a world position to grid coordinates normalized and clamped to 0..1.</summary>
    public Vector2 NormalizedPositionOf(Vector3 position) => Vector2.Clamp(CellOf(position) / Cells, Vector2.Zero, Vector2.One);
}

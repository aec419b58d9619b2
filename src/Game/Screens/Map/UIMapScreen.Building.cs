// Drawing the map texture.
public sealed partial class UIMapScreen
{
    /// <summary>A locked tile next to an owned one is shown when fewer than this many more tiles are required for it.</summary>
    private const int TilePreviewRange = 15;

    /// <summary>
    /// Larger than the scale of 1 used for tiles, so a rim of the background shows around them.
    /// </summary>
    private const float BackgroundScale = 1.3f;
    private const float MarkScale = 0.6f;

    /// <summary>The grid that contains the shown tiles.</summary>
    public MapGrid Grid { get; private set; } = MapGrid.Around([]);

    /// <summary>
    /// Active tiles pass and broken ones fail. Any other tile passes if it meets its unlock
    /// requirements, or if it has an unlocked neighbour and the owned count is close enough: a tile
    /// that requires 40 shows from 26 owned tiles, since 26 &gt; 40 - 15, but not at 25.
    /// </summary>
    public static bool CanShowTile(BaseWorldSegment tile) =>
        tile.state switch
        {
            BaseWorldSegment.State.ACTIVE => true,
            BaseWorldSegment.State.BROKEN => false,
            _ => tile.MeetsUnlockRequirements()
                || (
                    BaseWorldSegment.numOwnedTiles > tile.requireNumOwnedTiles - TilePreviewRange && tile.CheckForNeighbouringUnlockedTile()
                ),
        };

    public Texture TileTexture(BaseWorldSegment tile)
    {
        // The list patterns match only non-empty lists, so a sale hut or warehouse without
        // resources gives null here instead of failing on its first entry.
        ResourceManager.Type? resource = tile.building switch
        {
            ProductionBuilding producer => producer.resourceType,
            SaleBuilding { acceptedResources: [var first, ..] } => first,
            WarehouseBuilding { collections: [var first, ..] } => first.resource,
            _ => null,
        };
        var ground = resource is { } type ? ResourceManager.GetData(type)?.mapBGTexture : null;
        return ground ?? (tile.state == BaseWorldSegment.State.ACTIVE ? texNormalTile : texTransparent);
    }

    private Texture? BuildingTexture(BaseWorldSegment tile) =>
        tile.building switch
        {
            WarehouseBuilding => texWarehouseBuilding,
            SaleBuilding => texGenericBuilding,
            ProductionBuilding producer => ResourceManager.GetData(producer.resourceType)?.icon?.Texture,
            _ => null,
        };

    private void BuildMap()
    {
        var tiles = BaseWorldSegment.objects.FindAll(CanShowTile);
        Grid = MapGrid.Around(tiles.Select(static tile => tile.Transform.Position));
        EngineLog.Info($"map center offset: {Grid.CenterOffset}");
        mapRenderer.Begin(Grid);
        // A separate pass before the tiles: the oversized backgrounds can reach into neighbouring
        // cells and would cover tiles that were already drawn.
        foreach (var tile in tiles)
        {
            if (tile.state == BaseWorldSegment.State.ACTIVE)
                mapRenderer.Draw(texBackground, tile.Transform.Position, BackgroundScale);
        }

        foreach (var tile in tiles)
            DrawTile(tile);
        // The player's mark comes after the tiles so that none of them hides it.
        if (Player.instance is { } player)
            mapRenderer.Draw(texPlayerPosition, player.Transform.Position, MarkScale);
        map.Texture = mapRenderer.Finish();
    }

    private void DrawTile(BaseWorldSegment tile)
    {
        var position = tile.Transform.Position;
        mapRenderer.Draw(TileTexture(tile), position, 1);
        if (BuildingTexture(tile) is { } building)
            mapRenderer.Draw(building, position, 1);
        // Drawn last, so that the mark lies above the ground and the building icon.
        if (tile.state == BaseWorldSegment.State.INACTIVE)
            mapRenderer.Draw(texUnlockTile, position, MarkScale);
    }
}

/// <summary>The map screen: a top-down drawing of the raft and its islands.</summary>
public sealed class UIMapScreen : UIBaseScreen
{
    /// <summary>A locked tile next to an owned one is shown when fewer than this many more tiles are required for it.</summary>
    private const int TilePreviewRange = 15;

    private const float BackgroundScale = 1.3f;
    private const float MarkScale = 0.6f;

    private static readonly Vector3 cameraOffset = new(0, 7.7f, -10);
    private static readonly Vector3 cameraLookOffset = new(0, 4.05f, 0);

    /// <summary>Drawn under owned tiles, a little larger than they are.</summary>
    public Texture texBackground = null!;

    public Texture texTransparent = null!;
    public Texture texNormalTile = null!;

    /// <summary>The icon for sale huts.</summary>
    public Texture texGenericBuilding = null!;

    public Texture texWarehouseBuilding = null!;

    /// <summary>The icon for tiles that are not owned yet.</summary>
    public Texture texUnlockTile = null!;

    public Texture texPlayerPosition = null!;
    public ScrollView scrollView = null!;
    public RawImage map = null!;

    private readonly MapRenderer mapRenderer = new();

    public static UIMapScreen? instance => SceneSingleton<UIMapScreen>.Current;

    /// <summary>The grid that contains the shown tiles.</summary>
    public MapGrid Grid { get; private set; } = MapGrid.Around([]);

    public override void Show()
    {
        // Comes before the HUD is hidden, because other screens such as UIMinimap show the HUD
        // again in their OnClosing.
        Host.Current.Get<OpenScreens>().CloseAll();
        base.Show();
        EnableButtons();
        EngineLog.Info("changing camera");
        UIHudScreen.instance?.HideInstant();
        if (Player.instance is { } player)
            BorrowedCamera.Take(this, player.Transform, cameraOffset, cameraLookOffset, hidesGoods: false);
        // The map is drawn once for each opening: tiles that change and a player who moves while
        // it is open appear only at the next Show.
        BuildMap();
    }

    public override void OnShowAnimationFinished()
    {
        base.OnShowAnimationFinished();
        // Scrolling is enabled only once the animation has ended, and OnClosing disables it again
        // for the next opening.
        scrollView.Enabled = true;
    }

    public void OnClickClose() => Hide();

    /// <summary>Opens the minimap without waiting for the hide animation, since zones and offers could trigger in between.</summary>
    public void OnClickOverview()
    {
        // Hiding comes first: OnClosing shows the HUD, and the minimap's Show must hide it
        // afterwards.
        Hide();
        UIMinimap.instance?.Show();
    }

    /// <summary>
    /// The preview test is strict: a tile that requires 20 needs at least 6 owned tiles, as 5 &gt;
    /// 20 - 15 is false. Below a requirement of 15 the limit is negative, so an unlocked neighbour
    /// alone is enough.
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

    /// <summary>
    /// Picks the ground from the building's resource, whatever the tile's state. If there is no
    /// resource, no data for it or no texture in the data, an active tile gets texNormalTile and
    /// any other gets texTransparent.
    /// </summary>
    public Texture TileTexture(BaseWorldSegment tile)
    {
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

    protected override void OnCreated()
    {
        base.OnCreated();
        SceneSingleton<UIMapScreen>.Current = this;
    }

    protected override void OnClosing()
    {
        // Passes the same owner as Take in Show. It also runs when Show found no player and took
        // no camera.
        BorrowedCamera.GiveBack(this);
        UIHudScreen.instance?.Show();
        scrollView.Enabled = false;
    }

    private void BuildMap()
    {
        var tiles = BaseWorldSegment.objects.FindAll(CanShowTile);
        // Set before Begin, which needs it, and read by UIMapControls to size the map and to find
        // the player's scroll position.
        Grid = MapGrid.Around(tiles.Select(static tile => tile.Transform.Position));
        EngineLog.Info($"map center offset: {Grid.CenterOffset}");
        mapRenderer.Begin(Grid);
        foreach (var tile in tiles)
        {
            if (tile.state == BaseWorldSegment.State.ACTIVE)
                mapRenderer.Draw(texBackground, tile.Transform.Position, BackgroundScale);
        }

        // Tiles go above all the backgrounds, which are larger than a tile and can overlap its
        // neighbours.
        foreach (var tile in tiles)
            DrawTile(tile);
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
        if (tile.state == BaseWorldSegment.State.INACTIVE)
            mapRenderer.Draw(texUnlockTile, position, MarkScale);
    }

    /// <summary>
    /// Null means no icon, and DrawTile then skips it. This covers tiles with no building or
    /// another kind of building, and producers whose resource has no data or icon.
    /// </summary>
    private Texture? BuildingTexture(BaseWorldSegment tile) =>
        tile.building switch
        {
            WarehouseBuilding => texWarehouseBuilding,
            SaleBuilding => texGenericBuilding,
            ProductionBuilding producer => ResourceManager.GetData(producer.resourceType)?.icon?.Texture,
            _ => null,
        };
}

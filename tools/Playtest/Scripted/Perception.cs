/*
 * Turns live scene objects and HUD labels into plain values and small records from which the plans
 * choose their next action. The properties read the running game on access, so a plan that needs a
 * stable picture has to keep the result in a local. Amounts and prices are taken from label text
 * through ParseNumber and are only as precise as that text. The walk map is the one result cached
 * between calls, and Routes decides when to rebuild it.
 */
using System.Globalization;
using System.Numerics;
using Driftrow.Content.World;
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Ui;

namespace Driftrow.Playtest.Scripted;

/// <summary>Reads the game state for the automated players, limited to what a human player could see on screen.</summary>
internal sealed class Perception(HeadlessApp app)
{
    /// <summary>Seconds until a new tile has its full size.</summary>
    private const double TilePopUpSeconds = 1;

    /// <summary>
    /// Starts at (0, 0), so the first Routes access that finds ground counts as a change.
    /// </summary>
    private (int TileCount, int Broken) lastTileCounts;
    private double tilesChangedAt;
    /// <summary>
    /// Compared with tilesChangedAt to tell whether the cached map predates the end of the pop-up.
    /// </summary>
    private double mapBuiltAt;
    private WalkMap? walkMap;

    public string Text => app.ScreenText;

    /// <summary>
    /// A trip to the bonus island uses a separate player object, so distances and routes must start
    /// from whichever one is active.
    /// </summary>
    public Vector3 PlayerPosition => (IsOnBonusIsland ? BonusIslandPlayer.instance!.Transform : Player.instance!.Transform).Position;

    /// <summary>Whether the player cannot move, as during a dialogue.</summary>
    public bool IsFrozen => Player.instance!.isFrozen;

    public bool IsOnBonusIsland => BonusIslandPlayer.instance is { Object.IsActive: true };

    /// <summary>Positions of the full chests on the bonus island.</summary>
    public IEnumerable<Vector3> FullChests =>
        Producers.Where(static source => source is { Resource: "coin", IsFull: true }).Select(static source => source.Position);

    /// <summary>
    /// An element missing from the HUD gives a null label, which reads as 0 rather than failing.
    /// </summary>
    public double Money => ParseNumber(HudText("Money"));

    public int TileCount => (int)ParseNumber(HudText("Tiles"));

    /// <summary>The carried amount of each resource, read from the HUD's inventory list.</summary>
    public Dictionary<string, double> Carried => ReadInventory(UIHudScreen.instance!.inventoryDisplay!);

    /// <summary>
    /// Fullness comes from the visible harvest prompt. Crops is null for a producer harvested from
    /// one spot and a list, possibly empty, for a gathering producer; Earn chooses its harvesting
    /// method by that difference. The query runs again on each enumeration, which lets wait
    /// conditions see changes.
    /// </summary>
    public IEnumerable<ProducerInfo> Producers =>
        from producer in ProductionBuilding.objects
        where producer.Object.IsActive
        select new ProducerInfo(
            NameOf(producer.resourceType),
            producer.Transform.Position,
            producer.UIHarvestPrompt is { IsActive: true },
            producer is GatheringProducer
                ?
                [
                    .. producer
                        .harvestPoints.Where(static crop => crop.IsAlive() && crop.Object.IsActive)
                        .Select(static crop => crop.Position),
                ]
                : null
        );

    /// <summary>
    /// Huts without a menu trigger are left out, because there is no door to walk to. FillLevel is
    /// the highest ratio among a barn's baskets: 40 of 50 and 10 of 50 give 0.8. The divisor is at
    /// least 1, so a basket with a maximum of 0 cannot divide by zero. Huts other than barns report
    /// 0.
    /// </summary>
    public IEnumerable<HutInfo> Huts =>
        from hut in Scenes.FindAll<Hut>()
        let door = hut.GetInChildren<TriggerBuildingMenu>()
        where door != null
        select new HutInfo(
            hut is SaleBuilding ? HutInfoKind.Market
                : hut is WarehouseBuilding ? HutInfoKind.Barn
                : HutInfoKind.Workshop,
            door.Transform.Position,
            hut.affordablePrompt is { IsActive: true },
            hut switch
            {
                SaleBuilding market => [.. market.acceptedResources.Select(NameOf)],
                CraftBuilding workshop => [.. workshop.craftables.Select(static recipe => NameOf(recipe.inputResource.resource))],
                _ => [],
            },
            hut is StockHut { inventoryDisplay: { } baskets } ? ReadInventory(baskets) : [],
            hut is WarehouseBuilding barn
                ? barn.collections.Max(basket => (double)barn.inventory.GetResource(basket.resource) / Math.Max(1, basket.maxAmount))
                : 0
        );

    /// <summary>
    /// An inactive quest counts as Offered whatever its completed flag says, since that case is
    /// matched first. The requested resource is null unless the quest wants goods handed to the
    /// visitor.
    /// </summary>
    public IEnumerable<VisitorInfo> Visitors =>
        from visitor in Scenes.FindAll<QuestCharacter>()
        where visitor.interactionPoint.IsActive
        let wanted = visitor.Get<QuestHelperCollectResources>()
        select new VisitorInfo(
            visitor.quest.title,
            visitor.interactionPoint.Transform.Position,
            (visitor.quest.active, visitor.quest.completed) switch
            {
                (false, _) => VisitorState.Offered,
                (_, true) => VisitorState.Completed,
                _ => VisitorState.InProgress,
            },
            wanted is { collectionType: QuestHelperCollectResources.CollectionType.GIVE_TO_QUEST_CHARACTER }
                ? NameOf(wanted.resource)
                : null
        );

    /// <summary>Positions of the glittering quest items.</summary>
    public IEnumerable<Vector3> QuestItems =>
        from item in Scenes.FindAll<QuestCollectItem>()
        where item.Transform.Find("Glitter") is { Object.IsActive: true }
        select item.Transform.Position;

    /// <summary>Positions of golden tools and of loot birds that have landed on the raft.</summary>
    public IEnumerable<Vector3> Bonuses =>
        [
            .. Scenes.FindAll<GoldenTool>().Select(static tool => tool.Transform.Position),
            .. Scenes
                .FindAll<LootAnimal>()
                .Where(static bird => bird is { movementType: LootAnimal.MovementType.WANDER, wasUiShown: false })
                .Select(static bird => bird.Transform.Position),
        ];

    public Vector3? Shark => Scenes.FindFirst<Shark>()?.Transform.Position;

    /// <summary>Whether every tile of the raft is owned.</summary>
    public bool IsRaftComplete => BaseWorldSegment.objects.TrueForAll(static tile => tile.isOwned);

    public IEnumerable<Vector3> BrokenTiles =>
        BaseWorldSegment.objects.Where(static tile => tile.brokenModel.IsActive).Select(static tile => tile.Transform.Position);

    public bool IsOnLastRaft => PrestigeManager.prestigeAmount == PrestigeManager.instance!.maxPrestige;

    /// <summary>
    /// Signs without a positive price or without pay marks are dropped. BuyTile depends on the
    /// latter, as it takes the nearest mark of an offer and needs at least one.
    /// </summary>
    public IEnumerable<TileOffer> TileOffers =>
        from sign in Scenes.FindAll<PriceSign>()
        let price = ParseNumber(sign.GetInChildren<Label>()?.PlainText)
        let tile = sign.GetInParents<BaseWorldSegment>()!
        let marks = PayMark.Of(tile).Select(static mark => mark.Transform.Position).ToList()
        where price > 0 && marks.Count > 0
        select new TileOffer(tile.Transform.Position, price, marks);

    /// <summary>The topmost open screen, not counting the HUD.</summary>
    public UIBaseScreen? OpenScreen => Host.Current.Get<OpenScreens>().Top;

    /// <summary>
    /// Each access creates a finder that starts at the current position, so fetch it once per
    /// decision and again after walking.
    /// </summary>
    public RouteFinder Routes
    {
        get
        {
            var ground = BaseWorldSegment.objects.Where(static tile => tile.activeModel.IsActive || tile.brokenModel.IsActive).ToList();
            // Broken tiles are counted separately because a tile that breaks remains ground and
            // would leave the total unchanged.
            var tileCounts = (ground.Count, ground.Count(static tile => tile.brokenModel.IsActive));
            if (tileCounts != lastTileCounts)
            {
                lastTileCounts = tileCounts;
                tilesChangedAt = Clock.Time;
            }
            // Keeps rebuilding until a map has been made after the pop-up ended. If the counts
            // change at 100, each access before 101 builds a new map; the first one from 101 on
            // builds the map that is then kept.
            if (walkMap == null || mapBuiltAt < tilesChangedAt + TilePopUpSeconds)
            {
                walkMap = new WalkMap([.. ground.Select(static tile => tile.Transform.Position)]);
                mapBuiltAt = Clock.Time;
            }
            return new RouteFinder(walkMap, PlayerPosition);
        }
    }

    /// <summary>Parses the number at the end of a label: "x 1.25k" gives 1250. Returns 0 if there is none.</summary>
    public static double ParseNumber(string? label)
    {
        // Only the last space-separated word counts, without its thousands commas: "x 1,250k"
        // becomes "1250k". A null label becomes an empty text.
        var text = (label ?? "").Split(' ').LastOrDefault("").Replace(",", "", StringComparison.Ordinal);
        // Length of the leading numeric part; the rest is the suffix. "1.25k" splits after 4
        // characters into "1.25" and "k".
        var digits = text.TakeWhile(static c => char.IsAsciiDigit(c) || c is '.' or '-').Count();
        // The invariant culture keeps the dot a decimal point on any machine. A word without
        // leading digits fails to parse and gives 0.
        return double.TryParse(text[..digits], CultureInfo.InvariantCulture, out var number)
            ? number * Currency.GetSuffixMultiplier(text[digits..])
            : 0;
    }

    /// <summary>
    /// Lower case matches the icon names that ReadInventory uses as keys, so accepted resources can
    /// be looked up in the carried goods.
    /// </summary>
    private static string NameOf(ResourceManager.Type resource) => resource.ToString().ToLowerInvariant();

    private static string? HudText(string elementName) =>
        UIHudScreen.instance!.Get<UiElement>()!.Find<UiElement>(elementName)?.GetAllInChildren<Label>().LastOrDefault()?.PlainText;

    /// <summary>
    /// Rows without an icon are skipped. Icon names must be unique among the shown rows, because
    /// ToDictionary throws on a duplicate key.
    /// </summary>
    private static Dictionary<string, double> ReadInventory(UIInventoryDisplay list) =>
        list
            .list.Shown.Where(static row => row.icon.Sprite != null)
            .ToDictionary(static row => row.icon.Sprite!.Name, static row => ParseNumber(row.amount.Text));
}

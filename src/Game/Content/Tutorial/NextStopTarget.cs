using Driftrow.Content.Models.Raft;
using Driftrow.Content.World;

namespace Driftrow.Content.Tutorial;

/// <summary>
/// A tutorial target that moves to where the player should go next to afford a tile or an upgrade: the resource's source, its market or the
/// tile's pay mark. It also exposes the progress values that tutorial steps check.
/// </summary>
internal sealed class NextStopTarget : Component
{
    /// <summary>The number of carried goods at which the target moves to the market.</summary>
    public const int FullLoad = 10;

    /// <summary>Lowers the target, because the arrow floats high above it.</summary>
    private static readonly Vector3 markOffset = new(0, -0.9f, 0);

    /// <summary>Raises the target at a tile's front edge, so that the arrow floats above the tile's price instead of behind it.</summary>
    private static readonly Vector3 frontMarkOffset = new(0, 1.1f, 0);

    private Transform? destination;

    /// <summary>The resource that the player currently earns money with.</summary>
    public TradeRoute Route { get; set; } = null!;

    /// <summary>The tile to save for.</summary>
    public BaseWorldSegment? Goal { get; set; }

    /// <summary>The upgrade to buy at the market; null while the player saves for a tile.</summary>
    public Upgrade? WantedUpgrade { get; set; }

    public int Carried => Player.instance?.inventory?.GetResource(Route.Goods) ?? 0;

    /// <summary>
    /// Whether the player has gathered a full load, or as much as fits into the bag. Money held or spent on tiles counts too, so that a
    /// player who sold early need not wait for the tree to regrow.
    /// </summary>
    public bool HasGatheredLoad =>
        IsBagFull || Carried + Currencies.money.amount + BaseWorldSegment.objects.Sum(static tile => tile.currentPaid) >= FullLoad;

    /// <summary>The highest upgrade level of any resource, so that any upgrade completes the step, not only that of wood.</summary>
    public int PriceLevel => ResourceManager.instance?.data.Max(static goods => goods.upgrade.level) ?? 0;

    private static bool IsBagFull => Player.instance?.inventory is { isFull: true };

    private bool CanAffordUpgrade => WantedUpgrade is { } upgrade && Currencies.money.CanAfford(upgrade.GetCost());

    // Not in OnFrame: steps start after it, and the arrow would point to the previous stop for one frame.
    protected override void OnLateFrame()
    {
        if (Carried >= FullLoad || (Carried > 0 && IsBagFull) || CanAffordUpgrade)
            destination = Route.Market;
        else if (Carried == 0 || destination != Route.Market)
            destination = Route.Source;
        Transform.Position =
            AffordableMark()?.Transform.Position is { } mark ? mark + (IsAtFrontEdge(mark) ? frontMarkOffset : markOffset)
            : FindBuyerOfOtherGoods() is { } market ? market.Transform.TransformPoint(TutorialScript.DoorOffset)
            : destination!.Position;
    }

    /// <summary>Whether the mark is at the front edge of the goal tile, where the tile's price is drawn just above it.</summary>
    private bool IsAtFrontEdge(Vector3 mark) => Goal is { } tile && mark.Z < tile.Transform.Position.Z - (Tiles.Pitch / 2);

    /// <summary>A market for a bag that is full of other goods than the route's; null while there is room to gather.</summary>
    private SaleBuilding? FindBuyerOfOtherGoods() =>
        IsBagFull && Carried == 0 ? UISaleShopScreen.shopViewOrder.Find(static market => market.AllowUse(Player.instance!)) : null;

    /// <summary>The goal tile's nearest pay mark, or null while the player can't afford the tile.</summary>
    private PayMark? AffordableMark() =>
        Goal is { } tile && Currencies.money.CanAfford(tile.unlockCost - tile.currentPaid) && Player.instance is { } player
            ? PayMark.Of(tile).MinBy(mark => Vector3.DistanceSquared(mark.Transform.Position, player.Transform.Position))
            : null;
}

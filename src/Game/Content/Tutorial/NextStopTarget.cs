namespace Driftrow.Content.Tutorial;

/// <summary>
/// Stands where the player should go next to afford a tile: where goods are made, at the market that buys them, or at the
/// tile itself. Tutorial steps point to it, and read what the player has.
/// </summary>
internal sealed class NextStopTarget : Component
{
    /// <summary>So many goods are worth the way to the market.</summary>
    public const int Load = 10;

    private Transform? place;

    /// <summary>What the player lives on.</summary>
    public TradeRoute Trade { get; set; } = null!;

    /// <summary>The tile to save for, and the place before it.</summary>
    public (BaseWorldSegment Tile, Transform Place)? Goal { get; set; }

    public int Carried => Player.instance?.inventory?.GetResource(Trade.Goods) ?? 0;

    /// <summary>With what was sold or spent early: the empty tree would keep a newcomer waiting.</summary>
    public int Gathered => Carried + (int)(Currencies.money.amount + BaseWorldSegment.objects.Sum(static tile => tile.currentPaid));

    /// <summary>The highest of any goods: who raised another price than that of wood has understood.</summary>
    public int PriceLevel => ResourceManager.instance?.data.Max(static goods => goods.upgrade.level) ?? 0;

    protected override void OnFrame()
    {
        if (Goal is var (tile, atTile) && Currencies.money.CanAfford(tile.unlockCost - tile.currentPaid)) place = atTile;
        else if (Carried >= Load) place = Trade.Market;
        else if (Carried == 0 || place != Trade.Market) place = Trade.Source;
        Transform.Position = place!.Position;
    }
}

using Driftrow.Content.World;

namespace Driftrow.Content.Tutorial;

/// <summary>
/// Stands where the player should go next to afford a tile: where goods are made, at the market that buys them, or on the
/// tile's pay mark. Tutorial steps point to it, and read what the player has.
/// </summary>
internal sealed class NextStopTarget : Component
{
    /// <summary>So many goods are worth the way to the market.</summary>
    public const int Load = 10;

    /// <summary>The beacon hangs high above its target.</summary>
    private static readonly Vector3 belowMark = new(0, -0.9f, 0);

    private Transform? place;

    /// <summary>What the player lives on.</summary>
    public TradeRoute Trade { get; set; } = null!;

    /// <summary>The tile to save for.</summary>
    public BaseWorldSegment? Goal { get; set; }

    public int Carried => Player.instance?.inventory?.GetResource(Trade.Goods) ?? 0;

    /// <summary>With what was sold or spent early: the empty tree would keep a newcomer waiting.</summary>
    public int Gathered => Carried + (int)(Currencies.money.amount + BaseWorldSegment.objects.Sum(static tile => tile.currentPaid));

    /// <summary>The highest of any goods: who raised another price than that of wood has understood.</summary>
    public int PriceLevel => ResourceManager.instance?.data.Max(static goods => goods.upgrade.level) ?? 0;

    protected override void OnFrame()
    {
        if (Carried >= Load)
            place = Trade.Market;
        else if (Carried == 0 || place != Trade.Market)
            place = Trade.Source;
        Transform.Position = AffordableMark() is { } mark ? mark.Transform.Position + belowMark : place!.Position;
    }

    /// <summary>The nearest place to pay for the goal, once the money suffices.</summary>
    private PayMark? AffordableMark() =>
        Goal is { } tile && Currencies.money.CanAfford(tile.unlockCost - tile.currentPaid) && Player.instance is { } player
            ? PayMark.Of(tile).MinBy(mark => Vector3.DistanceSquared(mark.Transform.Position, player.Transform.Position))
            : null;
}

namespace Driftrow.Playtest.Scripted.Plans;

/// <summary>Buys the cheapest tile as soon as it is affordable.</summary>
internal sealed class BuyTile(ScriptedPlayer player) : Plan(player)
{
    /// <summary>Seconds to wait for the payment to start.</summary>
    private const double FirstPaymentTimeout = 2;

    private readonly RetryBackoff backoff = new();

    public override bool TryRun()
    {
        if (Shops.SavingFor != null || !Perception.TileOffers.Any(offer => offer.Price <= Perception.Money))
            return false;
        // The money label may still be animating.
        Controls.Wait(1);
        var offers = Perception.TileOffers.Where(offer => !backoff.IsBlocked(offer.Position) && offer.Price <= Perception.Money);
        if (offers.MinBy(static offer => offer.Price) is not { } wanted)
            return false;
        var routes = Perception.Routes;
        var (mark, (cell, length)) = wanted
            .PayMarks.Select(mark => (mark, Route: routes.FindShortest(mark, 0.4f)))
            .MinBy(static option => option.Route.Length);
        if (!float.IsInfinity(length) && Controls.Walk([.. routes.PathTo(cell), mark]) && Pay(wanted))
            return true;

        // A screen opened during the walk; handle it first and retry later.
        if (Perception.OpenScreen is not (null or UIHutScreen))
            return true;
        Log.Write($"Can't pay for the tile at {wanted.Position} from {Perception.PlayerPosition}");
        backoff.Add(wanted.Position);
        return true;
    }

    private bool Pay(TileOffer wanted)
    {
        var tiles = Perception.TileCount;
        double RemainingPrice() => Perception.TileOffers.FirstOrDefault(offer => offer.Position == wanted.Position)?.Price ?? 0;
        if (!Controls.WaitUntil(() => RemainingPrice() < wanted.Price, FirstPaymentTimeout))
            return false;
        Controls.WaitUntil(() => Perception.TileCount > tiles, 4);
        // Wait for the tile's pop-up animation.
        Controls.Wait(0.6);
        Log.AddPurchase($"a tile for {Currency.Format(wanted.Price)}");
        Log.AddMilestone($"{Perception.TileCount} tiles");
        return true;
    }
}

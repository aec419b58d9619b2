namespace Driftrow.Playtest.Scripted.Plans;

/// <summary>Buys the cheapest tile as soon as it is affordable.</summary>
internal sealed class BuyTile(Newcomer player) : Plan(player)
{
    /// <summary>Seconds to wait for the payment to start.</summary>
    private const double FirstPaymentTimeout = 2;

    private readonly RetryBackoff grudges = new();

    public override bool Try()
    {
        if (Catalogue.SavingFor != null || !Perception.Offers.Any(offer => offer.Price <= Perception.Money))
            return false;
        // The money label may still be animating.
        Controls.Wait(1);
        var offers = Perception.Offers.Where(offer => !grudges.Has(offer.Place) && offer.Price <= Perception.Money);
        if (offers.MinBy(static offer => offer.Price) is not { } wanted)
            return false;
        var routes = Perception.Routes;
        var (mark, (spot, length)) = wanted
            .Marks.Select(mark => (mark, Route: routes.Shortest(mark, 0.4f)))
            .MinBy(static option => option.Route.Length);
        if (!float.IsInfinity(length) && Controls.Walk([.. routes.To(spot), mark]) && Pay(wanted))
            return true;

        // A screen opened during the walk; handle it first and retry later.
        if (Perception.OpenScreen is not (null or UIHutScreen))
            return true;
        Diary.Write($"Can't pay for the tile at {wanted.Place} from {Perception.PlayerPosition}");
        grudges.Add(wanted.Place);
        return true;
    }

    private bool Pay(TileOffer wanted)
    {
        var tiles = Perception.Tiles;
        double Left() => Perception.Offers.FirstOrDefault(offer => offer.Place == wanted.Place)?.Price ?? 0;
        if (!Controls.WaitUntil(() => Left() < wanted.Price, FirstPaymentTimeout))
            return false;
        Controls.WaitUntil(() => Perception.Tiles > tiles, 4);
        // Wait for the tile's pop-up animation.
        Controls.Wait(0.6);
        Diary.NotePurchase($"a tile for {Currency.Format(wanted.Price)}");
        Diary.Note($"{Perception.Tiles} tiles");
        return true;
    }
}

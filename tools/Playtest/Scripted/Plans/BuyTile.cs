using System.Numerics;
using Driftrow.Engine.Input;

namespace Driftrow.Playtest.Scripted.Plans;

/// <summary>Buys the cheapest tile as soon as the money is there.</summary>
internal sealed class BuyTile(Newcomer player) : Plan(player)
{
    /// <summary>Seconds until the first coin flies, also after a tree in reach was felled.</summary>
    private const double Patience = 12;

    private readonly RetryBackoff grudges = new();

    public override bool Try()
    {
        if (Catalogue.SavingFor != null || !Perception.Offers.Any(offer => offer.Price <= Perception.Money)) return false;
        // The number of coins may still be running.
        Controls.Wait(1);
        var offers = Perception.Offers.Where(offer => !grudges.Has(offer.Place)).ToList();
        if (offers.Where(offer => offer.Price <= Perception.Money).MinBy(static offer => offer.Price) is not { } wanted) return false;
        var ways = Perception.Routes;
        List<Vector3> tried = [];
        while (tried.Count < 4 && FindSpot(ways, wanted, offers, tried) is { } way)
        {
            if (Controls.Walk(way) && Pay(wanted)) return true;
            tried.Add(way[^1]);
            ways = Perception.Routes;
        }

        Diary.Remember($"Can't pay for the tile at {wanted.Place}, tried {string.Join(", ", tried)}");
        grudges.Add(wanted.Place);
        return true;
    }

    /// <summary>The way to the next side to try: right beside the tile, or just within reach of it.</summary>
    private static List<Vector3>? FindSpot(Routes ways, TileOffer wanted, List<TileOffer> offers, List<Vector3> tried)
    {
        foreach (var (aside, away) in new[] { (1.2f, 3.1f), (1.6f, 3.4f) })
        {
            var (spot, length) = ways.Shortest(wanted.Place, 4, place => IsBeside(place, wanted, aside, away) && IsNearest(place, wanted, offers) && tried.TrueForAll(t => Vector3.Distance(t, place) > 2));
            if (!float.IsInfinity(length)) return ways.To(spot);
        }

        return null;
    }

    private static bool IsBeside(Vector3 place, TileOffer tile, float aside, float away)
    {
        var gap = Vector3.Abs(place - tile.Place);
        var far = Math.Max(gap.X, gap.Z);
        return Math.Min(gap.X, gap.Z) < aside && far > 2.2f && far < away;
    }

    /// <summary>Between several tiles, only the nearest one is paid. So the player stands where there is no doubt.</summary>
    private static bool IsNearest(Vector3 place, TileOffer tile, List<TileOffer> offers) =>
        offers.TrueForAll(other => other == tile || Vector3.Distance(other.Place, place) >= Vector3.Distance(tile.Place, place) + 0.5f);

    private bool Pay(TileOffer wanted)
    {
        // Between two tiles, the one in view is paid.
        Controls.LookAt(wanted.Place);
        var tiles = Perception.Tiles;
        double Left() => Perception.Offers.FirstOrDefault(offer => offer.Place == wanted.Place)?.Price ?? 0;
        if (!Controls.WaitUntil(() => Left() < wanted.Price || Perception.OpenScreen != null, Patience)) return false;
        // The place was at the door of a hut.
        if (Perception.OpenScreen is UIHutScreen) Controls.PressKey(Key.Escape);
        if (!Controls.WaitUntil(() => Left() < wanted.Price, Patience)) return false;
        Controls.WaitUntil(() => Perception.Tiles > tiles, 4);
        // It pops up.
        Controls.Wait(0.6);
        Diary.NotePurchase($"a tile for {Currency.Format(wanted.Price)}");
        Diary.Note($"{Perception.Tiles} tiles");
        return true;
    }
}

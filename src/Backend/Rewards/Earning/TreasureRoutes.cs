namespace Driftrow.Backend.Rewards;

/// <summary>Routes for treasure chests. A check decides the next chest's prizes; the first claim pays them.</summary>
internal static class TreasureRoutes
{
    private const string Won = "Prizes won";
    private const string NothingWon = "No prizes won";
    private const int MaxPrizes = 3;

    public static void Map(RewardsRouter router)
    {
        router.Post("treasure", Check);
        router.Get("treasure", Claim);
    }

    /// <summary>
    /// Decides the next chest's prizes. The first check wins, then two of every three; the number and choice of prizes cycle.
    /// </summary>
    private static object Check(RewardsRequest request)
    {
        var player = request.Player;
        var all = request.Catalog.Treasures;
        var check = player.TreasureChecks++;
        var wins = check == 0 || check % 3 != 0;
        var winsBefore = check - (check / 3);
        var count = wins ? 1 + ((winsBefore + 1) % MaxPrizes) : 0;
        player.ChestTreasures = [.. Enumerable.Range(check, count).Select(i => all[i % all.Count].Id)];
        player.IsChestPaid = false;
        return new { msg = wins ? Won : NothingWon };
    }

    /// <summary>Pays the chest's prizes. A repeated claim gets the same response, because the client may have lost the first one.</summary>
    private static object Claim(RewardsRequest request)
    {
        var player = request.Player;
        var prizes = request.Catalog.Treasures.Where(t => player.ChestTreasures.Contains(t.Id)).ToList();
        if (!player.IsChestPaid)
            player.Credit(prizes.Sum(t => t.Amount));
        player.IsChestPaid = true;
        return new { msg = prizes.Count > 0 ? Won : NothingWon, prizes = prizes.Select(Describe) };
    }

    private static object Describe(Treasure treasure) =>
        new
        {
            id = treasure.Id,
            name = treasure.Name,
            displayName = FormattableString.Invariant($"{treasure.Name}: {treasure.Amount} QRIX"),
            amount = treasure.Amount,
            prizeUrl = "",
            prizeCode = "",
            imageUrl = RewardsAddresses.Picture(treasure.Picture),
        };
}

/*
 * Runs the raffles without storing any rounds: CurrentRound computes the round's id and draw date
 * from the time of the request. A player's entries are counted under the round's id, so a new
 * round starts at zero by itself.
 */
namespace Driftrow.Backend.Rewards;

/// <summary>Routes for the raffles. At a round's draw date, the next round opens under a new id.</summary>
internal static class RaffleRoutes
{
    public static void Map(RewardsRouter router)
    {
        router.Get("userRewards", r => r.Catalog.Raffles.Select(raffle => Describe(r, raffle)));
        router.Post("userRewards", Enter);
    }

    /// <summary>
    /// Each rival in the catalog counts as one participant with one entry. With 9 rivals and 3
    /// entries of the player, there are 12 entries and 10 participants; without own entries, 9 of
    /// both.
    /// </summary>
    private static object Describe(RewardsRequest request, Raffle raffle)
    {
        var (id, drawDate) = CurrentRound(raffle, request.Now);
        var myEntries = request.Player.RaffleEntries.GetValueOrDefault(id);
        var picture = RewardsAddresses.Picture(raffle.Picture);
        return new
        {
            id,
            product = new
            {
                id = raffle.Id,
                name = raffle.Name,
                description = raffle.Description,
                shortDescription = raffle.Description,
                imageUrl = picture,
                secondaryImageUrl = picture,
            },
            drawDate = drawDate.ToIsoString(),
            price = raffle.Price,
            maxEntries = raffle.MaxEntries,
            myEntries,
            totalNumOfEntries = request.Catalog.Rivals.Count + myEntries,
            numOfParticipants = request.Catalog.Rivals.Count + Math.Min(1, myEntries),
            canEnter = myEntries < raffle.MaxEntries,
            isDrawn = false,
        };
    }

    private static object Enter(RewardsRequest request)
    {
        var player = request.Account;
        var id = request.Text("rewardId");
        // Compares with the ids of the current rounds, so the id of a round already drawn is not
        // found.
        var raffle =
            request.Catalog.Raffles.FirstOrDefault(r => CurrentRound(r, request.Now).Id == id)
            ?? throw RequestRefusedException.NotFound("open raffle");
        var entries = player.RaffleEntries.GetValueOrDefault(id);
        if (entries >= raffle.MaxEntries)
            throw RequestRefusedException.Conflict("No more entries are allowed.");
        player.Charge(raffle.Price);
        player.RaffleEntries[id] = entries + 1;
        return Describe(request, raffle);
    }

    private static (string Id, DateTimeOffset DrawDate) CurrentRound(Raffle raffle, DateTimeOffset now)
    {
        // Rounds are counted from the Unix epoch. With 7 days per round, day 10 gives 10 / 7 + 1 =
        // 2, drawn on day 14; day 14 itself already gives round 3, drawn on day 21. The raffle's
        // Days must not be 0.
        var round = ((now - DateTimeOffset.UnixEpoch).Days / raffle.Days) + 1;
        return ($"{raffle.Id}-{round}", DateTimeOffset.UnixEpoch.AddDays(round * raffle.Days));
    }
}

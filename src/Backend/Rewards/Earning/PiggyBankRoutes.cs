/*
 * Fills a piggy bank from reported play time and pays out when it is broken. AddPlayTime collects
 * seconds outside the cooldown, MinutesLeft and CooldownHoursLeft derive the status from the
 * stored state and the current time, and Claim grants points plus a prize before starting the next
 * cooldown. The prize is an avatar or a deposit towards a shop prize, handled with the avatar and
 * shop routes.
 */
using System.Globalization;

namespace Driftrow.Backend.Rewards;

/// <summary>Routes for the piggy bank, which fills with play time, pays points and a prize when broken, and then has a cooldown.</summary>
internal static class PiggyBankRoutes
{
    public static void Map(RewardsRouter router)
    {
        router.Get("piggyBanks", Describe);
        router.Post("piggyBanks/test", SetForTest);
        router.Post("piggyBanks/{game}", Claim);
    }

    public static void AddPlayTime(RewardsRequest request, double seconds)
    {
        // Play during the cooldown is dropped, not saved for later, so filling starts from zero
        // once the rest is over.
        if (CooldownHoursLeft(request) == 0)
            request.Player.PiggyBank.PlaySeconds += seconds;
    }

    private static object Describe(RewardsRequest request) =>
        new
        {
            sparks = request.Catalog.PiggyBank.Points,
            lastClaim = request.Player.PiggyBank.LastClaim?.ToIsoString() ?? "",
            items = Array.Empty<object>(),
            canClaim = MinutesLeft(request) == 0,
            playTimeLeft = MinutesLeft(request),
            canClaimAfter = CooldownHoursLeft(request),
        };

    private static object Claim(RewardsRequest request)
    {
        // Reading Account refuses guests before anything is granted.
        var player = request.Account;
        if (!request.Route("game").Equals(request.Catalog.GameId, StringComparison.OrdinalIgnoreCase))
            throw RequestRefusedException.NotFound("game");
        // This covers the cooldown too, as long as MinTotalPlayTime is positive, because
        // MinutesLeft returns that value while resting.
        if (MinutesLeft(request) > 0)
            throw RequestRefusedException.Conflict("The piggy bank is not full.");
        // Prizes alternate: the first break (count 0) tries an avatar, the second (count 1) a
        // discount. Each falls back to the other kind when it has nothing to give; if both return
        // null, the filter below drops the entry and only the points remain.
        var prize =
            player.PiggyBank.TimesBroken % 2 == 0
                ? GrantAvatar(request) ?? GrantDiscount(request)
                : GrantDiscount(request) ?? GrantAvatar(request);
        // Has to be read before the state is replaced two steps later.
        var currency = player.PiggyBank.HoldsGameCurrency ? new { type = "inGameCurrency", attributes = new { won = true } } : null;
        player.Credit(request.Catalog.PiggyBank.Points);
        // A new state carries over only the break count, which keeps the prizes alternating; the
        // collected play time is not copied.
        player.PiggyBank = new PiggyBankState { LastClaim = request.Now, TimesBroken = player.PiggyBank.TimesBroken + 1 };
        return new { sparks = request.Catalog.PiggyBank.Points, items = new[] { prize, currency }.Where(item => item != null) };
    }

    private static object? GrantAvatar(RewardsRequest request)
    {
        if (request.Catalog.Avatars.FirstOrDefault(a => !AvatarRoutes.Owns(request, a)) is not { } avatar)
            return null;
        request.Player.Avatars.Add(avatar.Id);
        return new { type = "avatar", attributes = new { avatar = AvatarRoutes.Describe(avatar), won = true } };
    }

    /// <summary>Grants a discount as a deposit towards the first prize in stock whose remaining cost exceeds the discount.</summary>
    private static object? GrantDiscount(RewardsRequest request)
    {
        var player = request.Player;
        var percentage = request.Catalog.PiggyBank.DiscountPercent;
        double Discount(Prize prize) => prize.Price * percentage / 100;
        // Skips a prize whose remaining cost the discount would cover entirely. At 10 percent, a
        // price of 2000 gives 200, so a player who still owes 150 gets the next suitable prize
        // instead.
        if (
            request.Catalog.Prizes.FirstOrDefault(p => ShopRoutes.StockLeft(player, p) > 0 && ShopRoutes.Cost(player, p) > Discount(p))
            is not { } won
        )
            return null;
        ShopRoutes.AddDeposit(player, won, Discount(won));
        return new
        {
            type = "giftCard",
            attributes = new
            {
                giftCard = ShopRoutes.Describe(player, won),
                percentage,
                won = true,
            },
        };
    }

    private static object SetForTest(RewardsRequest request)
    {
        var pig = request.Player.PiggyBank;
        var filledFromStart = request.Catalog.Settings.MinTotalPlayTime - request.Catalog.PiggyBank.MinutesToFill;
        // Converts a total play time into the bank's own seconds. With a minimum of 60 and 40
        // minutes to fill, filling starts at 20: a submitted 50 becomes 30 minutes, or 1800
        // seconds, and leaves 10. Below 20 the seconds turn negative, so a submitted 0 leaves the
        // full 60.
        pig.PlaySeconds = (request.Amount("piggyBankPlayTime") - filledFromStart) * 60;
        // A date without an offset is read as UTC. A recent one starts a cooldown, which then
        // hides the play time set above.
        pig.LastClaim = DateTimeOffset.TryParse(
            request.Text("lastClaim"),
            CultureInfo.InvariantCulture,
            DateTimeStyles.AssumeUniversal,
            out var time
        )
            ? time
            : throw RequestRefusedException.Invalid("\"lastClaim\" is no date.");
        pig.HoldsGameCurrency = true;
        return Describe(request);
    }

    /// <summary>Minutes of play until the piggy bank is full. During the cooldown it is reported as empty.</summary>
    private static double MinutesLeft(RewardsRequest request) =>
        CooldownHoursLeft(request) > 0
            ? request.Catalog.Settings.MinTotalPlayTime
            : Math.Max(0, request.Catalog.PiggyBank.MinutesToFill - (request.Player.PiggyBank.PlaySeconds / 60));

    /// <summary>
    /// Zero when the bank was never broken. With 24 hours of rest, a claim 20 hours ago leaves 4.
    /// </summary>
    private static double CooldownHoursLeft(RewardsRequest request) =>
        request.Player.PiggyBank.LastClaim is { } last
            ? Math.Max(0, request.Catalog.PiggyBank.RestHours - (request.Now - last).TotalHours)
            : 0;
}

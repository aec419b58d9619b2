/*
 * Sells the catalog's prizes for points, at once or after deposits that lower the price. The
 * player holds the points deposited and the number bought for each prize id, and price, discount
 * and stock are derived from these on every call. Buy and Deposit both refuse a sold-out prize,
 * then charge the balance before they update those records.
 */
namespace Driftrow.Backend.Rewards;

/// <summary>Routes for the shop's prizes, which are bought outright or paid off with deposits.</summary>
internal static class ShopRoutes
{
    public static void Map(RewardsRouter router)
    {
        router.Get("shop", r => new { products = r.Catalog.Prizes.Select(prize => Describe(r.Player, prize)) });
        router.Post("shop/buy/{id}", Buy);
        router.Post("shop/deposit/{id}", Deposit);
    }

    /// <summary>
    /// Stock is counted per player: with a stock of 3 and one purchase, 2 are left, whatever others
    /// bought. The lower limit of 0 matters when the catalog's stock drops below the purchases, as
    /// Enumerable.Range in Describe throws on a negative count.
    /// </summary>
    public static int StockLeft(Player player, Prize prize) => Math.Max(0, prize.Stock - player.Purchases.GetValueOrDefault(prize.Id));

    /// <summary>The remaining price, rounded down as on the prize's card.</summary>
    public static double Cost(Player player, Prize prize) => Math.Floor(NewPrice(player, prize));

    public static void AddDeposit(Player player, Prize prize, double amount) =>
        player.Deposits[prize.Id] = Deposited(player, prize) + amount;

    /// <summary>
    /// For a price of 200 with 50 deposited, the discount is 25 percent and the new price 150. A
    /// price of 0 is handled apart, since 0 / 0 gives NaN, which JSON can't hold.
    /// </summary>
    public static object Describe(Player player, Prize prize) =>
        new
        {
            id = prize.Id,
            name = prize.Name,
            description = prize.Description,
            shortDescription = prize.Description,
            originalPrice = prize.Price,
            discount = prize.Price > 0 ? Math.Round(Deposited(player, prize) / prize.Price * 100, 2) : 0,
            newPrice = NewPrice(player, prize),
            depositAmount = Deposited(player, prize),
            imageUrl = RewardsAddresses.Picture(prize.Picture),
            secondaryImageUrl = RewardsAddresses.Picture(prize.Picture),
            vouchers = Enumerable.Range(1, StockLeft(player, prize)).Select(number => new { id = $"{prize.Id}-{number}" }).ToList(),
        };

    private static object Buy(RewardsRequest request)
    {
        var player = request.Account;
        var prize = FindPrizeInStock(request);
        if (player.Email == "")
            throw RequestRefusedException.Conflict("The account has no email address.");
        // Cost depends on the deposits, so they are removed only after the charge. The next copy
        // of the prize then starts at its full price again.
        player.Charge(Cost(player, prize));
        player.Deposits.Remove(prize.Id);
        player.Purchases[prize.Id] = player.Purchases.GetValueOrDefault(prize.Id) + 1;
        request.Mailbox.Deliver(
            new(player.Email, $"Your prize: {prize.Name}", $"{prize.Description} It is make-believe, so there is nothing to redeem.")
        );
        return new { balance = player.Balance };
    }

    private static object Deposit(RewardsRequest request)
    {
        var player = request.Account;
        var prize = FindPrizeInStock(request);
        var amount = player.Balance;
        // The balance is displayed rounded down, so less than one point counts as nothing.
        if (amount < 1)
            throw RequestRefusedException.Conflict("There is nothing to deposit.");
        // Below this limit a deposit is smaller than the remaining price, so it can't pay off the
        // prize by itself. At a cost of 150, a balance of 149.5 is deposited whole, while 150 is
        // refused.
        if (amount >= Cost(player, prize))
            throw RequestRefusedException.Conflict("The balance is enough to buy the prize.");
        player.Charge(amount);
        AddDeposit(player, prize, amount);
        return Describe(player, prize);
    }

    private static Prize FindPrizeInStock(RewardsRequest request)
    {
        var prize =
            request.Catalog.Prizes.FirstOrDefault(p => p.Id.Equals(request.Route("id"), StringComparison.OrdinalIgnoreCase))
            ?? throw RequestRefusedException.NotFound("prize");
        return StockLeft(request.Player, prize) > 0 ? prize : throw RequestRefusedException.Conflict("The prize is sold out.");
    }

    /// <summary>
    /// Capped at the price in case the catalog lowers it later: with 80 deposited and a new price
    /// of 60, this gives 60, so the remaining price is 0 and not -20.
    /// </summary>
    private static double Deposited(Player player, Prize prize) => Math.Min(prize.Price, player.Deposits.GetValueOrDefault(prize.Id));

    /// <summary>
    /// Rounding to cents removes floating-point noise, such as 0.3 - 0.1 giving
    /// 0.19999999999999998.
    /// </summary>
    private static double NewPrice(Player player, Prize prize) => Math.Round(prize.Price - Deposited(player, prize), 2);
}

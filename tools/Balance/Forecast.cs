/*
 * Simulates one raft in steps of two seconds, with money growing by the income of the producers,
 * helpers and huts gained so far. Simulate walks through the tiles in order and calls Earn until
 * the next one is affordable; Earn may spend the savings on an upgrade or helper first. Offers are
 * priced by trying a purchase on the shared income model and undoing it at once. Time, money and
 * the model carry over from step to step, so one Forecast serves for one run.
 */
using Driftrow.Content.Scenes;
using Driftrow.Content.Tables;
using Type = ResourceManager.Type;

namespace Driftrow.Balance;

/// <summary>
/// Estimates when a player reaches each tile of a raft, from the game's real tables and prices. The simulated player buys every affordable
/// upgrade or helper that pays back soon, and otherwise the next tile.
/// </summary>
public sealed class Forecast
{
    /// <summary>
    /// Also limits spending, since Earn buys at most one upgrade or helper per step.
    /// </summary>
    private const double StepSeconds = 2;

    /// <summary>Seconds to walk to a tile and pay for it.</summary>
    private const double TilePurchaseSeconds = 4;
    private const double HutPurchaseSeconds = 1.5;

    /// <summary>Longest accepted payback time of an upgrade.</summary>
    private const double MaxUpgradePaybackSeconds = 240;
    private const double MaxHelperPaybackSeconds = 900;

    private readonly WorldTables tables;
    private readonly RaftRow raft;
    private readonly List<ResourceManager.Data> resources;
    /// <summary>
    /// Works on the same resource objects as this class, so raising an upgrade level here changes
    /// Income directly.
    /// </summary>
    private readonly IncomeModel incomeModel;
    private double money;
    private double lastPurchase;

    public Forecast(WorldTables tables, RaftRow raft)
    {
        this.tables = tables;
        this.raft = raft;
        resources = [.. tables.Resources.Select(GameScene.CreateResourceData)];
        resources.ForEach(static r => r.Init());
        incomeModel = new IncomeModel(resources, raft.Values);
        // Tiles of order 0 are there from the start: they cost nothing and Simulate does not yield
        // them.
        foreach (var tile in tables.TilesOf(raft).Where(static t => t.Order == 0))
            AddTile(tile);
    }

    /// <summary>Simulated seconds since the start of the raft.</summary>
    public double Time { get; private set; }

    /// <summary>The longest time between two purchases in the first half hour, in seconds.</summary>
    public double LongestWait { get; private set; }

    /// <summary>
    /// Computed anew at each read, which is what lets the trial purchases below measure their gain.
    /// </summary>
    public double Income => incomeModel.Income();

    public int HelperCount => incomeModel.Helpers.Count;

    /// <summary>Runs the simulation and yields each tile as it is bought; <see cref="Time"/> is then the time of that purchase.</summary>
    public IEnumerable<(TileRow Tile, double Price)> Simulate()
    {
        // Tiles that another tile gives are not for sale, so they are left out of the purchases.
        // The method is lazy: the simulation advances only as the caller takes the next tile.
        var given = tables.TilesOf(raft).SelectMany(static t => t.Gives).ToHashSet();
        foreach (var tile in tables.TilesOf(raft).Where(t => t.Order > 0 && !given.Contains(t.Tile)).OrderBy(static t => t.Order))
        {
            var price = PriceOf(tile);
            // Earn can also lower the money by buying an offer, so the price is checked again
            // after each step.
            while (money < price)
                Earn(price, isFirstTile: tile.Order == 1);
            Pay(price, TilePurchaseSeconds);
            AddTile(tile);
            yield return (tile, price);
        }
    }

    /// <summary>
    /// Adds the unlock value if the tile holds a resource, then applies the raft's factor. With
    /// ground 50, unlock value 100 and factor 2 the price is 300. A price row must exist for the
    /// tile's order, or First throws.
    /// </summary>
    private double PriceOf(TileRow tile)
    {
        var ground = tables.Prices.First(row => row.Tile == tile.Order).Price;
        var producer = Enum.TryParse<Type>(tile.Holds, out var resource) ? DataOf(resource).unlockValue : 0;
        return (ground + producer) * raft.Prices;
    }

    private void Earn(double goal, bool isFirstTile)
    {
        money += Income * StepSeconds;
        Time += StepSeconds;
        // Before the first tile all the money is saved for it.
        if (isFirstTile)
            return;
        // Seconds until the tile is affordable at this income. With goal 1000, money 400 and
        // income 2 that is 300, so upgrades may take up to 360 seconds to pay back instead of 240.
        // If the money already suffices, the value is not positive and 240 applies.
        var wait = (goal - money) / Income;
        var offers = UpgradeOffers(Math.Max(MaxUpgradePaybackSeconds, wait * 1.2)).Concat(HelperOffers()).ToList();
        if (offers.Count == 0)
            return;
        var (_, price, buy) = offers.MinBy(static offer => offer.Payback);
        Pay(price, HutPurchaseSeconds);
        buy();
    }

    private void Pay(double price, double time)
    {
        money -= price;
        // Measured before the purchase's own time is added, so walking does not count as waiting.
        // With the last purchase ending at 100 and this one at 112, the wait is 12; a tile then
        // moves both Time and lastPurchase to 116.
        if (Time < 1800)
            LongestWait = Math.Max(LongestWait, Time - lastPurchase);
        lastPurchase = Time += time;
    }

    private IEnumerable<(double Payback, double Price, Action Buy)> UpgradeOffers(double maxPaybackSeconds)
    {
        var before = Income;
        // The list is a snapshot, so trial changes to the model cannot disturb the loop.
        foreach (var resource in incomeModel.Harvested.ToList())
        {
            var price = resource.upgrade.GetCost();
            if (price > money)
                continue;
            // Raises the level just to read the new income and lowers it again before yielding, so
            // each offer is measured from the same state. The real purchase happens when Buy is
            // called.
            resource.upgrade.level++;
            var payback = price / (Income - before);
            resource.upgrade.level--;
            // An upgrade without any gain divides by zero, and the resulting infinity or NaN fails
            // this test.
            if (payback > 0 && payback < maxPaybackSeconds)
                yield return (payback, price, () => resource.upgrade.level++);
        }
    }

    private IEnumerable<(double Payback, double Price, Action Buy)> HelperOffers()
    {
        var before = Income;
        foreach (var resource in incomeModel.Harvested.Where(r => incomeModel.CanHire(r.type)).ToList())
        {
            // The wood helper is free. If it adds income its payback is 0, which no lower bound
            // rejects here, so it comes ahead of any upgrade.
            var price = resource.type == Type.WOOD ? 0 : resource.unlockValue;
            if (price > money)
                continue;
            incomeModel.Helpers.Add(resource.type);
            var payback = price / (Income - before);
            incomeModel.Helpers.Remove(resource.type);
            if (payback < MaxHelperPaybackSeconds)
                yield return (payback, price, () => incomeModel.Helpers.Add(resource.type));
        }
    }

    /// <summary>
    /// A tile's content is either a resource, which becomes a producer, or a hut, whose goods
    /// become sellable at a market and storable at any other kind. Other content leaves the income
    /// as it is.
    /// </summary>
    private void AddTile(TileRow tile)
    {
        if (Enum.TryParse<Type>(tile.Holds, out var resource))
            incomeModel.AddProducer(resource);
        if (tables.Huts.FirstOrDefault(row => row.Hut == tile.Holds) is { } hut)
            (hut.Kind == HutRow.HutKind.Market ? incomeModel.Sellable : incomeModel.Storable).UnionWith(hut.Goods);
    }

    /// <summary>
    /// Each resource that a tile holds must be in the tables, because PriceOf uses the result
    /// without a null check.
    /// </summary>
    private ResourceManager.Data DataOf(Type resource) => resources.Find(r => r.type == resource)!;
}

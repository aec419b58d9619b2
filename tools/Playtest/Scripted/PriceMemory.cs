using Driftrow.Engine;

namespace Driftrow.Playtest.Scripted;

/// <summary>The sale prices that the player has read in menus, and the recent sales rate of each resource.</summary>
internal sealed class PriceMemory
{
    /// <summary>Time constant of the exponential decay of past sales.</summary>
    private const double SalesDecaySeconds = 300;

    private readonly Dictionary<string, double> prices = [];
    private readonly Dictionary<string, (double Amount, double Time)> sold = [];

    public void Set(string resource, double price) => prices[resource] = price;

    /// <summary>Returns a resource's sale price, or 1 if it has not been seen yet.</summary>
    public double ValueOf(string resource) => prices.GetValueOrDefault(resource, 1);

    public double ValueOf(IEnumerable<KeyValuePair<string, double>> goods) => goods.Sum(item => item.Value * ValueOf(item.Key));

    /// <summary>Clears prices and sales, for a new raft.</summary>
    public void Clear()
    {
        prices.Clear();
        sold.Clear();
    }

    public void RecordSale(string resource, double amount) => sold[resource] = (RecentSales(resource) + amount, Clock.Time);

    /// <summary>Returns the recent sales rate in units per second.</summary>
    public double SalesRate(string resource) => RecentSales(resource) / SalesDecaySeconds;

    private double RecentSales(string resource) =>
        sold.TryGetValue(resource, out var last) ? last.Amount * Math.Exp((last.Time - Clock.Time) / SalesDecaySeconds) : 0;
}

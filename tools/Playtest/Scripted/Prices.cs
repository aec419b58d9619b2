using Driftrow.Engine;

namespace Driftrow.Playtest.Scripted;

/// <summary>The sale prices that the player has read in menus, and the recent sales rate of each resource.</summary>
internal sealed class Prices
{
    /// <summary>Time constant of the exponential decay of past sales.</summary>
    private const double Memory = 300;

    private readonly Dictionary<string, double> known = [];
    private readonly Dictionary<string, (double Amount, double Time)> sold = [];

    public void Learn(string resource, double price) => known[resource] = price;

    /// <summary>Returns a resource's sale price, or 1 if it has not been seen yet.</summary>
    public double Of(string resource) => known.GetValueOrDefault(resource, 1);

    public double Of(IEnumerable<KeyValuePair<string, double>> goods) => goods.Sum(item => item.Value * Of(item.Key));

    /// <summary>Clears prices and sales, for a new raft.</summary>
    public void Forget()
    {
        known.Clear();
        sold.Clear();
    }

    public void Sell(string resource, double amount) => sold[resource] = (Fresh(resource) + amount, Clock.Time);

    /// <summary>Returns the recent sales rate in units per second.</summary>
    public double Pace(string resource) => Fresh(resource) / Memory;

    private double Fresh(string resource) =>
        sold.TryGetValue(resource, out var last) ? last.Amount * Math.Exp((last.Time - Clock.Time) / Memory) : 0;
}

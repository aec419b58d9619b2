using Driftrow.Engine;

namespace Driftrow.Playtest.Scripted;

/// <summary>What goods bring, as far as the player has read it in the menus, and how many of them get sold.</summary>
internal sealed class Prices
{
    /// <summary>Seconds after which a sale is mostly forgotten.</summary>
    private const double Memory = 300;

    private readonly Dictionary<string, double> known = [];
    private readonly Dictionary<string, (double Amount, double Time)> sold = [];

    public void Learn(string resource, double price) => known[resource] = price;

    /// <summary>Something unknown is thought to be worth a coin.</summary>
    public double Of(string resource) => known.GetValueOrDefault(resource, 1);

    public double Of(IEnumerable<KeyValuePair<string, double>> goods) => goods.Sum(item => item.Value * Of(item.Key));

    /// <summary>On another raft all prices begin anew.</summary>
    public void Forget()
    {
        known.Clear();
        sold.Clear();
    }

    public void Sell(string resource, double amount) => sold[resource] = (Fresh(resource) + amount, Clock.Time);

    /// <summary>Units sold in a second, of late.</summary>
    public double Pace(string resource) => Fresh(resource) / Memory;

    private double Fresh(string resource) =>
        sold.TryGetValue(resource, out var last) ? last.Amount * Math.Exp((last.Time - Clock.Time) / Memory) : 0;
}

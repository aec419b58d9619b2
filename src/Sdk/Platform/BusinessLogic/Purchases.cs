using Driftrow.Engine;

namespace Norvella.BusinessLogic;

/// <summary>Where the app's purchase handling tells the SDK of purchases. Main thread only.</summary>
public static class Purchases
{
    private static readonly PerHost<Action<string, string>?> Listeners = new();

    internal static event Action<string, string>? Reported
    {
        add => Listeners.Value += value;
        remove => Listeners.Value -= value;
    }

    /// <summary>Reports the purchase of a product that is no subscription, or a subscription's renewal; never a restored purchase.</summary>
    /// <param name="productId">The store's id of the product.</param>
    /// <param name="baseCost">The price in US dollars, as decimal text such as "4.99".</param>
    public static void Report(string productId, string baseCost) => Guard.Raise(Listeners.Value, productId, baseCost);
}

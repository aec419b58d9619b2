using Driftrow.Engine;

namespace Norvella.BusinessLogic;

/// <summary>The entry point through which the app reports purchases to the SDK. Main thread only.</summary>
public static class Purchases
{
    private static readonly PerHost<Action<string, string>?> listeners = new();

    internal static event Action<string, string>? Reported
    {
        add => listeners.Value += value;
        remove => listeners.Value -= value;
    }

    /// <summary>Reports a one-time purchase or a subscription's renewal. Don't call it for restored purchases.</summary>
    /// <param name="productId">The store's id of the product.</param>
    /// <param name="baseCost">The price in US dollars, as decimal text such as "4.99".</param>
    public static void Report(string productId, string baseCost) => Guard.Raise(listeners.Value, productId, baseCost);
}

/*
 * Turns the app's calls into reports for the provider. Purchases are described as string
 * parameters and sent as ordinary events, while ad revenue has its own native call. Both pass
 * through Report, which puts them in a queue in the shared state and empties it once the provider
 * has started. Ad revenue without a provider id is logged and goes no further.
 */
using System.Globalization;
using Driftrow.Engine;

namespace Norvella.Attribution.AppsFlyer;

// Reports in-app events, purchases and ad revenue.
public sealed partial class AppsFlyerService
{
    public void SendEvent(string eventName) => SendEvent(eventName, null);

    public void SendEvent(string eventName, IReadOnlyDictionary<string, string>? parameters)
    {
        // The caller may change the parameters before they are sent.
        var copy = parameters?.ToDictionary();
        // The lambda may run much later, when the start finishes, so it must hold the copy and not
        // the caller's dictionary.
        Report(() => AppsFlyerSdk.SendEvent(eventName, copy));
    }

    public void TrackPurchase(double revenue, string currency, string contentId) =>
        SendEvent("af_purchase", DescribePurchase(revenue, currency, contentId));

    public void TrackCustomPurchase(double revenue, string currency, string contentId, string purchaseSource)
    {
        var purchase = DescribePurchase(revenue, currency, contentId);
        // The source is the one parameter that a plain purchase does not have.
        purchase["purchase_source"] = purchaseSource;
        SendEvent("af_custom_purchase", purchase);
    }

    public void LogAdRevenue(
        string monetizationNetwork,
        AdRevenueMediation mediation,
        double revenue,
        string revenueCurrency,
        IReadOnlyDictionary<string, string>? revenueParameters
    )
    {
        // The provider's numeric ids of the mediation networks.
        int? mediationNetwork = mediation switch
        {
            AdRevenueMediation.LevelPlay => 2,
            AdRevenueMediation.AppLovinMax => 3,
            AdRevenueMediation.Custom => 13,
            AdRevenueMediation.Direct => 14,
            _ => null,
        };
        // Other, like any undefined enum value, maps to null and falls through to the warning.
        // AppLovinMax, for example, is sent as 3.
        if (mediationNetwork is { } network)
        {
            var copy = revenueParameters?.ToDictionary();
            Report(() => AppsFlyerSdk.LogAdRevenue(monetizationNetwork, network, revenueCurrency, revenue, copy));
            return;
        }

        Log.WarningFormat(
            "{0} :: {1} :: AppsFlyer will not log ad revenue for mediation type other.",
            nameof(AppsFlyerService),
            nameof(LogAdRevenue)
        );
    }

    /// <summary>
    /// Sends a report, or holds it until the provider has started, which drops all earlier ones. May be called from any thread.
    /// </summary>
    private static void Report(Action send)
    {
        // Enqueue before testing the flag: with the test first, the provider could start and drain
        // the queue in between, and this report would stay behind until the next one.
        State.PendingReports.Enqueue(send);
        if (State.IsProviderStarted)
            SendPendingReports();
    }

    private static void SendPendingReports()
    {
        // Several threads may drain at once; TryDequeue gives each report to one of them, so none
        // is sent twice.
        while (State.PendingReports.TryDequeue(out var send))
            Guard.Run(send);
    }

    /// <summary>
    /// The invariant culture keeps the decimal point: 4.99 becomes "4.99" even on a device that
    /// writes a comma. The quantity is fixed at one, so revenue stands for the whole purchase.
    /// </summary>
    private static Dictionary<string, string> DescribePurchase(double revenue, string currency, string contentId) =>
        new()
        {
            ["af_currency"] = currency,
            ["af_revenue"] = revenue.ToString(CultureInfo.InvariantCulture),
            ["af_quantity"] = "1",
            ["af_content_id"] = contentId,
        };
}

/*
 * Turns reported purchases into a saved revenue total, threshold events and a saved payer status.
 * TrackPurchase adds to the total first, then lets two calculators compare it with their own
 * threshold lists, one for the attribution service and one for Facebook, and marks the payer last.
 * TrackCustomPurchase only marks the payer and logs the Facebook event. The constructor restores
 * the saved state, and SetConfiguration may later replace the threshold lists with remote ones.
 */
using System.Globalization;
using Driftrow.Engine;
using Driftrow.Engine.Storage;
using Norvella.Attribution;
using Norvella.Facebook;
using Norvella.Firebase;

namespace Norvella.BusinessLogic;

/// <summary>Keeps the lifetime purchase revenue and the payer status, and sends the purchase events. Main thread only.</summary>
public sealed class IapRevenueTracking : IPurchaseDataSource
{
    /// <summary>
    /// The three keys below name data stored on players' devices; renaming one would lose what was
    /// saved under it.
    /// </summary>
    public const string LifetimeRevenuePrefsKey = "ZP_LIFETIME_IAP_REVENUE";
    public const string PurchaseMadePrefsKey = "NORWasPurchaseMade";
    public const string LastPurchaseTimePrefsKey = "NORLastPurchaseTime";

    private const string PurchaseEventName = "custom_iap_fb_sdk";

    private readonly IFacebookService? facebook = Core.GetService<IFacebookService>();
    private readonly IAttributionService? attribution = Core.GetService<IAttributionService>();
    /// <summary>
    /// Both calculators read this one instance, so a single Increase is seen by both.
    /// </summary>
    private readonly LifetimeRevenue lifetimeRevenue = new(LifetimeRevenuePrefsKey);
    private readonly ThresholdCalculator mmpThresholdCalculator;
    private readonly ThresholdCalculator facebookThresholdCalculator;
    private DateTime lastPurchaseTime;

    public IapRevenueTracking(BusinessLogicConfigNode node)
    {
        mmpThresholdCalculator = new(node.mmpIapRevenueThresholds, lifetimeRevenue);
        facebookThresholdCalculator = new(node.facebookIapRevenueThresholds, lifetimeRevenue);
        // Edited thresholds make the old position in the list meaningless, so each calculator
        // finds its place again without sending events.
        node.UpdatedExternally += mmpThresholdCalculator.CalculateActualThreshold;
        node.UpdatedExternally += facebookThresholdCalculator.CalculateActualThreshold;
        WasPurchaseMade = Preferences.GetInt(PurchaseMadePrefsKey) != 0;
        var time = Preferences.GetText(LastPurchaseTimePrefsKey);
        // A failed parse leaves DateTime.MinValue, the value that stands for no purchase.
        if (!DateTime.TryParse(time, CultureInfo.InvariantCulture, out lastPurchaseTime))
            Log.WarningFormat("Failed to parse last purchase time: {0}.", time);
    }

    public event Action? PurchaseMade;

    public bool WasPurchaseMade { get; private set; }

    public DateTime LastPurchaseTime => lastPurchaseTime;

    public EventHistory History { get; } = new(nameof(IapRevenueTracking));

    /// <summary>Formats a threshold for an event name: 5 gives "5", and 4.99 gives "4_990".</summary>
    public static string ThresholdToStringAcceptableAsEventName(float threshold)
    {
        // Three fixed decimals in the invariant culture give exactly one dot to split at. Rounding
        // comes first, so 4.9996 becomes "5.000" and then "5".
        var parts = threshold.ToString("0.000", CultureInfo.InvariantCulture).Split('.');
        return parts is [var whole, "000"] ? whole : string.Join('_', parts);
    }

    public void SetConfiguration(BusinessLogicConfigNode node, IReadOnlyDictionary<string, string>? remoteValues)
    {
        if (!node.importFirebaseConfig || remoteValues == null)
            return;
        // Each list is replaced on its own; a missing key leaves that calculator's thresholds as
        // they were.
        ReadThresholds(remoteValues, "IAP_REVENUE_FB_THRESHOLD_LIST", facebookThresholdCalculator);
        ReadThresholds(remoteValues, "IAP_REVENUE_MMP_THRESHOLD_LIST", mmpThresholdCalculator);
    }

    /// <param name="baseCost">The price as decimal text. An invalid price adds no revenue, but still marks the player as a payer.</param>
    public void TrackPurchase(string? baseCost)
    {
        // The total must grow before the calculators run, since they compare it with their
        // thresholds. With thresholds 0, 5 and 10, a purchase of 7 on a total of 4 gives 11 and
        // sends the events for both 5 and 10.
        if (LifetimeRevenue.ParseAmount(baseCost) is { } amount)
            lifetimeRevenue.Increase(amount);
        facebook?.LogEvent(PurchaseEventName);
        // Without the service the delegate is null: the calculator still moves past the threshold,
        // but nothing is sent.
        mmpThresholdCalculator.CalculateThreshold(threshold =>
            SendThresholdEvent(threshold, "mmp", attribution == null ? null : attribution.SendEvent)
        );
        facebookThresholdCalculator.CalculateThreshold(threshold =>
            SendThresholdEvent(threshold, "fb", facebook == null ? null : facebook.LogEvent)
        );
        TrackForSelector();
    }

    /// <inheritdoc cref="IBusinessLogicService.TrackCustomPurchase"/>
    public void TrackCustomPurchase(double revenue, string currency, string contentId)
    {
        // Comes before the Facebook check, so the player counts as a payer even without that
        // service. No thresholds are checked, as the total hasn't changed.
        TrackForSelector();
        if (facebook == null)
            return;
        facebook.LogEvent(PurchaseEventName);
        History.AddToHistory(PurchaseEventName);
        Log.InfoFormat("{0} :: {1}", nameof(BusinessLogicService), nameof(TrackCustomPurchase));
    }

    /// <summary>Clears the payer status; the lifetime revenue is kept.</summary>
    public void ClearPurchaseStatus()
    {
        // Memory and preferences are cleared together, or the old status would return at the next
        // start. PurchaseMade is not raised.
        WasPurchaseMade = false;
        lastPurchaseTime = DateTime.MinValue;
        Preferences.Delete(PurchaseMadePrefsKey);
        Preferences.Delete(LastPurchaseTimePrefsKey);
        Log.InfoFormat("{0} :: {1}", nameof(BusinessLogicService), nameof(ClearPurchaseStatus));
    }

    private static void ReadThresholds(IReadOnlyDictionary<string, string> remoteValues, string key, ThresholdCalculator calculator)
    {
        if (!remoteValues.ContainsKey(key))
            return;
        // Unreadable parts become 0 and are dropped with the zero and negative ones, so "5",
        // "abc", "20" gives 0, 5, 20. The order is kept, and the calculator stops at the first
        // threshold not reached, so the remote list has to be ascending.
        var amounts = remoteValues
            .GetList(key)
            .Select(part => float.TryParse(part, NumberStyles.Any, CultureInfo.InvariantCulture, out var amount) ? amount : 0)
            .Where(amount => amount > 0);
        calculator.UpdateConfiguration(new ThresholdCalculatorConfiguration { thresholds = [0, .. amounts] });
    }

    private void SendThresholdEvent(float threshold, string suffix, Action<string>? send)
    {
        if (send == null)
            return;
        var name = $"iap_revenue_over_{ThresholdToStringAcceptableAsEventName(threshold)}_{suffix}";
        send(name);
        History.AddToHistory(name);
    }

    private void TrackForSelector()
    {
        // The status is set and saved before the event, so handlers already read the new values.
        // The time is written in the invariant culture because the constructor parses it that way.
        WasPurchaseMade = true;
        lastPurchaseTime = Clock.Now;
        Preferences.SetInt(PurchaseMadePrefsKey, 1);
        Preferences.SetText(LastPurchaseTimePrefsKey, lastPurchaseTime.ToString(CultureInfo.InvariantCulture));
        Guard.Raise(PurchaseMade);
    }
}

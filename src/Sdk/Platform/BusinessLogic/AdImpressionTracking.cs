/*
 * Handles each ad impression in two ways: it forwards the impression to analytics and attribution,
 * and adds its revenue to a lifetime total. That total is shared by three threshold calculators,
 * one per destination, which call back with a threshold when an event is due. A separate dynamic
 * threshold sends its event when the total reaches it. SetConfiguration first runs with the local
 * settings in the constructor and again when remote values arrive. Revenue and history work is
 * handed to the main thread, since impressions may come from any thread.
 */
using System.Globalization;
using Driftrow.Engine.Storage;
using Norvella.Advertisements;
using Norvella.Attribution;
using Norvella.Facebook;
using Norvella.Firebase;
using Norvella.Utility;

namespace Norvella.BusinessLogic;

/// <summary>Reports each paid ad impression, keeps the lifetime ad revenue and sends its threshold events.</summary>
public sealed class AdImpressionTracking
{
    public const string LifetimeRevenuePrefsKey = "ZP_LIFETIME_REVENUE";

    private const double DefaultDynamicThreshold = 0.05;

    private readonly IFirebaseService? analytics = Core.GetService<IFirebaseService>();
    private readonly IAttributionService? attribution = Core.GetService<IAttributionService>();
    private readonly IFacebookService? facebook = Core.GetService<IFacebookService>();
    /// <summary>
    /// The one total that the three calculators and the dynamic threshold read, so a single
    /// increase serves them all.
    /// </summary>
    private readonly LifetimeRevenue lifetimeRevenue = new(LifetimeRevenuePrefsKey);
    private readonly MediaSourceFilter mmpFilter = new("AF_REVENUE_WHITELIST", "AF_REVENUE_BLACKLIST");
    private readonly MediaSourceFilter facebookFilter = new("FB_REVENUE_WHITELIST", "FB_REVENUE_BLACKLIST");
    private readonly ThresholdCalculator firebaseThresholdCalculator;
    private readonly ThresholdCalculator mmpThresholdCalculator;
    private readonly ThresholdCalculator facebookThresholdCalculator;
    private bool dynamicAdRevenueFacebook;
    private bool dynamicAdRevenueMmp;
    private double dynamicAdRevenueThreshold = DefaultDynamicThreshold;
    /// <summary>
    /// Set once the total has reached the dynamic threshold, which keeps later impressions from
    /// sending the event again.
    /// </summary>
    private bool dynamicAdRevenueReached;

    public AdImpressionTracking(BusinessLogicConfigNode node)
    {
        firebaseThresholdCalculator = new(node.firebaseAdRevenueThresholds, lifetimeRevenue);
        mmpThresholdCalculator = new(node.mmpAdRevenueThresholds, lifetimeRevenue);
        facebookThresholdCalculator = new(node.facebookAdRevenueThresholds, lifetimeRevenue);
        // An outside change to the node can alter the threshold lists, so each calculator has to
        // work out its current threshold again.
        node.UpdatedExternally += firebaseThresholdCalculator.CalculateActualThreshold;
        node.UpdatedExternally += mmpThresholdCalculator.CalculateActualThreshold;
        node.UpdatedExternally += facebookThresholdCalculator.CalculateActualThreshold;
        // A total that was already past the threshold at start counts as reached. With 0.06 stored
        // and the default of 0.05, no dynamic event is sent.
        dynamicAdRevenueReached = lifetimeRevenue.Value >= dynamicAdRevenueThreshold;
        SetConfiguration(node, remoteValues: null);
    }

    public EventHistory History { get; } = new(nameof(AdImpressionTracking));

    /// <summary>
    /// With importFirebaseConfig off, the node alone decides and remote values are ignored. With it
    /// on, the node's two dynamic switches are not read, and those features stay off until a remote
    /// flag enables them.
    /// </summary>
    public void SetConfiguration(BusinessLogicConfigNode node, IReadOnlyDictionary<string, string>? remoteValues)
    {
        if (!node.importFirebaseConfig)
        {
            dynamicAdRevenueFacebook = node.useDynamicRevenueFb;
            dynamicAdRevenueMmp = node.useDynamicRevenueMmp;
            return;
        }

        facebookFilter.Read(remoteValues);
        mmpFilter.Read(remoteValues);
        // Null means that no remote values have been fetched yet. The dynamic settings then stay
        // as they are.
        if (remoteValues == null)
            return;
        ReadDynamicRevenueSettings(remoteValues);
        // This only switches the events on. A missing or false flag leaves the calculator as its
        // configuration or an earlier update set it.
        if (remoteValues.GetFlag("AF_TRACKING_IMPRESSION"))
            mmpThresholdCalculator.EventsEnabled = true;
    }

    /// <summary>Reports one paid impression. May be called from any thread.</summary>
    public void TrackAdImpression(IAdImpressionInfo impression)
    {
        // The names must match the text the impression carries exactly; anything else, null
        // included, becomes Custom.
        var mediation = impression.Mediation switch
        {
            "LevelPlay" => AdRevenueMediation.LevelPlay,
            "AlMAX" => AdRevenueMediation.AppLovinMax,
            _ => AdRevenueMediation.Custom,
        };
        // The total, the calculators and the reached flag have no locks, so they are changed on
        // the main thread only. The two service calls that follow run on the caller's thread.
        ThreadUtility.ExecuteOnMainThread(() => AddRevenue(impression.Revenue));
        analytics?.LogEvent("ad_impression", GetEventParameters(impression, mediation));
        attribution?.LogAdRevenue(
            impression.AdNetwork ?? "",
            mediation,
            impression.Revenue,
            "USD",
            new Dictionary<string, string> { ["ad_unit"] = impression.AdFormat ?? "" }
        );
        // The history lists impressions that were handed to at least one service. The revenue was
        // counted above even when neither exists.
        if (analytics == null && attribution == null)
            return;
        ThreadUtility.ExecuteOnMainThread(() =>
            History.AddToHistory(
                FormattableString.Invariant(
                    $"ad impression :{impression.AdFormat} revenue {impression.Revenue:0.######} ({mediation}/{impression.AdNetwork}) "
                )
            )
        );
    }

    private static Dictionary<string, object?> GetEventParameters(IAdImpressionInfo impression, AdRevenueMediation mediation) =>
        new()
        {
            ["ad_platform"] = mediation == AdRevenueMediation.LevelPlay ? "ironSource" : "appLovinMAX",
            ["ad_source"] = impression.AdNetwork,
            ["ad_format"] = impression.AdFormat,
            ["ad_unit_name"] = impression.Placement,
            ["currency"] = "USD",
            ["value"] = impression.Revenue,
        };

    /// <summary>
    /// The invariant culture keeps a dot as the separator in every locale, which the senders rely
    /// on when they replace it: 0.5 gives "ad_revenue_over_0.5" here and "ad_revenue_over_0_5" when
    /// sent.
    /// </summary>
    private static string GetThresholdEventName(float threshold) => "ad_revenue_over_" + threshold.ToString(CultureInfo.InvariantCulture);

    private static bool IsAllowed(MediaSourceFilter filter, string caller)
    {
        // The source is the one BasicAnalyticsTracking stored from the conversion data, or
        // "unknown" before any was stored. Reading it at each check lets a source that arrives
        // late take effect without a restart.
        var source = Preferences.GetText(BasicAnalyticsTracking.AdSourcePrefsKey, "unknown");
        var isAllowed = filter.Allows(source);
        Log.InfoFormat("{0} :: {1} :: source=>{2} :: isWhitelisted=>{3}", [nameof(AdImpressionTracking), caller, source, isAllowed]);
        return isAllowed;
    }

    private bool IsMmpWhitelisted() => IsAllowed(mmpFilter, nameof(IsMmpWhitelisted));

    private bool IsFbWhitelisted() => IsAllowed(facebookFilter, nameof(IsFbWhitelisted));

    private void ReadDynamicRevenueSettings(IReadOnlyDictionary<string, string> remoteValues)
    {
        // The flags are combined with "or", so a remote value can turn a destination on, but a
        // later update without the flag does not turn it off.
        dynamicAdRevenueFacebook |= remoteValues.GetFlag("AD_REVENUE_DYNAMIC_FB");
        dynamicAdRevenueMmp |= remoteValues.GetFlag("AD_REVENUE_DYNAMIC_MMP");
        if (!dynamicAdRevenueFacebook && !dynamicAdRevenueMmp)
            return;
        if (remoteValues.TryGetValue("AD_REVENUE_DYNAMIC_THRESHOLD", out var text))
        {
            // Text that cannot be parsed falls back to the default of 0.05, while a missing key
            // keeps the threshold now in use.
            dynamicAdRevenueThreshold = LifetimeRevenue.ParseAmount(text) ?? DefaultDynamicThreshold;
        }

        // A new threshold is compared with the present total. At a total of 0.08, a threshold of
        // 0.06 counts as reached and sends nothing, while 0.10 arms the event again until the
        // total gets there.
        dynamicAdRevenueReached = lifetimeRevenue.Value >= dynamicAdRevenueThreshold;
    }

    private void AddRevenue(double revenue)
    {
        // The increase must come first, because the calculators and the dynamic check all read the
        // updated total.
        lifetimeRevenue.Increase(revenue);
        firebaseThresholdCalculator.CalculateThreshold(SendFirebaseThresholdEvent);
        mmpThresholdCalculator.CalculateThreshold(SendMmpThresholdEvent);
        facebookThresholdCalculator.CalculateThreshold(SendFacebookThresholdEvent);
        SendDynamicAdRevenueEvent();
    }

    private void SendFirebaseThresholdEvent(float threshold)
    {
        if (analytics == null)
            return;
        History.AddToHistory("firebase: " + GetThresholdEventName(threshold));
        // LogEventOnce guards against repeats on the analytics side. The history keeps the dotted
        // name, while the event is sent with underscores.
        analytics.LogEventOnce(GetThresholdEventName(threshold).Replace('.', '_'));
    }

    private void SendMmpThresholdEvent(float threshold)
    {
        // The filter runs first so that its decision is logged even when there is no attribution
        // service.
        if (!IsMmpWhitelisted() || attribution == null)
            return;
        attribution.SendEvent(GetThresholdEventName(threshold).Replace('.', '_'));
        History.AddToHistory(GetThresholdEventName(threshold));
    }

    private void SendFacebookThresholdEvent(float threshold)
    {
        if (!IsFbWhitelisted() || facebook == null)
            return;
        // Two fixed decimals give names of one shape: 0.5 becomes "ad_revenue_0_50_usd" and 10
        // becomes "ad_revenue_10_00_usd".
        var name = $"ad_revenue_{threshold.ToString("0.00", CultureInfo.InvariantCulture).Replace('.', '_')}_usd";
        facebook.LogEvent(name);
        History.AddToHistory(name);
    }

    private void SendDynamicAdRevenueEvent()
    {
        // Stops when the event is already spent, when no destination wants it, or when the total
        // is still below the threshold. A total equal to the threshold passes.
        if (
            dynamicAdRevenueReached
            || !(dynamicAdRevenueFacebook || dynamicAdRevenueMmp)
            || lifetimeRevenue.Value < dynamicAdRevenueThreshold
        )
            return;
        // Set before sending, so an exception in one of the sends cannot make the next impression
        // repeat the event.
        dynamicAdRevenueReached = true;
        if (dynamicAdRevenueFacebook && facebook != null)
            Send("ad_revenue_dynamic_fb", facebook.LogEvent);
        if (dynamicAdRevenueMmp && attribution != null)
            Send("ad_revenue_dynamic_mmp", attribution.SendEvent);

        void Send(string name, Action<string> send)
        {
            send(name);
            History.AddToHistory(name);
        }
    }
}

/*
 * Turns device, install and ad information into marketing events, and records ad and click events
 * in a history for the tester page. The constructor reports devices not recognised as tablets and
 * applies the local settings; SetConfiguration runs again with remote values and may then report a
 * high-performance device. Conversion data sets user properties and stores the install source,
 * which AdImpressionTracking later uses to filter revenue events. Each service is optional, and
 * its events are skipped when it is missing.
 */
using Driftrow.Engine;
using Driftrow.Engine.Native;
using Driftrow.Engine.Storage;
using Norvella.Attribution;
using Norvella.Facebook;
using Norvella.Firebase;

namespace Norvella.BusinessLogic;

/// <summary>Sends the marketing events that carry no revenue: device class, install source, and what happens to ads.</summary>
public sealed class BasicAnalyticsTracking
{
    /// <summary>
    /// Links two classes: ConversionDataReceived writes this preference, and the revenue filters in
    /// AdImpressionTracking read it.
    /// </summary>
    public const string AdSourcePrefsKey = "ZPSDK_ad_source";
    public const string HighPerformanceDeviceEventName = "high_performance_device";
    public const string HighPerformanceDevicesRemoteConfigKey = "HIGH_PERFORMANCE_DEVICES";
    public const string HighPerformanceFacebookTrackingKey = "HIGH_PERFORMANCE_FACEBOOK_TRACKING";
    public const string HighPerformanceAppsFlyerTrackingKey = "HIGH_PERFORMANCE_APPSFLYER_TRACKING";

    private const double SmallestTabletInches = 7;

    private readonly IFirebaseService? analytics = Core.GetService<IFirebaseService>();
    private readonly IFacebookService? facebook = Core.GetService<IFacebookService>();
    private readonly IAttributionService? attribution = Core.GetService<IAttributionService>();
    private bool facebookMediationClickedEvents;
    private bool mmpMediationClickedEvents;
    private bool facebookCrossPromotionClickedEvents;
    private bool mmpCrossPromotionClickedEvents;
    /// <summary>
    /// Keeps its last value when a later set of remote values lacks the device list.
    /// </summary>
    private bool isHighPerformanceDevice;

    public BasicAnalyticsTracking(BusinessLogicConfigNode node)
    {
        // IsTablet also answers false when the screen cannot be measured, so such devices are
        // reported as "no_tablet" too.
        if (analytics != null && !IsTablet())
        {
            analytics.LogEventOnce("no_tablet");
            History.AddToHistory("firebase: no_tablet");
        }

        SetConfiguration(node, remoteValues: null);
    }

    public EventHistory History { get; } = new(nameof(BasicAnalyticsTracking));

    public void SetConfiguration(BusinessLogicConfigNode node, IReadOnlyDictionary<string, string>? remoteValues)
    {
        // Dropping the remote values when import is off leaves the node's settings as the only
        // source of the four flags, and skips the high-performance check below.
        var values = node.importFirebaseConfig ? remoteValues : null;
        facebookMediationClickedEvents = values.GetFlag("MEDIATION_CLICK_FB", node.facebookMediationClickedEvents);
        mmpMediationClickedEvents = values.GetFlag("MEDIATION_CLICK_MMP", node.mmpMediationClickedEvents);
        facebookCrossPromotionClickedEvents = values.GetFlag("CP_CLICK_FB", node.facebookCrossPromotionClickedEvents);
        mmpCrossPromotionClickedEvents = values.GetFlag("CP_CLICK_MMP", node.mmpCrossPromotionClickedEvents);
        if (values != null)
            TrackHighPerformanceDevice(values);
    }

    public void ConversionDataReceived(IReadOnlyDictionary<string, object?>? data)
    {
        // BusinessLogicService passes on the service's stored data, which may be null even when
        // the status says it was received.
        if (data == null)
            return;
        try
        {
            if (Text("af_status") is { } status)
            {
                // Only a "Non-organic" install can name a source. With "media_source" set to
                // "network_a" the result is "network_a"; without that key, or with any other
                // status, it is "organic".
                var source = (status == "Non-organic" ? Text("media_source") : null) ?? "organic";
                analytics?.SetUserPropertyString("ad_network", source);
                Preferences.SetText(AdSourcePrefsKey, source);
            }

            if (Text("campaign") is { } campaign)
                analytics?.SetUserPropertyString("campaign", campaign);
            if (Text("af_ad") is { } creative)
                analytics?.SetUserPropertyString("creative", creative);
        }
        catch (Exception error)
        {
            // Data from the provider must not break the event that delivered it. Properties set
            // before the exception remain set.
            Log.WarningFormat("AppsFlyerProvider :: onConversionDataSuccess :: {0}", error.Message);
        }

        // A missing key, a null value and an empty text all give null, so a property is never
        // overwritten with an empty value from the data.
        string? Text(string key) => data.GetValueOrDefault(key)?.ToString() is { Length: > 0 } text ? text : null;
    }

    public void ConversionDataFail(string error)
    {
        Log.WarningFormat(
            "{0} :: {1} :: Fail to received conversion data with error => {2}",
            nameof(BasicAnalyticsTracking),
            nameof(ConversionDataFail),
            error
        );
        // Only the analytics property changes. The stored source stays, so the revenue filters
        // keep using what an earlier success saved.
        analytics?.SetUserPropertyString("ad_network", "unknown");
    }

    public void TrackAdFill(string adType)
    {
        analytics?.LogEvent("ad_fill", new Dictionary<string, object?> { ["ad_type"] = adType });
        // Unlike shows, a fill leaves a row even without analytics, which tells the tester why
        // nothing was sent.
        History.AddToHistory(analytics == null ? "No firebase service." : "ad_fill: " + adType);
    }

    public void TrackAdDisplay(string adType, string? placement)
    {
        TrackShow("ad", adType, placement);
        // Rewarded ads get this second event on top of the common "ad" event. The text must equal
        // the ad type that AdEventBinding passes.
        if (adType == "rewarded")
            analytics?.LogEvent("ad_video", new Dictionary<string, object?> { ["ad_location"] = placement });
    }

    public void TrackAdFail(string adType, string? placement) => TrackShow("ad_fail", adType, placement);

    public void TrackAdClick(bool isCrossPromotion)
    {
        var name = isCrossPromotion ? "cp_click" : "mediation_click";
        // The kind of click picks the flag and the destination has its own, so a click may go to
        // both networks, one or neither.
        if (facebook != null && (isCrossPromotion ? facebookCrossPromotionClickedEvents : facebookMediationClickedEvents))
        {
            facebook.LogEvent(name);
            History.AddToHistory("facebook: " + name);
        }

        if (attribution != null && (isCrossPromotion ? mmpCrossPromotionClickedEvents : mmpMediationClickedEvents))
        {
            attribution.SendEvent(name);
            History.AddToHistory("mmp: " + name);
        }
    }

    private static bool IsTablet()
    {
        try
        {
            using var activity = NativeBridge.Open("android.app.Activity");
            using var metrics = NativeBridge.New("android.util.DisplayMetrics");
            using var windows = activity.Call<NativeObject>("getWindowManager");
            using var display = windows?.Call<NativeObject>("getDefaultDisplay");
            // Without a display there is nothing to measure, and the device is treated as a phone.
            if (display == null)
                return false;
            display.Call("getMetrics", metrics);
            var size = Host.Current.Platform.Window.Size;
            // Pixels divided by dots per inch give inches per side, and the hypotenuse gives the
            // diagonal. 1600 x 2560 at 320 dpi is 5 x 8 inches, about 9.4, a tablet; 1080 x 2400
            // at 400 dpi is 2.7 x 6, about 6.6, not one.
            return double.Hypot(size.X / metrics.Get<float>("xdpi"), size.Y / metrics.Get<float>("ydpi")) >= SmallestTabletInches;
        }
        catch (NativeException)
        {
            return false;
        }
    }

    private void TrackShow(string eventName, string adType, string? placement)
    {
        if (analytics == null)
            return;
        analytics.LogEvent(eventName, new Dictionary<string, object?> { ["ad_type"] = adType, ["ad_location"] = placement });
        History.AddToHistory($"{eventName}: {adType} - {placement}");
    }

    private void TrackHighPerformanceDevice(IReadOnlyDictionary<string, string> values)
    {
        if (values.TryGetValue(HighPerformanceDevicesRemoteConfigKey, out var models))
        {
            // The remote value is one text that is searched for this device's model, with case
            // respected and without splitting it into entries.
            isHighPerformanceDevice = models.Contains(AppInfo.DeviceModel, StringComparison.Ordinal);
        }

        if (!isHighPerformanceDevice)
            return;
        analytics?.LogEventOnce(HighPerformanceDeviceEventName);
        // Facebook is on unless the value says "FALSE" in any case, so a missing key still sends.
        // The attribution event below works the other way and needs its flag to be set.
        var isFacebookOff = string.Equals(
            values.GetValueOrDefault(HighPerformanceFacebookTrackingKey),
            "FALSE",
            StringComparison.OrdinalIgnoreCase
        );
        if (!isFacebookOff)
            facebook?.LogEvent(HighPerformanceDeviceEventName);
        if (values.GetFlag(HighPerformanceAppsFlyerTrackingKey))
            attribution?.SendEvent(HighPerformanceDeviceEventName);
    }
}

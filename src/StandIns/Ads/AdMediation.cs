/*
 * Moves each ad unit through timed states: Load marks it as loading, and ScheduleLoadResult later
 * reports a failure or adds it to the loaded set. Show takes a full-screen unit out of that set
 * and runs it through Open, while a banner stays loaded and refreshes itself by calling Load
 * again. Loads made before initialization wait in pendingLoads until InitializeSdk's delay ends.
 * Results and events reach the one listener given to InitializeSdk.
 */
using Driftrow.Engine;
using Driftrow.Engine.Native;

namespace Driftrow.StandIns.Ads;

/// <summary>
/// Simulates the ad mediation with test ads. Calls and callbacks run on the main thread; a callback comes at least a frame after its call.
/// </summary>
public sealed class AdMediation
{
    /// <summary>
    /// RunAfter raises shorter delays to this, so even RunAfter(0, ...) waits on the clock and its
    /// action runs after the caller has returned.
    /// </summary>
    private const double MinDelaySeconds = 0.001;
    private const string Banner = "banner";
    private const string Rewarded = "rewarded";
    private const string AppOpen = "appOpen";

    /// <summary>The interval between banner refreshes.</summary>
    private const double BannerRefreshSeconds = 30;

    private readonly Phone phone;
    /// <summary>
    /// A unit stays here from Load until its result, including any wait for initialization, so two
    /// early loads of one unit queue a single request.
    /// </summary>
    private readonly HashSet<string> loading = new(StringComparer.Ordinal);
    /// <summary>
    /// A full-screen unit leaves this set when shown or destroyed, a banner unit only when
    /// destroyed.
    /// </summary>
    private readonly HashSet<string> loaded = new(StringComparer.Ordinal);
    private readonly Dictionary<string, BannerAd> banners = new(StringComparer.Ordinal);
    private readonly List<Action> pendingLoads = [];
    private NativeListener? listener;

    internal AdMediation(Phone phone) => this.phone = phone;

    public bool IsInitialized { get; private set; }

    public string UserId { get; private set; } = "";

    public bool HasUserConsent { get; private set; }

    public bool DoNotSell { get; private set; }

    /// <summary>Whether the app has turned off Audience Network's limited data use.</summary>
    public bool IsAudienceNetworkUnrestricted { get; private set; }

    /// <summary>
    /// Shows a full-screen ad. The default handler draws nothing and closes the ad once it is watched; tests set their own.
    /// </summary>
    public Action<FullscreenAd> FullscreenView { get; set; } = ad => ad.Watched += ad.Close;

    /// <summary>Called with each new banner. The banner's Changed event signals when to show or hide it.</summary>
    public Action<BannerAd> BannerView { get; set; } = _ => { };

    /// <summary>Shows the debugging screen of an ads SDK. The default handler logs its content.</summary>
    public Action<InfoSheet> SheetView { get; set; } =
        static sheet =>
        {
            EngineLog.Info(sheet.ToString());
            // Closing at once lets a caller that waits for the sheet to close, such as the ad
            // inspector, get its reply.
            sheet.Closed();
        };

    /// <summary>Ignores the key; test ads need no account.</summary>
    public void SetSdkKey(string key) { }

    public void SetVerboseLogging(bool isVerbose) { }

    public void SetExtraParameter(string name, string value) { }

    public void SetUserId(string id) => UserId = id;

    public void SetHasUserConsent(bool hasConsent) => HasUserConsent = hasConsent;

    public void SetDoNotSell(bool doNotSell) => DoNotSell = doNotSell;

    /// <summary>
    /// Only the number of options counts: an empty array lifts the limit, and any entry keeps it.
    /// Country and state have no effect.
    /// </summary>
    public void SetDataProcessingOptions(string[] options, int country, int state) => IsAudienceNetworkUnrestricted = options.Length == 0;

    public void ShowMediationDebugger() =>
        SheetView(
            new InfoSheet(
                "MAX Debugger",
                [
                    ("Initialized", IsInitialized ? "Yes" : "No"),
                    ("User consent", HasUserConsent ? "Yes" : "No"),
                    ("Do not sell", DoNotSell ? "Yes" : "No"),
                    ("Loaded ads", loaded.Count > 0 ? string.Join("\n", loaded.Order(StringComparer.Ordinal)) : "None"),
                ]
            )
        );

    public void InitializeSdk(NativeListener newListener)
    {
        listener = newListener;
        RunAfter(
            phone.Settings.ads.startSeconds,
            () =>
            {
                // Set before the callback, so that a Load made in response starts its own delay
                // instead of joining the queue.
                IsInitialized = true;
                listener.InvokeCallback("OnInitialized");
                // A queued load starts its delay only now. With startSeconds 2 and loadSeconds 1,
                // a load requested along with InitializeSdk gets its result after about 3 seconds.
                pendingLoads.ForEach(load => load());
                pendingLoads.Clear();
            }
        );
    }

    /// <summary>Loads an ad for a unit. A call is ignored while that unit is already loading.</summary>
    public void Load(string format, string unit)
    {
        if (!loading.Add(unit))
            return;
        if (!IsInitialized)
        {
            // Queues ScheduleLoadResult rather than Load, because the unit is already in the
            // loading set and Load would ignore it.
            pendingLoads.Add(() => ScheduleLoadResult(format, unit));
            return;
        }

        ScheduleLoadResult(format, unit);
    }

    public bool IsReady(string format, string unit) => loaded.Contains(unit);

    /// <summary>
    /// Showing uses up a full-screen ad: a second Show without a new load reports displayFailed. A
    /// banner can be shown repeatedly.
    /// </summary>
    public void Show(string format, string unit, string? placement)
    {
        var info = CreateAdInfo(format, unit, placement);
        if (format == Banner)
        {
            // A banner exists only after its first successful load; until then Show does nothing
            // and sends no event.
            if (!banners.TryGetValue(unit, out var banner))
                return;
            banner.Placement = placement;
            banner.SetShown(isShown: true);
            // TryCountImpression limits this to once per ad, so hiding and showing the same ad
            // again reports no further revenue.
            RunAfter(0, () => ReportRevenue(banner, info));
        }
        else if (loaded.Remove(unit))
            RunAfter(0, () => Open(format, info));
        else
            RunAfter(0, () => SendEvent(format, "displayFailed", info));
    }

    /// <summary>
    /// The refresh timer keeps running while the banner is hidden.
    /// </summary>
    public void Hide(string format, string unit) => banners.GetValueOrDefault(unit)?.SetShown(isShown: false);

    public void Destroy(string format, string unit)
    {
        loaded.Remove(unit);
        if (banners.Remove(unit, out var banner))
            banner.Destroy();
    }

    internal static void RunAfter(double seconds, Action action)
    {
        _ = Run();

        async System.Threading.Tasks.Task Run()
        {
            await Clock.Delay(TimeSpan.FromSeconds(Math.Max(seconds, MinDelaySeconds)));
            Guard.Run(action, "Test ads");
        }
    }

    private void ScheduleLoadResult(string format, string unit) =>
        RunAfter(
            SettingsOf(format).loadSeconds,
            () =>
            {
                // Cleared before either outcome is reported, so that the listener can load the
                // same unit again from its callback.
                loading.Remove(unit);
                // These settings are read when the delay ends, so a change made during loading
                // affects the result.
                if (!phone.Settings.network.isReachable || !SettingsOf(format).fills || unit.Length == 0)
                {
                    listener?.InvokeCallback("OnLoadFailed", format, unit, new AdError(204, "No fill"));
                    return;
                }

                loaded.Add(unit);
                var info = CreateAdInfo(format, unit, banners.GetValueOrDefault(unit)?.Placement);
                // The banner is created before the loaded event, so a listener that responds with
                // Show finds it.
                if (format == Banner)
                    RefreshBanner(unit, info);
                SendEvent(format, "loaded", info);
            }
        );

    /// <summary>Loads a new ad into a unit's banner, creating the banner if needed, and schedules the next refresh.</summary>
    private void RefreshBanner(string unit, AdInfo info)
    {
        if (banners.TryGetValue(unit, out var banner))
            banner.NextAd();
        else
        {
            banner = new BannerAd();
            banners[unit] = banner;
            // The placement is read when the event is sent, so a click reports the latest Show,
            // not the first.
            banner.Clicked += () => RunAfter(0, () => SendEvent(Banner, "clicked", CreateAdInfo(Banner, unit, banner.Placement)));
            BannerView(banner);
        }

        // A visible banner earns for its new ad right away; a hidden one earns at the next Show.
        if (banner.IsShown)
            ReportRevenue(banner, info);
        // Keeps one refresh chain per banner. If ad 1 is replaced by a manual load after 10
        // seconds, its timer later finds AdNumber 2 and stops, and only the timer of ad 2 loads
        // again.
        var number = banner.AdNumber;
        RunAfter(
            BannerRefreshSeconds,
            () =>
            {
                if (!banner.IsDestroyed && banner.AdNumber == number)
                    Load(Banner, unit);
            }
        );
    }

    private void ReportRevenue(BannerAd banner, AdInfo info)
    {
        if (banner.TryCountImpression())
            SendEvent(Banner, "revenuePaid", info);
    }

    private void Open(string format, AdInfo info)
    {
        // The handlers are attached before the view gets the ad, so the default view's Close comes
        // last on Watched and the reward is reported before hidden. Hidden is also delayed, so an
        // ad closed inside the view still reports displayed first.
        var ad = new FullscreenAd(isRewarded: format == Rewarded);
        ad.Clicked += () => RunAfter(0, () => SendEvent(format, "clicked", info));
        ad.Closed += () => RunAfter(0, () => SendEvent(format, "hidden", info));
        if (ad.IsRewarded)
            ad.Watched += () => listener?.InvokeCallback("OnReward", format, info.AdUnitId, "Reward", info);
        // If the view fails, no countdown starts, so the ad is never watched and pays no revenue.
        if (!Guard.Run(() => FullscreenView(ad), "The view of an ad"))
        {
            SendEvent(format, "displayFailed", info);
            return;
        }

        SendEvent(format, "displayed", info);
        SendEvent(format, "revenuePaid", info);
        // EndCountdown does nothing on a closed ad, so closing before the 5 seconds are over earns
        // no reward.
        RunAfter(FullscreenAd.DurationSeconds, ad.EndCountdown);
    }

    private void SendEvent(string format, string eventName, AdInfo info) =>
        listener?.InvokeCallback("OnAdEvent", format, eventName, info.AdUnitId, info);

    private AdInfo CreateAdInfo(string format, string unit, string? placement) =>
        new(format, unit, placement ?? "", SettingsOf(format).revenue);

    /// <summary>
    /// Any format without its own case uses the interstitial settings.
    /// </summary>
    private PhoneSettings.AdFormatSettings SettingsOf(string format) =>
        format switch
        {
            Banner => phone.Settings.ads.banner,
            Rewarded => phone.Settings.ads.rewarded,
            AppOpen => phone.Settings.ads.appOpen,
            _ => phone.Settings.ads.interstitial,
        };
}

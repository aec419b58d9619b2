/*
 * Loads one app-open ad at a time and reports its life as ad states. Initialize reads the unit id
 * and must run before Prepare, or the load gets an empty id. Prepare loads at once or waits for
 * the SDK to initialise, OnLoaded stores the ad and subscribes to its events, and Show displays
 * it. Those events then move the state to Showing, ShowFailed or Finished.
 */
using Norvella.Attribution;
using Norvella.BusinessLogic;

namespace Norvella.Advertisements.GoogleMobileAds;

/// <summary>App-open ads straight from the mobile ads SDK. The ad service has no controller for them.</summary>
public sealed class GoogleAppOpenAdsProvider : StateEventBase, IAdUnitProvider<IAppOpenAdResult>
{
    private const string TypeName = nameof(GoogleAppOpenAdsProvider);
    private const string UnitName = "App Open";
    private const string RevenueLabel = "admob_openads";

    private AppOpenAd? appOpenAd;
    private IAppOpenAdResult? currentResult;
    private string? currentPlacement;
    private string? appOpenAdId;
    private GoogleMobileAdsService? googleMobileAdsService;

    public IAppOpenAdResult CurrentResult => currentResult ??= new AppOpenAdResult(currentPlacement);

    /// <summary>
    /// With no ad loaded the call yields null, and the comparison with true makes that false.
    /// </summary>
    public bool IsReady => appOpenAd?.CanShowAd() == true;

    public double ExpectedRevenue => 0;

    public void Initialize() => appOpenAdId = GoogleMobileAdsConfigNode.Current.admobAppOpenAdId;

    public void Deinitialize() { }

    public void Prepare(string? placement)
    {
        Log.Info($"[{TypeName}]: prepare starting (state {State})");
        // A null or empty placement keeps the one from an earlier call.
        if (!string.IsNullOrEmpty(placement))
            currentPlacement = placement;
        // An ad that can still be shown is kept: no second load starts and the state does not
        // change.
        if (IsReady)
        {
            Log.Info($"{TypeName}: Prepare not starting (already in state {State})");
            return;
        }

        SetState(AdState.Preparing);
        Log.Info($"{TypeName}: prepare starting");
        googleMobileAdsService ??= Core.GetService<GoogleMobileAdsService>();
        // A missing service is reported through OnLoaded, so it ends in PrepareFailed like a
        // failed load.
        if (googleMobileAdsService == null)
            OnLoaded(null, $"{nameof(GoogleMobileAdsService)} is not installed.");
        else if (googleMobileAdsService.GoogleMobileAdsSdkInitialized)
            Load();
        else
            googleMobileAdsService.GoogleMobileAdsInitialized += Load;
    }

    public void Show(string? placement)
    {
        if (IsReady)
            appOpenAd!.Show();
        else
            OnShowFailed("No ad is ready.");
    }

    /// <summary>
    /// Converts millionths to whole units before reporting: 2,500,000 micros become 2.5. Zero or
    /// negative amounts are not reported, nor is anything when the business logic service is
    /// absent.
    /// </summary>
    private static void OnPaid(long micros)
    {
        if (micros <= 0)
            return;
        Core.GetService<IBusinessLogicService>()
            ?.TrackCustomAdImpression(
                new CustomAdImpressionInfo(AdRevenueMediation.Direct, RevenueLabel, micros / 1e6, "admob", RevenueLabel, RevenueLabel)
            );
    }

    private void Load()
    {
        // Drops the subscription that Prepare may have made. Removing a handler that was never
        // added does nothing, so the direct call from Prepare is fine too.
        googleMobileAdsService!.GoogleMobileAdsInitialized -= Load;
        MobileAdsSdk.LoadAppOpenAd(appOpenAdId ?? "", OnLoaded);
    }

    /// <summary>
    /// Success needs both an ad and no error. Otherwise the state becomes PrepareFailed and the
    /// stored ad stays as it was.
    /// </summary>
    private void OnLoaded(AppOpenAd? ad, string? error)
    {
        if (error != null || ad == null)
        {
            Log.Error($"{TypeName}: App Open Ad failed to load: {error}");
            SetState(AdState.PrepareFailed);
            return;
        }

        // The old ad is unbound before it is replaced, so its late events cannot change the state
        // of the new one.
        if (appOpenAd != null)
            Unbind(appOpenAd);
        appOpenAd = ad;
        SetState(AdState.Ready);
        Log.Info($"{TypeName}: App Open Ad loaded");
        Bind(ad);
    }

    private void Bind(AppOpenAd ad)
    {
        ad.Paid += OnPaid;
        ad.ImpressionRecorded += OnImpressionRecorded;
        ad.Opened += OnOpened;
        ad.Failed += OnShowFailed;
        ad.Closed += OnClosed;
    }

    /// <summary>
    /// Must remove the same handlers that Bind adds, or a replaced ad would keep driving the state.
    /// </summary>
    private void Unbind(AppOpenAd ad)
    {
        ad.Paid -= OnPaid;
        ad.ImpressionRecorded -= OnImpressionRecorded;
        ad.Opened -= OnOpened;
        ad.Failed -= OnShowFailed;
        ad.Closed -= OnClosed;
    }

    private void OnImpressionRecorded() => Log.Info($"{TypeName} The full response info: {appOpenAd?.GetResponseInfo()}.");

    private void OnOpened() => LogAndSetState(AdState.Showing);

    private void OnShowFailed(string error) => LogAndSetState(AdState.ShowFailed);

    private void OnClosed() => LogAndSetState(AdState.Finished);

    private void LogAndSetState(AdState state)
    {
        Log.Info($"{TypeName} {state} AdUnit = {UnitName}.");
        SetState(state);
    }
}

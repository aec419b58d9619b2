/*
 * Connects the mediation's banner to the provider interface that the banner controller uses.
 * PrepareInternal loads it hidden, and OnLoaded later marks it ready and shows it if a show was
 * queued. ShowInternal, Hide and PrepareInternal can run before the load or the initialisation is
 * done, so they leave flags that OnLoaded and OnSdkInitialized act on. Of a show and a hide the
 * later one wins, because each clears the other's flag.
 */
namespace Norvella.Advertisements.AlMax;

/// <summary>
/// Provides the mediation's banner at the bottom of the screen. The mediation keeps refreshing it and reports each load, even while it is
/// hidden.
/// </summary>
public sealed class AlMaxBannerProvider : AlMaxProviderBase<IBannerAdResult>, IHideableAdProvider, IDestroyableAdProvider
{
    private bool bannerLoaded;

    /// <summary>The banner should be visible as soon as it is loaded.</summary>
    private bool showAfterLoad;

    /// <summary>Hide was called, possibly before the banner had loaded.</summary>
    private bool hideRequested;

    /// <summary>Prepare was called before the mediation was initialised, so the load must start afterwards.</summary>
    private bool isLoadPostponed;

    public override bool IsReady => bannerLoaded && AlMaxSdk.IsInitialized;

    protected override string preamble => "[AlMAX Banner]";

    public void Hide()
    {
        Log.InfoFormat("{0} Hiding banner", preamble);
        if (AlMaxSdk.IsInitialized)
            AlMaxSdk.Banner.Hide(bannerId);
        showAfterLoad = false;
        hideRequested = true;
        SetState(AdState.Hidden);
    }

    public void Destroy()
    {
        Log.InfoFormat("{0} Destroying banner", preamble);
        if (AlMaxSdk.IsInitialized)
            AlMaxSdk.Banner.Destroy(bannerId);
        // Unlike Hide, this makes IsReady false, so a later show is queued until the banner has
        // been loaded again. Clearing hideRequested keeps an earlier Hide from suppressing that
        // load.
        bannerLoaded = false;
        showAfterLoad = false;
        hideRequested = false;
        isLoadPostponed = false;
        // The controller ignores a show while a provider reports that it is showing.
        SetState(AdState.Hidden);
    }

    protected override IBannerAdResult CreateResult(string? placement) => new BannerAdResult(placement);

    protected override void PrepareInternal()
    {
        isLoadPostponed = !AlMaxSdk.IsInitialized;
        if (isLoadPostponed)
            return;
        AlMaxSdk.Banner.Load(bannerId);
        // Calls the mediation directly, because this class's own Hide would set hideRequested and
        // make OnLoaded skip the load.
        AlMaxSdk.Banner.Hide(bannerId);
    }

    protected override void ShowInternal()
    {
        // Stays true after a successful show, so each refresh reported to OnLoaded comes back here
        // until Hide or Destroy is called.
        showAfterLoad = true;
        hideRequested = false;
        if (!IsReady)
        {
            Log.InfoFormat("{0} Banner showing queued already, aborting show (waiting for banner to load)", preamble);
            return;
        }

        AlMaxSdk.Banner.Show(bannerId, currentPlacement);
        CurrentResult.WasSuccess = true;
        SetState(AdState.Showing);
    }

    protected override void BindEvents()
    {
        AlMaxSdk.Initialized += OnSdkInitialized;
        AlMaxSdk.Banner.RevenuePaid += OnRevenuePaid;
        AlMaxSdk.Banner.Clicked += OnClicked;
        AlMaxSdk.Banner.LoadFailed += OnLoadFailed;
        AlMaxSdk.Banner.Loaded += OnLoaded;
    }

    protected override void UnbindEvents()
    {
        AlMaxSdk.Initialized -= OnSdkInitialized;
        AlMaxSdk.Banner.RevenuePaid -= OnRevenuePaid;
        AlMaxSdk.Banner.Clicked -= OnClicked;
        AlMaxSdk.Banner.LoadFailed -= OnLoadFailed;
        AlMaxSdk.Banner.Loaded -= OnLoaded;
    }

    private void OnSdkInitialized()
    {
        if (isLoadPostponed)
            PrepareInternal();
    }

    private void OnClicked(string unitId, AlMaxAdInfo? info)
    {
        LogEvent("ClickOnBanner", unitId, info);
        SetState(AdState.Clicked);
    }

    private void OnLoadFailed(string unitId, AlMaxErrorInfo? error)
    {
        LogEvent("OnBannerLoadedFailed", unitId, error);
        SetState(AdState.PrepareFailed);
    }

    private void OnLoaded(string unitId, AlMaxAdInfo? info)
    {
        if (hideRequested)
        {
            // Hide sets hideRequested again, so it is cleared afterwards. One Hide thus suppresses
            // one load report: the first returns here with bannerLoaded unchanged, the second is
            // handled below.
            Hide();
            hideRequested = false;
            return;
        }

        LogEvent("OnAdLoaded", unitId, info);
        // Set before SetState, because subscribers such as ReadinessWait read IsReady inside the
        // event.
        bannerLoaded = true;
        ExpectedRevenue = info?.Revenue ?? 0;
        // A refresh while the banner is Showing or Hidden keeps that state; only a pending
        // preparation moves to Ready.
        if (State is AdState.PreInitialization or AdState.Preparing)
            SetState(AdState.Ready);
        if (showAfterLoad)
        {
            Log.InfoFormat("{0} {1} Showing banner on load as show was queued", preamble, "OnAdLoaded");
            ShowInternal();
        }
        else
        {
            Log.InfoFormat("{0} {1} Banner loaded, but hiding since show is not queued", preamble, "OnAdLoaded");
            AlMaxSdk.Banner.Hide(bannerId);
        }
    }
}

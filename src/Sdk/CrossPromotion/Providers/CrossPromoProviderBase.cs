using System.Threading;
using System.Threading.Tasks;
using Driftrow.Engine;
using Norvella.CrossPromo;

namespace Norvella.Advertisements.CrossPromoProvider;

/// <summary>Offers the ads of one cross-promotion unit to the ad service, and turns their events into provider states.</summary>
public abstract class CrossPromoProviderBase<T> : StateEventBase, IAdUnitProvider<T>, ICrossPromoProvider
    where T : class, IAdResult
{
    public const string OfflineFillIdentifier = CrossPromoConfigNode.OfflineQueueName;

    private const int CorePollDelay = 20;

    /// <summary>The ad of the current preparation or show.</summary>
    protected IAd? currentAd;

    /// <summary>Milliseconds between two readiness polls.</summary>
    private readonly int retryDelay = 500;

    /// <summary>Tracking parameters to add to the next ad that is shown.</summary>
    private readonly OrderedDictionary<string, string> trackingParams = [];
    private T? currentResult;
    private string? currentPlacement;

    /// <summary>Whether this provider has already asked the service to prepare its queues.</summary>
    private bool downloadStarted;
    private Task? waitTask;

    /// <summary>Permanently cancels the readiness polling when the SDK stops or the app quits.</summary>
    private CancellationTokenSource? token;

    public virtual T CurrentResult
    {
        get
        {
            if (currentResult == null)
                Log.Info($"[{Name}] Creating result");
            return currentResult ??= CreateResult(currentPlacement);
        }
    }

    public virtual bool IsReady
    {
        get
        {
            if (CrossPromoService.Current is { } service)
            {
                return string.IsNullOrEmpty(currentPlacement)
                    ? service.IsAdAvailable(AdUnit)
                    : service.IsAdAvailable(AdUnit, currentPlacement);
            }

            Log.Error("[Advertisements:CrossPromoProvider] No Cross-Promotion service found.");
            return false;
        }
    }

    public virtual double ExpectedRevenue => 0;

    /// <summary>Whether the ad comes from the "offline" queue.</summary>
    public virtual bool IsOfflineFill
    {
        get
        {
            // A provider that is already ready is selected without being prepared, so it has no ad until the show.
            if (currentAd == null)
                return AdUnit != AdUnit.MoreGames && NetworkHandler.IsNetworkNotReachable;
            if (currentAd is Interstitial or CrossPromo.Rewarded or Banner)
                return currentAd.DisplayedAdInfo.PlacementIdentifier == OfflineFillIdentifier;
            Log.Info(
                $"[{Name}:{nameof(IsOfflineFill)}] CrossPromo trying to check offlineFill for invalid ad type {currentAd.GetType().Name} "
                    + $"currentPlacement= {currentPlacement}"
            );
            return false;
        }
    }

    public bool Enabled => true;

    public abstract AdUnit AdUnit { get; }

    /// <summary>The class name, for log messages.</summary>
    protected string Name => GetType().Name;

    public virtual void Initialize() { }

    public virtual void Deinitialize() { }

    /// <summary>Gets an ad now or as soon as one is available. There is no timeout here; the controller applies its own.</summary>
    public virtual void Prepare(string? placement)
    {
        if (CrossPromoService.Current is not { } service)
        {
            Log.Error($"[{Name}:Prepare] No cross promo service sound, aborting");
            return;
        }

        if (!downloadStarted)
            service.PrepareQueues();
        downloadStarted = true;
        if (State == AdState.PreInitialization)
            SetState(AdState.Preparing);
        Log.Info($"[{Name}:Prepare] placement : {placement}");
        if (IsOtherPlacement(placement))
            Log.Info($"[{Name}:Prepare] CrossPromo Placement changed");
        currentPlacement = placement;
        if (IsReady)
            SetState(GetAndSubscribeAd() != null ? AdState.Ready : AdState.PrepareFailed);
        else if (waitTask is { IsCompleted: false })
            Log.Info($"[{Name}:{Name}:Prepare] Wait for Ad task was not null (still waiting).");
        else
            _ = StartWaitTask((token ??= CreateToken()).Token);
    }

    public virtual void AddTrackingParameter(string key, string value) => trackingParams[key] = value;

    /// <summary>Gets a new ad from the service and shows it, instead of the ad from the preparation.</summary>
    public virtual void Show(string? placement)
    {
        if (IsOtherPlacement(placement))
            Log.Info($"[{Name}:Show] CrossPromo Placement changed : was {currentPlacement} new {placement}");
        currentPlacement = placement;
        Log.Info($"[{Name}:Show] CrossPromo showing ad");
        currentResult = null;
        var ad = GetAndSubscribeAd();
        if (!string.IsNullOrEmpty(placement))
            CurrentResult.Placement = placement;
        if (ad == null)
        {
            Log.Error($"[{Name}:{Name}:Show] No ad to show");
            SetState(AdState.ShowFailed);
            return;
        }

        SetState(AdState.WillShow);
        foreach (var (key, value) in trackingParams)
            ad.AddTrackingParam(key, value);
        trackingParams.Clear();
        // Left in WillShow, the provider would block its unit for the rest of the run.
        if (!Guard.Run(ad.Show, this))
            OnFailedToShowHandler();
    }

    protected abstract T CreateResult(string? placement);

    protected virtual void OnHiddenHandler()
    {
        CurrentResult.WasSuccess = true;
        Unsubscribe();
        currentAd = null;
        SetState(AdState.Finished);
    }

    protected virtual void OnAdShownHandler()
    {
        CurrentResult.WasSuccess = true;
        Log.Info($"[{Name}:{Name}:{nameof(OnAdShownHandler)}] ");
        SetState(AdState.Showing);
    }

    private void OnClickedHandler()
    {
        CurrentResult.WasClicked = true;
        SetState(AdState.Clicked);
    }

    private void OnFailedToShowHandler()
    {
        Log.Info($"[{Name}:{Name}:{nameof(OnFailedToShowHandler)}] ");
        CurrentResult.WasSuccess = false;
        CurrentResult.ErrorDescription = $"[{Name}] Failed to show Ad";
        Unsubscribe();
        SetState(AdState.ShowFailed);
        currentResult = null;
    }

    private async Task StartWaitTask(CancellationToken cancel)
    {
        Log.Info($"[{Name}:{Name}:{nameof(StartWaitTask)}] Starting task.");
        try
        {
            await (waitTask = WaitForAdReady(cancel));
        }
        catch (OperationCanceledException)
        {
            // The SDK has stopped; the state stays as it is.
        }
        catch (Exception error)
        {
            Log.Error($"[{Name}:{nameof(StartWaitTask)}] exception: {error}");
        }

        waitTask = null;
    }

    private async Task WaitForAdReady(CancellationToken cancel)
    {
        while (!Core.IsInitialized)
            await Clock.Delay(CorePollDelay, cancel);
        Log.Info($"[{Name}:{nameof(WaitForAdReady)}] Starting wait for ad, state is {State}, isReady={IsReady}");
        SetState(AdState.Preparing);
        for (var wait = 1; !IsReady; wait++)
        {
            if (wait is 2 or 4)
                Log.Info($"[{Name}:{nameof(WaitForAdReady)}] Waiting for ad.");
            await Clock.Delay(retryDelay, cancel);
            cancel.ThrowIfCancellationRequested();
        }

        if (currentAd != null)
            Log.Info($"[{Name}:{nameof(WaitForAdReady)}] Ad already set, skipping subscription refresh.");
        else if (GetAndSubscribeAd() == null)
            SetState(AdState.PrepareFailed);
        else
        {
            Log.Info($"[{Name}:{Name}] WaitForAdReady completed, ad is ready. isReady= {IsReady}");
            SetState(AdState.Ready);
        }
    }

    private static CancellationTokenSource CreateToken()
    {
        var source = new CancellationTokenSource();
        Core.Deinitialized += source.Cancel;
        if (Core.GetService<IFrameHostService>() is { } frameHost)
            frameHost.ApplicationQuit += source.Cancel;
        return source;
    }

    private bool IsOtherPlacement(string? placement) => currentPlacement != null && currentPlacement != placement;

    private IAd? GetAndSubscribeAd()
    {
        Unsubscribe();
        // The ad needs a non-empty placement to advance its queue.
        var service = CrossPromoService.Current;
        currentAd = string.IsNullOrEmpty(currentPlacement) ? service?.GetAd(AdUnit) : service?.GetAd(AdUnit, currentPlacement);
        Log.Info($"[{Name}] Getting and subscribing ad. New ad exists ? {currentAd != null}");
        if (currentAd == null)
            return null;
        currentAd.Shown += OnAdShownHandler;
        currentAd.ShowFailed += OnFailedToShowHandler;
        currentAd.Clicked += OnClickedHandler;
        currentAd.Hidden += OnHiddenHandler;
        return currentAd;
    }

    private void Unsubscribe()
    {
        if (currentAd == null)
            return;
        currentAd.Shown -= OnAdShownHandler;
        currentAd.ShowFailed -= OnFailedToShowHandler;
        currentAd.Clicked -= OnClickedHandler;
        currentAd.Hidden -= OnHiddenHandler;
    }
}

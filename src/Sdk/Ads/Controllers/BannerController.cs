using System.Threading;
using System.Threading.Tasks;
using Driftrow.Engine;
using Norvella.Advertisements.Events;

namespace Norvella.Advertisements.Banners;

/// <summary>
/// Keeps a banner on the screen once requested, and selects a provider again at each refresh. The banner is hidden during full-screen ads
/// and restored afterwards.
/// </summary>
public class BannerController
    : AdUnitController<IBannerAdResult>,
        IBannerController,
        IAdEventHandler<FullscreenAdShownEvent>,
        IAdEventHandler<FullscreenAdHiddenEvent>
{
    private const string Tag = "[Advertisements:BannerController]";
    private const int DefaultRefreshTimeMs = 25000;

    private readonly int refreshTime = ConfigNode.bannerRefreshTimeMs < 1 ? DefaultRefreshTimeMs : ConfigNode.bannerRefreshTimeMs;
    private readonly bool destroyBannersOnFocusLost = ConfigNode.destroyBannersOnFocusLost;

    /// <summary>The game requested the banner. Stays true while a full-screen ad hides it.</summary>
    private bool wasBannerShown;
    private bool isFullscreenAdShown;

    /// <summary>The banner was hidden because the app lost the focus, and nobody has hidden it since.</summary>
    private bool returnsWithFocus;

    /// <summary>Cancels the banner refresh loop; null while the loop is not running.</summary>
    private CancellationTokenSource? cts;

    public BannerController()
    {
        if (Core.IsInitialized)
            SubscribeToFrameHost();
        else
            Core.InitializationSucceeded += SubscribeToFrameHost;
        Core.Deinitialized += CancelAndUnsubscribe;
    }

    private bool IsWanted => wasBannerShown || isShowPending || returnsWithFocus;

    /// <summary>
    /// Stores the placement. The refresh loop loads its own ads, so a preparation starts only for a callback that nothing else would answer.
    /// </summary>
    public override void Prepare(string? placement)
    {
        currentPlacement = placement;
        var isCallbackWaiting = prepareResultCallback != null;
        var isPreparing = cancelTokenSource != null;
        if (isCallbackWaiting && !isPreparing)
            Retry(placement);
    }

    public virtual void Hide()
    {
        wasBannerShown = isFullscreenAdShown && IsWanted;
        StopRefreshLoop();
        ForEachProvider<IHideableAdProvider>(null, "hiding", provider => provider.Hide());
        AnswerCallers();
    }

    public virtual void Destroy()
    {
        StopRefreshLoop();
        ForEachProvider<IDestroyableAdProvider>(null, "destroying", provider => provider.Destroy());
        AnswerCallers();
    }

    public virtual void OnAdEvent(FullscreenAdShownEvent adEvent)
    {
        isFullscreenAdShown = true;
        Hide();
    }

    public virtual void OnAdEvent(FullscreenAdHiddenEvent adEvent)
    {
        isFullscreenAdShown = false;
        if (wasBannerShown)
            ShowInternal(currentPlacement);
    }

    protected override IBannerAdResult GetDefaultResult() => new BannerAdResult(currentPlacement);

    /// <summary>Prepares only while the refresh loop is stopped, because the loop retries by itself.</summary>
    protected override void Retry(string? placement)
    {
        if (cts == null)
            base.Prepare(placement);
    }

    protected override void ShowInternal(string? placement)
    {
        wasBannerShown = true;
        isCurrentlyShowing = true;
        isShowPending = false;
        if (isFullscreenAdShown)
        {
            Log.Info("[Advertisements:BannerController:ShowInternal] Not showing banner because isFullscreenAdShown is true");
            return;
        }

        cts?.Cancel();
        cts = new CancellationTokenSource();
        _ = SwapTimer(placement, cts.Token);
    }

    /// <summary>Ends one banner refresh cycle, which counts as one show.</summary>
    protected override void HandleFinish(IBannerAdResult? result)
    {
        result ??= GetDefaultResult();
        if (CurrentProvider is { } provider)
        {
            result.ProviderType = provider.GetType();
            UnsubscribeFrom(provider);
        }

        currentSelector?.OnFinished(result);
        InvokeFinished(result);
        SendResultCallback(result);
        Guard.Raise(StateChanged, AdState.Finished);
    }

    /// <summary>The refresh loop: selects and shows a banner, then waits.</summary>
    private async Task SwapTimer(string? placement, CancellationToken token)
    {
        while (!token.IsCancellationRequested)
        {
            Log.InfoFormat("{0} {1} Calling {2}", Tag, nameof(SwapTimer), nameof(ShowBannerAsync));
            try
            {
                await ShowBannerAsync(placement, token);
                // Whoever stopped the loop has answered the callbacks; those that wait now belong to a later show.
                if (token.IsCancellationRequested)
                    break;
                HandleFinish(CurrentProvider?.CurrentResult);
                // HandleFinish has raised this state too. Subscribers receive it twice per cycle, and may rely on that.
                Guard.Raise(StateChanged, AdState.Finished);
                if (prepareResultCallback != null)
                    SendPrepareCallback(CurrentProvider is { State: AdState.Showing } or { IsReady: true });
            }
            catch (Exception error)
            {
                Log.ErrorFormat(
                    "{0} Exception while performing {1} in {2}: {3}",
                    Tag,
                    nameof(ShowInternal),
                    nameof(SwapTimer),
                    error.Message
                );
            }

            Log.InfoFormat("{0} {1} Starting delay of {2} ms", Tag, nameof(SwapTimer), refreshTime);
            // Not cancelled, because nothing waits for this loop: a new show starts its own, and this one then only logs its end.
            await Clock.Delay(refreshTime);
        }

        Log.InfoFormat("{0} {1} Swap timer cancelled", Tag, nameof(SwapTimer));
    }

    private async Task ShowBannerAsync(string? placement, CancellationToken token)
    {
        if (currentSelector == null)
        {
            Log.InfoFormat("[{0}:{1}] Current selector is nul ", Advertisements, nameof(ShowBannerAsync));
            return;
        }

        var selector = currentSelector.GetType().Name;
        var provider = await currentSelector.SelectProvider(Providers.ToList(), placement, immediate: false, token);
        if (provider == null)
        {
            Log.InfoFormat(
                "[{0}:{1}] Current provider is null (returned from selector {2}), cannot show.",
                Advertisements,
                nameof(ShowBannerAsync),
                selector
            );
            return;
        }

        var isReady = await EnsureProviderReady(provider, placement, token);
        var wasHiddenMeanwhile = token.IsCancellationRequested;
        if (!isReady || wasHiddenMeanwhile)
            return;
        Log.InfoFormat(
            "[{0}:{1}] Selector {2} returned {3}, isReady = {4}",
            Advertisements,
            nameof(ShowBannerAsync),
            selector,
            provider.GetType().Name,
            provider.IsReady
        );
        CurrentProvider = provider;
        provider.StateChanged -= ForwardState;
        provider.StateChanged += ForwardState;
        Present(provider, placement);
    }

    private void Present(IAdUnitProvider<IBannerAdResult> provider, string? placement)
    {
        Log.InfoFormat("[{0}:{1}] Calling Show() using provider '{2}'.", Advertisements, nameof(ShowBannerAsync), provider.GetType().Name);
        try
        {
            provider.Show(placement);
            ForEachProvider<IHideableAdProvider>(provider, "hiding", other => other.Hide());
        }
        catch (Exception error)
        {
            Log.ErrorFormat("[{0}:{1}:{2}] Exception while showing {3}.", Advertisements, Name, nameof(ShowInternal), error.Message);
        }
    }

    private void ForwardState(AdState state)
    {
        if (state is AdState.WillShow or AdState.Showing or AdState.ShowFailed or AdState.Clicked)
            StateChangedHandler(state);
    }

    /// <summary>
    /// Answers the callbacks that waited for the refresh loop, unless the banner returns after a full-screen ad. Runs last, because a
    /// callback may show the banner again.
    /// </summary>
    private void AnswerCallers()
    {
        var returnsAfterAd = isFullscreenAdShown && wasBannerShown;
        if (returnsAfterAd)
            return;
        Prepare(currentPlacement);
        if (finishedCallback != null)
            SendResultCallback(GetFailedResult("The banner was hidden."));
    }

    private void StopRefreshLoop()
    {
        isCurrentlyShowing = false;
        isShowPending = false;
        returnsWithFocus = false;
        cts?.Cancel();
        cts = null;
    }

    private void SubscribeToFrameHost()
    {
        Core.InitializationSucceeded -= SubscribeToFrameHost;
        if (Core.GetService<IFrameHostService>() is not { } frameHost)
            return;
        frameHost.ApplicationQuit += CancelAndUnsubscribe;
        if (destroyBannersOnFocusLost)
            frameHost.ApplicationFocus += OnFocus;
    }

    private void OnFocus(bool hasFocus)
    {
        if (!hasFocus)
        {
            var isWanted = IsWanted;
            Hide();
            returnsWithFocus = isWanted;
        }
        else if (returnsWithFocus)
        {
            Log.Info($"{Tag} Showing banner again");
            returnsWithFocus = false;
            ShowInternal(currentPlacement);
        }
    }

    private void CancelAndUnsubscribe()
    {
        Core.Deinitialized -= CancelAndUnsubscribe;
        if (Core.GetService<IFrameHostService>() is { } frameHost)
        {
            frameHost.ApplicationQuit -= CancelAndUnsubscribe;
            frameHost.ApplicationFocus -= OnFocus;
        }

        cts?.Cancel();
        cts = null;
    }

    /// <summary>
    /// Runs an action on every provider of the given type except one. An exception is logged and does not stop the others.
    /// </summary>
    private void ForEachProvider<TProvider>(IAdUnitProvider<IBannerAdResult>? except, string actionName, Action<TProvider> action)
        where TProvider : class
    {
        foreach (var provider in Providers.Where(p => p != except).OfType<TProvider>())
        {
            try
            {
                action(provider);
            }
            catch (Exception error)
            {
                Log.InfoFormat("[{0}] Exception while {1} {2}: {3}", Tag, actionName, provider.GetType().Name, error.Message);
            }
        }
    }
}

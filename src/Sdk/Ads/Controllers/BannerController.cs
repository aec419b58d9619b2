using System.Threading;
using Norvella.Advertisements.Events;

namespace Norvella.Advertisements.Banners;

/// <summary>
/// Keeps a banner on the screen once requested, and selects a provider again at each refresh. The banner is hidden during full-screen ads
/// and restored afterwards.
/// </summary>
public partial class BannerController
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

    private bool IsWanted => wasBannerShown || isShowPending || returnsWithFocus;

    public BannerController()
    {
        if (Core.IsInitialized)
            SubscribeToFrameHost();
        else
            Core.InitializationSucceeded += SubscribeToFrameHost;
        Core.Deinitialized += CancelAndUnsubscribe;
    }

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

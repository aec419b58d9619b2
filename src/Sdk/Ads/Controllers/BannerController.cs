using System.Threading;
using Norvella.Advertisements.Events;

namespace Norvella.Advertisements.Banners;

/// <summary>
/// Keeps a banner on the screen once it was asked for, with a newly chosen provider every so often. It makes room for ads that
/// cover the screen and comes back after them.
/// </summary>
public partial class BannerController
    : AdUnitController<IBannerAdResult>,
        IBannerController,
        IAdEventHandler<FullscreenAdShownEvent>,
        IAdEventHandler<FullscreenAdHiddenEvent>
{
    private const string Tag = "[Advertisements:BannerController]";
    private const int UsualRefreshTime = 25000;

    private readonly int refreshTime = ConfigNode.bannerRefreshTimeMs < 1 ? UsualRefreshTime : ConfigNode.bannerRefreshTimeMs;
    private readonly bool destroyBannersOnFocusLost = ConfigNode.destroyBannersOnFocusLost;

    /// <summary>The game wants the banner on the screen, even while an ad covers it.</summary>
    private bool wasBannerShown;
    private bool isFullscreenAdShown;

    /// <summary>Ends the loop that changes banners; none while no loop runs.</summary>
    private CancellationTokenSource? cts;

    public BannerController()
    {
        if (Core.IsInitialized)
            SubscribeToFrameHost();
        else
            Core.InitializationSucceeded += SubscribeToFrameHost;
        Core.Deinitialized += CancelAndUnsubscribe;
    }

    /// <summary>Only keeps the placement; the loop loads what it shows.</summary>
    public override void Prepare(string? placement) => currentPlacement = placement;

    public virtual void Hide()
    {
        wasBannerShown = isFullscreenAdShown && (wasBannerShown || isShowPending);
        EndLoop();
        ForEach<IHideableAdProvider>(null, "hiding", provider => provider.Hide());
    }

    public virtual void Destroy()
    {
        EndLoop();
        ForEach<IDestroyableAdProvider>(null, "destroying", provider => provider.Destroy());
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

    /// <summary>While banners change, the loop itself tries again.</summary>
    protected override void Retry(string? placement)
    {
        if (cts == null)
            base.Prepare(placement);
    }

    private void EndLoop()
    {
        isCurrentlyShowing = false;
        isShowPending = false;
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
            Hide();
        else if (CurrentProvider is { State: AdState.Showing or AdState.Hidden } provider)
        {
            Log.Info($"{Tag} Showing banner again");
            provider.Show(currentPlacement);
        }
    }

    /// <summary>Does something with all providers that can, but one; what fails with one is done with the others.</summary>
    private void ForEach<TCapable>(IAdUnitProvider<IBannerAdResult>? except, string deed, Action<TCapable> action)
        where TCapable : class
    {
        foreach (var provider in Providers.Where(p => p != except).OfType<TCapable>())
        {
            try
            {
                action(provider);
            }
            catch (Exception error)
            {
                Log.InfoFormat("[{0}] Exception while {1} {2}: {3}", Tag, deed, provider.GetType().Name, error.Message);
            }
        }
    }
}

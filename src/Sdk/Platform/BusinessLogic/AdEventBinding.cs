/*
 * Connects ad events to the two trackers: impressions go to AdImpressionTracking, while fills,
 * shows and clicks go to BasicAnalyticsTracking. The constructor subscribes to the service and to
 * whichever controllers exist, and pairs each subscription with an undo action. Dispose runs those
 * actions together. Interstitial and rewarded ads share one show cycle, from WillShow through an
 * optional click to Finished, whereas banners only report clicks.
 */
using Norvella.Advertisements;

namespace Norvella.BusinessLogic;

/// <summary>Feeds the events of the ad service and its controllers to the trackers, until it is disposed.</summary>
internal sealed class AdEventBinding : IDisposable
{
    private readonly BasicAnalyticsTracking analytics;
    /// <summary>
    /// Combined delegate of undo actions. Whoever adds a subscription must add its removal here, or
    /// the handler outlives Dispose.
    /// </summary>
    private Action? unsubscribe;

    public AdEventBinding(IAdvertisementsService ads, AdImpressionTracking impressions, BasicAnalyticsTracking analytics)
    {
        this.analytics = analytics;
        ads.AdImpression += impressions.TrackAdImpression;
        unsubscribe += () => ads.AdImpression -= impressions.TrackAdImpression;
        // A controller that is null is skipped, so an ad format that is not available simply has
        // no tracking.
        if (ads.GetInterstitialController() is { } interstitial)
            BindShows(interstitial, "Interstitial", "interstitial");
        if (ads.GetRewardedController() is { } rewarded)
            BindRewarded(rewarded);
        if (ads.GetBannerController() is { } banner)
            BindBanner(banner);
    }

    public void Dispose() => unsubscribe?.Invoke();

    private static void LogStep(string step) => Log.InfoFormat("{0} :: {1}", nameof(BusinessLogicService), step);

    private void BindRewarded(IRewardedController controller)
    {
        BindShows(controller, "Rewarded", "rewarded");
        controller.Ready += OnReady;
        unsubscribe += () => controller.Ready -= OnReady;

        void OnReady() => analytics.TrackAdFill("rewarded");
    }

    private void BindBanner(IBannerController controller)
    {
        controller.Clicked += OnClicked;
        unsubscribe += () => controller.Clicked -= OnClicked;

        // A banner has no show cycle here, so each click counts. The provider is read at the time
        // of the click because it can differ from the one at binding.
        void OnClicked() => TrackClick(controller.CurrentProvider, "Banner");
    }

    /// <summary>Tracks the end of each show, and at most one click in it.</summary>
    private void BindShows<T>(IAdUnitController<T> controller, string logName, string adType)
        where T : class, IAdResult
    {
        controller.WillShow += OnWillShow;
        controller.Finished += OnFinished;
        // Clicked is removed as well, because Dispose may come in the middle of a show, after
        // WillShow added it. Removing a handler that is not attached does nothing.
        unsubscribe += () =>
        {
            controller.WillShow -= OnWillShow;
            controller.Finished -= OnFinished;
            controller.Clicked -= OnClicked;
        };

        void OnWillShow()
        {
            LogStep(logName + "WillShow");
            controller.Clicked += OnClicked;
        }

        void OnClicked()
        {
            // Detaching before tracking is what limits a show to one click: WillShow, click,
            // click, Finished gives one click event and one display event.
            controller.Clicked -= OnClicked;
            TrackClick(controller.CurrentProvider, logName);
        }

        void OnFinished(T result)
        {
            LogStep(logName + "Finished");
            // A show without a click still has its handler attached. Left there, it would join the
            // one added by the next WillShow and count a click twice.
            controller.Clicked -= OnClicked;
            if (result.WasSuccess)
                analytics.TrackAdDisplay(adType, result.Placement);
            else
                analytics.TrackAdFail(adType, result.Placement);
        }
    }

    private void TrackClick(object? provider, string logName)
    {
        // A null provider does not match the pattern, so its click counts as a mediation click.
        analytics.TrackAdClick(isCrossPromotion: provider is ICrossPromoProvider);
        Log.InfoFormat(
            "{0} :: {1} :: Current Provider Type => {2}",
            nameof(BusinessLogicService),
            logName + "Clicked",
            provider?.GetType().Name
        );
    }
}

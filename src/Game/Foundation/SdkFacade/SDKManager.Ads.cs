using Norvella;
using Norvella.Advertisements;

public static partial class SDKManager
{
    /// <summary>Shows ads by placement name. If the ad service or a controller is missing, no ad is available.</summary>
    public static class Ads
    {
        public static readonly int[] totalAdsWatchedToTrack =
        [
            5,
            10,
            15,
            20,
            30,
            40,
            50,
            60,
            70,
            80,
            90,
            100,
            120,
            140,
            160,
            180,
            200,
            250,
            300,
        ];

        /// <summary>When the interstitial cooldown last started.</summary>
        private static readonly PerHost<DateTime> lastInterstitialShow = new(static () => DateTime.MinValue);

        /// <summary>
        /// The units whose ad was requested and has not ended. A sister game's ad stays ready meanwhile, but a second request would only
        /// receive the first one's result.
        /// </summary>
        private static readonly PerHost<HashSet<IAdUnitControllerBase>> busyUnits = new(static () => []);

        /// <summary>Interstitial opportunities skipped since the last one was shown.</summary>
        private static readonly PerHost<int> interstitialCount = new();

        /// <summary>The banner whose <c>Ready</c> event is already subscribed to.</summary>
        private static readonly PerHost<IBannerController?> awaitedBanner = new();

        public static bool adsBlocked
        {
            get => Preferences.GetInt("ADS_BLOCKED") == 1;
            set => Preferences.SetInt("ADS_BLOCKED", value ? 1 : 0);
        }

        /// <summary>Number of completed interstitials and rewarded videos, across all sessions.</summary>
        public static int totalAdsWatched
        {
            get => Preferences.GetInt("TOTAL_ADS_WATCHED");
            set => Preferences.SetInt("TOTAL_ADS_WATCHED", value);
        }

        public static IInterstitialController? InterstitialController => Service?.GetInterstitialController();

        public static IRewardedController? RewardedController => Service?.GetRewardedController();

        public static IBannerController? BannerController => Service?.GetBannerController();

        private static IAdvertisementsService? Service => Core.GetService<IAdvertisementsService>();

        /// <summary>
        /// Whether an interstitial is loaded and the pacing rules allow it now. Blocking ads does not affect rewarded videos.
        /// </summary>
        public static bool IsInterstitialAvailable(string variant)
        {
            Manager.CheckInitialized();
            return !Manager.reviewMode
                && !adsBlocked
                && RemoteConfig.GetParameter("INTERSTITIAL_ACTIVE", true)
                && CheckInterstitialInterval()
                && Manager.timeInGame >= RemoteConfig.GetParameter("TIME_TO_FIRST_INTERSTITIAL", 40)
                && CheckInterstitialFrequency()
                && IsAvailable(InterstitialController);
        }

        /// <summary>Shows an interstitial if one is available. An ad that fails never interrupts the caller, such as a sale.</summary>
        /// <param name="variant">The placement.</param>
        /// <param name="onComplete">Called once with whether an ad was shown to the end.</param>
        public static void ShowInterstitial(string variant, Action<bool>? onComplete = null) =>
            Guard.Run(() => ShowIfAvailable(variant, onComplete));

        public static bool IsRewardedVideoAvailable(string variant)
        {
            Manager.CheckInitialized();
            return !Manager.reviewMode && IsAvailable(RewardedController);
        }

        /// <param name="variant">The placement.</param>
        /// <param name="onRewarded">Called once with whether the player earned the reward.</param>
        public static void ShowRewardedVideo(string variant, Action<bool>? onRewarded)
        {
            if (!IsRewardedVideoAvailable(variant) || RewardedController is not { } controller)
            {
                onRewarded?.Invoke(false);
                return;
            }

            Show(
                controller,
                variant,
                result =>
                {
                    Guard.Run(() => onRewarded?.Invoke(result.WasRewarded));
                    if (RemoteConfig.GetParameter("RV_RESET_INT_QUEUE", true))
                    {
                        interstitialCount.Value = 0;
                        lastInterstitialShow.Value = Clock.UtcNow;
                    }
                    if (result.WasSuccess)
                        TrackAdsWatched();
                }
            );
        }

        public static void TrackAdsWatched()
        {
            totalAdsWatched++;
            if (totalAdsWatchedToTrack.Contains(totalAdsWatched))
                Analytics.LogEvent($"Ads_Watched_{totalAdsWatched}");
        }

        public static bool isBannerAvailable()
        {
            EngineLog.Info("isBannerAvailable... checking");
            if (!IsBannerActive())
                return false;
            var isReady = BannerController is { IsReady: true };
            EngineLog.Info($"isBannerAvailable... ready: {isReady}");
            return isReady;
        }

        /// <summary>Shows the banner now, or as soon as it is ready.</summary>
        public static void showBanner()
        {
            EngineLog.Info("showBanner... checking");
            if (BannerController is not { } banner)
                return;
            if (!banner.IsReady)
            {
                EngineLog.Info("isBannerAvailable... not ready");
                if (awaitedBanner.Value == banner)
                    return;
                awaitedBanner.Value = banner;
                banner.Ready += showBanner;
            }
            else if (isBannerAvailable())
                banner.Show();
        }

        public static void hideBanner() => BannerController?.Hide();

        /// <summary>Hides a banner that has been switched off since it was requested, for example by values that arrived late.</summary>
        internal static void HideBannerIfInactive()
        {
            if (!IsBannerActive())
                hideBanner();
        }

        private static void ShowIfAvailable(string variant, Action<bool>? onComplete)
        {
            if (!IsInterstitialAvailable(variant) || InterstitialController is not { } controller)
            {
                onComplete?.Invoke(false);
                return;
            }

            interstitialCount.Value = 0;
            Show(
                controller,
                variant,
                result =>
                {
                    if (result.WasSuccess)
                    {
                        TrackAdsWatched();
                        lastInterstitialShow.Value = Clock.UtcNow;
                    }

                    onComplete?.Invoke(result.WasSuccess);
                }
            );
        }

        private static bool IsAvailable(IAdUnitControllerBase? unit) => unit is { IsReady: true } && !busyUnits.Value.Contains(unit);

        private static void Show<T>(IAdUnitController<T> unit, string variant, Action<T> onEnded)
            where T : class, IAdResult
        {
            busyUnits.Value.Add(unit);
            unit.Show(
                result =>
                {
                    busyUnits.Value.Remove(unit);
                    // The banner returns after every full-screen ad, even if it was switched off meanwhile.
                    HideBannerIfInactive();
                    onEnded(result);
                },
                variant
            );
        }

        /// <summary>Whether enough time has passed since the cooldown started, or the wall clock has been set back since.</summary>
        private static bool CheckInterstitialInterval() =>
            (Clock.UtcNow - lastInterstitialShow.Value).Duration().TotalSeconds
            >= RemoteConfig.GetParameter("INTERSTITIAL_AD_TIME_INTERVAL", 30);

        /// <summary>Whether enough opportunities have been skipped to show an interstitial; if not, counts this one as skipped.</summary>
        private static bool CheckInterstitialFrequency()
        {
            if (interstitialCount.Value + 1 >= RemoteConfig.GetParameter("AD_FREQUENCY_INTERVAL", 1))
                return true;
            interstitialCount.Value++;
            return false;
        }

        private static bool IsBannerActive()
        {
            if (Manager.reviewMode)
                return LogBannerUnavailable("review mode");
            if (adsBlocked)
                return LogBannerUnavailable("ads blocked");
            return RemoteConfig.GetParameter("BANNER_ACTIVE", true) || LogBannerUnavailable("not active");
        }

        private static bool LogBannerUnavailable(string reason)
        {
            EngineLog.Info($"isBannerAvailable... {reason}");
            return false;
        }
    }
}

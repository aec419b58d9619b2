using Norvella;
using Norvella.Advertisements;

public static partial class SDKManager
{
    /// <summary>Ads by the name of their placement. What is not there, be it a service or a controller, has no ads.</summary>
    public static partial class Ads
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

        /// <summary>When the pause between interstitials last began.</summary>
        private static readonly PerHost<DateTime> lastInterstitialShow = new(static () => DateTime.MinValue);

        /// <summary>Good moments that passed without an interstitial.</summary>
        private static readonly PerHost<int> interstitialCount = new();

        public static bool adsBlocked
        {
            get => Preferences.GetInt("ADS_BLOCKED") == 1;
            set => Preferences.SetInt("ADS_BLOCKED", value ? 1 : 0);
        }

        /// <summary>Interstitials and rewarded videos that finished, over all runs.</summary>
        public static int totalAdsWatched
        {
            get => Preferences.GetInt("TOTAL_ADS_WATCHED");
            set => Preferences.SetInt("TOTAL_ADS_WATCHED", value);
        }

        public static IInterstitialController? InterstitialController => Service?.GetInterstitialController();

        public static IRewardedController? RewardedController => Service?.GetRewardedController();

        public static IBannerController? BannerController => Service?.GetBannerController();

        private static IAdvertisementsService? Service => Core.GetService<IAdvertisementsService>();

        /// <summary>Asks for the right moment as much as for an ad. Blocked ads leave rewarded videos alone.</summary>
        public static bool IsInterstitialAvailable(string variant)
        {
            Manager.CheckInitialized();
            return !Manager.reviewMode
                && !adsBlocked
                && RemoteConfig.GetParameter("INTERSTITIAL_ACTIVE", true)
                && lastInterstitialShow.Value.AddSeconds(RemoteConfig.GetParameter("INTERSTITIAL_AD_TIME_INTERVAL", 30)) <= Clock.UtcNow
                && Manager.timeInGame >= RemoteConfig.GetParameter("TIME_TO_FIRST_INTERSTITIAL", 40)
                && IsTurnOfAd()
                && InterstitialController is { IsReady: true };
        }

        /// <param name="variant">The placement.</param>
        /// <param name="onComplete">Hears once whether an ad was shown to its end.</param>
        public static void ShowInterstitial(string variant, Action<bool>? onComplete = null)
        {
            if (!IsInterstitialAvailable(variant) || InterstitialController is not { } controller)
            {
                onComplete?.Invoke(false);
                return;
            }

            interstitialCount.Value = 0;
            controller.Show(
                result =>
                {
                    if (result.WasSuccess)
                    {
                        TrackAdsWatched();
                        lastInterstitialShow.Value = Clock.UtcNow;
                    }

                    onComplete?.Invoke(result.WasSuccess);
                },
                variant
            );
        }

        public static bool IsRewardedVideoAvailable(string variant)
        {
            Manager.CheckInitialized();
            return !Manager.reviewMode && RewardedController is { IsReady: true };
        }

        /// <param name="variant">The placement.</param>
        /// <param name="onRewarded">Hears once whether the player earned the reward.</param>
        public static void ShowRewardedVideo(string variant, Action<bool>? onRewarded)
        {
            if (!IsRewardedVideoAvailable(variant) || RewardedController is not { } controller)
            {
                onRewarded?.Invoke(false);
                return;
            }

            controller.Show(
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
                },
                variant
            );
        }

        public static void TrackAdsWatched()
        {
            totalAdsWatched++;
            if (totalAdsWatchedToTrack.Contains(totalAdsWatched))
                Analytics.LogEvent($"Ads_Watched_{totalAdsWatched}");
        }

        /// <summary>Of so many good moments for an interstitial, one brings it.</summary>
        private static bool IsTurnOfAd()
        {
            if (interstitialCount.Value >= RemoteConfig.GetParameter("AD_FREQUENCY_INTERVAL", 1) - 1)
                return true;
            interstitialCount.Value++;
            return false;
        }
    }
}

public static partial class SDKManager
{
    /// <summary>Ads by the name of their placement.</summary>
    public static class Ads
    {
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

        public static bool IsInterstitialAvailable(string variant) => false; // TODO

        public static void ShowInterstitial(string variant, Action<bool>? onComplete = null) => onComplete?.Invoke(false); // TODO

        public static bool IsRewardedVideoAvailable(string variant) => false; // TODO

        /// <param name="variant">The placement.</param>
        /// <param name="onRewarded">Hears once whether the player earned the reward.</param>
        public static void ShowRewardedVideo(string variant, Action<bool>? onRewarded) => onRewarded?.Invoke(false); // TODO

        public static bool isBannerAvailable() => false; // TODO

        public static void showBanner() { } // TODO

        public static void hideBanner() { } // TODO

        public static void TrackAdsWatched() { } // TODO
    }
}

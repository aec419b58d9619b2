using System.Threading.Tasks;

public static partial class SDKManager
{
    /// <summary>Lazy initialization of the ad features.</summary>
    public static class Manager
    {
        private const string ReviewKey = "REVIEW_MODE";

        private static readonly PerHost<bool> isReviewMode = new();
        private static readonly PerHost<bool> initialized = new();

        /// <summary>Whether the running build is under store review; false until <see cref="Initialize"/> has checked.</summary>
        public static bool reviewMode
        {
            get => isReviewMode.Value;
            private set => isReviewMode.Value = value;
        }

        /// <summary>
        /// Review mode according to the remote config fetched so far, for screens that may open before the first ad request.
        /// </summary>
        public static bool IsUnderReviewNow => IsUnderReview(RemoteConfig.Find(ReviewKey));

        /// <summary>Seconds played since ads were first initialized, across all sessions.</summary>
        public static int timeInGame
        {
            get => Preferences.GetInt("TIME_IN_GAME");
            set => Preferences.SetInt("TIME_IN_GAME", value);
        }

        /// <summary>Initializes ads once; triggered by the first ad availability check.</summary>
        public static async Task Initialize()
        {
            if (initialized.Value)
                return;
            initialized.Value = true;
            await RemoteConfig.Initialize();
            reviewMode = IsUnderReview(RemoteConfig.GetParameter(ReviewKey, ""));
            _ = UpdateTimeInGame();
            Guard.Run(Ads.showBanner);
        }

        public static void CheckInitialized()
        {
            if (!initialized.Value)
                _ = Initialize();
        }

        public static async Task UpdateTimeInGame()
        {
            while (true)
            {
                timeInGame++;
                await Clock.Delay(1000);
            }
        }

        /// <summary>Permanently disables interstitials and banners on this installation.</summary>
        public static void BlockAds()
        {
            Ads.adsBlocked = true;
            Ads.hideBanner();
        }

        /// <summary>
        /// Whether the app version is at least the given one. A missing version component counts as lower than any number.
        /// </summary>
        private static bool IsUnderReview(string? reviewVersion) =>
            Version.TryParse(reviewVersion, out var version)
            && Version.TryParse(AppInfo.Version, out var appVersion)
            && version <= appVersion;
    }
}

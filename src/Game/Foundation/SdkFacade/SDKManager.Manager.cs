using System.Threading.Tasks;

public static partial class SDKManager
{
    /// <summary>The late start of all that has to do with ads.</summary>
    public static class Manager
    {
        private const string ReviewKey = "REVIEW_MODE";

        private static readonly PerHost<bool> isReviewed = new();
        private static readonly PerHost<bool> initialized = new();

        /// <summary>Whether the running build is the one under store review; false until the lazy start has decided.</summary>
        public static bool reviewMode
        {
            get => isReviewed.Value;
            private set => isReviewed.Value = value;
        }

        /// <summary>The same by the remote values fetched so far, for screens that may open before anything asks for an ad.</summary>
        public static bool IsUnderReviewNow => IsUnderReview(RemoteConfig.Find(ReviewKey));

        /// <summary>Seconds played since the ad side first started, over all runs.</summary>
        public static int timeInGame
        {
            get => Preferences.GetInt("TIME_IN_GAME");
            set => Preferences.SetInt("TIME_IN_GAME", value);
        }

        /// <summary>Runs once; the first question for an ad begins it.</summary>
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

        /// <summary>Switches interstitials and banners off for good on this installation.</summary>
        public static void BlockAds()
        {
            Ads.adsBlocked = true;
            Ads.hideBanner();
        }

        /// <summary>Compares part by part from the left; a missing part counts as lower than any.</summary>
        private static bool IsUnderReview(string? reviewed) =>
            Version.TryParse(reviewed, out var version) && Version.TryParse(AppInfo.Version, out var own) && version <= own;
    }
}

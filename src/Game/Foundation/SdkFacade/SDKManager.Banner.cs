/*
 * Decides whether the banner ad may appear, and shows or hides it through its controller. A
 * request made before the banner is ready subscribes showBanner to the Ready event, so the whole
 * request runs again later under the conditions that hold by then. Review mode, blocked ads and
 * the remote BANNER_ACTIVE value can each forbid it.
 */
using Norvella.Advertisements;

public static partial class SDKManager
{
    public static partial class Ads
    {
        /// <summary>The banner whose <c>Ready</c> event is already subscribed to.</summary>
        private static readonly PerHost<IBannerController?> awaitedBanner = new();

        public static bool isBannerAvailable()
        {
            EngineLog.Info("isBannerAvailable... checking");
            if (!IsBannerActive())
                return false;
            // The pattern also gives false when there is no controller.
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
                // Without this check, each call made before the banner is ready would add another
                // handler, and one Ready event would run showBanner several times.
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

        private static bool IsBannerActive()
        {
            if (Manager.reviewMode)
                return LogBannerUnavailable("review mode");
            if (adsBlocked)
                return LogBannerUnavailable("ads blocked");
            // A missing or unreadable value counts as true, so only an explicit false switches
            // banners off here.
            return RemoteConfig.GetParameter("BANNER_ACTIVE", true) || LogBannerUnavailable("not active");
        }

        /// <summary>
        /// Returns false in every case, so that callers can log and refuse in one expression.
        /// </summary>
        private static bool LogBannerUnavailable(string reason)
        {
            EngineLog.Info($"isBannerAvailable... {reason}");
            return false;
        }
    }
}

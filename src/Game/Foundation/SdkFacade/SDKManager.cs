using System.Threading.Tasks;
using Norvella;
using Norvella.Firebase;

/// <summary>The game's facade for ads, remote config and analytics.</summary>
public static partial class SDKManager
{
    /// <summary>Lazy initialization of the ad features.</summary>
    public static class Manager
    {
        /// <summary>Milliseconds after which ads start with default values. A fetch can wait forever, for example for a refused consent.</summary>
        private const int MaxFetchWait = 10_000;

        private static readonly PerHost<bool> initialized = new();

        /// <summary>
        /// Whether the running build is under store review: whether the remote values fetched so far name its version or an earlier one. A
        /// missing version component counts as lower than any number.
        /// </summary>
        public static bool reviewMode =>
            Version.TryParse(RemoteConfig.Find("REVIEW_MODE"), out var reviewed)
            && Version.TryParse(AppInfo.Version, out var running)
            && reviewed <= running;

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
            await Task.WhenAny(RemoteConfig.Initialize(), TimeOut());
            _ = UpdateTimeInGame();
            Guard.Run(Ads.showBanner);
            // The SDK may still be starting, and a restart removes the banner.
            Core.InitializationSucceeded += Ads.showBanner;
            RemoteConfig.onRemoteConfigFetched.Add(Ads.HideBannerIfInactive);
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

        /// <summary>With the clock's own task, WhenAny would end on another thread, and the wait perhaps a frame later.</summary>
        private static async Task TimeOut() => await Clock.Delay(MaxFetchWait);
    }

    public static class Analytics
    {
        /// <summary>Logs an analytics event. Never throws, so that analytics can't break gameplay.</summary>
        public static void LogEvent(string eventName, Dictionary<string, object>? parameters = null)
        {
            try
            {
                if (Core.GetService<IFirebaseService>() is { } service)
                    service.LogEvent(eventName, parameters?.ToDictionary(p => p.Key, p => (object?)p.Value));
                else
                    EngineLog.Error("Firebase service is not initialized");
            }
            catch (Exception error)
            {
                EngineLog.Error($"Failed to log event {eventName}: {error.Message}");
            }
        }
    }
}

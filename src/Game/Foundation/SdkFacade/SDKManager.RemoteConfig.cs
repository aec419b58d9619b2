using System.Globalization;
using System.Threading.Tasks;
using Norvella;
using Norvella.Firebase;

public static partial class SDKManager
{
    /// <summary>
    /// Values that the publisher sets for all players, by name. A missing or invalid one is logged, and the caller's default is returned.
    /// </summary>
    public static class RemoteConfig
    {
        private const int RetryMilliseconds = 10_000;

        private static readonly PerHost<State> state = new(static () => new State());

        /// <summary>All values of the last successful fetch.</summary>
        private static readonly PerHost<IReadOnlyDictionary<string, string>> cachedConfigs = new(static () =>
            new Dictionary<string, string>()
        );

        /// <summary>Whether the most recent fetch succeeded.</summary>
        public static bool isReady => state.Value.IsReady;

        /// <summary>Raised after every successful fetch.</summary>
        public static EventList onRemoteConfigFetched => state.Value.Fetched;

        /// <summary>Whether this installation has logged its "First_Load" event.</summary>
        public static bool firstLoad
        {
            get => Preferences.GetInt("FIRST_LOAD") == 1;
            set => Preferences.SetInt("FIRST_LOAD", value ? 1 : 0);
        }

        /// <summary>Fetches the values, or joins the fetch in progress. A failed fetch is retried until one succeeds.</summary>
        /// <returns>Whether the fetch succeeded.</returns>
        public static Task<bool> Initialize()
        {
            var outcome = new TaskCompletionSource<bool>();
            state.Value.Waiting.Add(outcome);
            if (state.Value.Waiting.Count == 1)
                _ = Fetch();
            return outcome.Task;
        }

        public static string GetParameter(string key, string defaultValue)
        {
            if (cachedConfigs.Value.TryGetValue(key, out var text))
                return text;
            EngineLog.Error($"Failed to get {key} from remote config");
            return defaultValue;
        }

        public static bool GetParameter(string key, bool defaultValue) => Read(key, defaultValue, "bool", bool.TryParse);

        public static int GetParameter(string key, int defaultValue) =>
            Read(
                key,
                defaultValue,
                "int",
                static (string text, out int value) => int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out value)
            );

        public static float GetParameter(string key, float defaultValue) =>
            Read(
                key,
                defaultValue,
                "float",
                static (string text, out float value) =>
                    float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out value) && float.IsFinite(value)
            );

        /// <summary>Returns the raw value, or null if it is missing. Logs nothing.</summary>
        internal static string? Find(string key) => cachedConfigs.Value.GetValueOrDefault(key);

        private static async Task Fetch()
        {
            await WaitForServices();
            Task<IReadOnlyDictionary<string, string>?>? fetch = null;
            // Not the overload with callbacks: it calls neither of them if the SDK stops during the fetch.
            Guard.Run(() => fetch = Core.GetService<IFirebaseRemoteConfigService>()?.FetchRemoteConfigAsync());
            if (fetch != null && await fetch is { } values)
                OnFetched(values);
            else
                OnFetchFailed();
        }

        /// <summary>
        /// Waits until the SDK has created its services. With <see cref="ServicesFacadeConfigNode.waitForRemoteConfig"/> that takes until its
        /// own configuration has been fetched.
        /// </summary>
        private static Task WaitForServices()
        {
            if (!Core.IsInitializing || Core.GetService<ICoreService>() != null)
                return Task.CompletedTask;
            var started = new TaskCompletionSource();
            Core.InitializationSucceeded += () => started.TrySetResult();
            Core.InitializationFailed += () => started.TrySetResult();
            return started.Task;
        }

        private static void OnFetched(IReadOnlyDictionary<string, string> values)
        {
            // Copy the values, since the service keeps modifying its dictionary.
            cachedConfigs.Value = values.ToDictionary(StringComparer.Ordinal);
            state.Value.IsReady = true;
            onRemoteConfigFetched.Invoke();
            if (!firstLoad)
            {
                Analytics.LogEvent("First_Load");
                firstLoad = true;
            }

            CompleteFetch(hasSucceeded: true);
        }

        private static void OnFetchFailed()
        {
            state.Value.IsReady = false;
            CompleteFetch(hasSucceeded: false);
            if (!state.Value.WillRetry)
                _ = Retry();
        }

        private static void CompleteFetch(bool hasSucceeded)
        {
            var waiting = state.Value.Waiting.ToArray();
            state.Value.Waiting.Clear();
            foreach (var outcome in waiting)
                outcome.TrySetResult(hasSucceeded);
        }

        private static async Task Retry()
        {
            state.Value.WillRetry = true;
            await Clock.Delay(RetryMilliseconds);
            state.Value.WillRetry = false;
            await Initialize();
        }

        private static T Read<T>(string key, T defaultValue, string kind, Parser<T> parse)
        {
            if (!cachedConfigs.Value.TryGetValue(key, out var text))
                EngineLog.Error($"Failed to get {key} from remote config");
            else if (parse(text, out var value))
                return value;
            else
                EngineLog.Error($"Failed to parse {key} as {kind}");
            return defaultValue;
        }

        private delegate bool Parser<T>(string text, out T value);

        private sealed class State
        {
            public bool IsReady { get; set; }

            public bool WillRetry { get; set; }

            public List<TaskCompletionSource<bool>> Waiting { get; } = [];

            public EventList Fetched { get; } = new();
        }
    }
}

using System.Threading.Tasks;
using Norvella;
using Norvella.Firebase;

public static partial class SDKManager
{
    /// <summary>Values that the publisher sets for all players, by name.</summary>
    public static partial class RemoteConfig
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

        private sealed class State
        {
            public bool IsReady { get; set; }

            public bool WillRetry { get; set; }

            public List<TaskCompletionSource<bool>> Waiting { get; } = [];

            public EventList Fetched { get; } = new();
        }
    }
}

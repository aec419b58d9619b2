using System.Threading.Tasks;

public static partial class SDKManager
{
    /// <summary>Values that the publisher sets for all players, by name.</summary>
    public static class RemoteConfig
    {
        private static readonly PerHost<bool> hasValues = new();
        private static readonly PerHost<EventList> fetched = new(static () => new EventList());

        /// <summary>Whether the most recent fetch succeeded.</summary>
        public static bool isReady => hasValues.Value;

        /// <summary>Raised after every successful fetch.</summary>
        public static EventList onRemoteConfigFetched => fetched.Value;

        public static Task<bool> Initialize() => Task.FromResult(false); // TODO

        public static string GetParameter(string key, string defaultValue) => defaultValue; // TODO

        public static bool GetParameter(string key, bool defaultValue) => defaultValue; // TODO

        public static int GetParameter(string key, int defaultValue) => defaultValue; // TODO

        public static float GetParameter(string key, float defaultValue) => defaultValue; // TODO
    }
}

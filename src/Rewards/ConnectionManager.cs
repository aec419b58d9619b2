using Driftrow.Engine.Web;

namespace KyrraSDK;

/// <summary>
/// Probes the rewards API at a fixed interval and raises events when the API or the internet becomes reachable or unreachable.
/// </summary>
public static class ConnectionManager
{
    private const int ProbeInterval = 35;

    private static readonly PerHost<State> state = new(static () => new State());

    public static event Action? onConnectedInternetOnly
    {
        add => state.Value.InternetConnected += value;
        remove => state.Value.InternetConnected -= value;
    }

    public static event Action? onConnectedAPI
    {
        add => state.Value.ApiConnected += value;
        remove => state.Value.ApiConnected -= value;
    }

    public static event Action? onDisconnected
    {
        add => state.Value.Disconnected += value;
        remove => state.Value.Disconnected -= value;
    }

    /// <summary>Whether the internet was reachable at the last probe, over any kind of network.</summary>
    public static bool isConnectedWifi
    {
        get => state.Value.HasInternet;
        private set => state.Value.HasInternet = value;
    }

    /// <summary>Whether the last probe of the API succeeded.</summary>
    public static bool isConnectedApi
    {
        get => state.Value.HasApi;
        private set => state.Value.HasApi = value;
    }

    public static bool IsOnline => isConnectedWifi && isConnectedApi;

    public static bool isActive
    {
        get => state.Value.IsActive;
        private set => state.Value.IsActive = value;
    }

    /// <summary>Whether the first probe of this run has ended.</summary>
    public static bool firstCheck
    {
        get => state.Value.HasChecked;
        private set => state.Value.HasChecked = value;
    }

    public static void Init()
    {
        if (isActive)
            return;
        CheckConnection();
        isActive = true;
    }

    /// <summary>Runs one probe and schedules the next.</summary>
    public static async void CheckConnection()
    {
        try
        {
            var result = await RequestHandler.DoGet("settings/public", 30, isConnectionCheck: true, requiresLogin: false);
            if (result.success)
                ApplyTreasureTimes(result.response);
            // A request blocked by the client's own rate limit does not indicate the server's state.
            if (result.WasRefused)
                return;
            // The local server responds even without a network. Treat the API as unreachable then, so that onConnectedAPI is raised when
            // the network returns.
            var hasInternet = Internet.Reachability != Reachability.NotReachable;
            SetFlags(hasInternet, result.success && hasInternet);
            // The probe keeps the path rate-limited, so the record's own refresh is refused most of the time.
            UserDataManager.Receive<PublicSettingsData>(result);
        }
        finally
        {
            CInvoker.InvokeDelayed(CheckConnection, ProbeInterval);
        }
    }

    private static void ApplyTreasureTimes(JsonNode settings)
    {
        TreasureSettings.treasurePendingTime = Seconds(settings["treasurePendingTime"]) ?? TreasureSettings.treasurePendingTime;
        TreasureSettings.treasreRollTime = Seconds(settings["treasureRollTime"]) ?? TreasureSettings.treasreRollTime;

        static float? Seconds(JsonNode? minutes) =>
            minutes?.AsFloat * 60 is > 0 and < float.PositiveInfinity and var seconds ? seconds : null;
    }

    private static void SetFlags(bool hasInternet, bool hasApi)
    {
        var hadInternet = isConnectedWifi;
        var hadApi = isConnectedApi;
        isConnectedWifi = hasInternet;
        isConnectedApi = hasApi;
        if (hasInternet && !hadInternet)
        {
            Guard.Raise(state.Value.InternetConnected);
            EngineLog.Info("onConenctedWifi");
        }

        if (hasApi && !hadApi)
            Guard.Raise(state.Value.ApiConnected);
        if ((hadInternet && !hasInternet) || (!hasApi && (hadApi || !firstCheck)))
            Guard.Raise(state.Value.Disconnected);
        firstCheck = true;
    }

    private sealed class State
    {
        public bool HasInternet;
        public bool HasApi;
        public bool IsActive;
        public bool HasChecked;
        public Action? InternetConnected;
        public Action? ApiConnected;
        public Action? Disconnected;
    }
}

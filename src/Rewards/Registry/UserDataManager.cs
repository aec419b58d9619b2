/// <summary>
/// Caches the last response of every GET record type, refreshes it on request and notifies listeners. It also sends one-off requests, whose
/// responses are not cached; with <c>updateDefaults</c>, the default records are refreshed afterwards.
/// </summary>
public static class UserDataManager
{
    private const float ClockTimer = 1;
    private const float RetrySeconds = 10;

    /// <summary>The longest time between two repeats of a request that keeps failing, equal to the default rate limit.</summary>
    private const float MaxRetrySeconds = 30;

    /// <summary>The records that are refreshed after a login and after most changes, with their delay in seconds.</summary>
    private static readonly (Type Type, float Delay)[] defaults =
    [
        (typeof(User), 0.1f),
        (typeof(RewardDataList), 0.2f),
        (typeof(ShopDataList), 0.3f),
        (typeof(UserFractionalPrizeList), 0.4f),
        (typeof(EarnList), 0.5f),
        (typeof(AvatarGetCurrent), 0.6f),
        (typeof(PiggyBankGet), 0.7f),
    ];

    private static readonly PerHost<State> state = new(static () => new State());

    public static ServerDataRequest[] DataRequests() => state.Value.Slots ?? _init();

    /// <summary>Clears all cached responses, queries and listeners.</summary>
    public static void ReInitialize() => _init();

    /// <param name="delay">Seconds of real time to wait first.</param>
    /// <param name="onRefreshed">Called with the outcome and, on success, a new record.</param>
    /// <param name="query">Replaces the record's own query, for later refreshes too.</param>
    public static void RefreshData<T>(
        float delay = 0,
        Action<bool, T?>? onRefreshed = null,
        GetQuery? query = null,
        bool requireLogin = true
    )
        where T : ServerGet =>
        Refresh(typeof(T), delay, onRefreshed == null ? null : (success, record) => onRefreshed(success, (T?)record), query, requireLogin);

    public static void RefreshData(Type type, float delay = 0, Action<bool, object?>? onRefreshed = null, GetQuery? query = null) =>
        Refresh(type, delay, onRefreshed, query, requireLogin: true);

    /// <summary>
    /// Refreshes a record immediately or, if it is rate-limited, as soon as the limit expires. Without a callback, a refresh that fails is
    /// repeated until it succeeds.
    /// </summary>
    public static void RefreshWhenAllowed<T>(Action<bool, T?>? onRefreshed = null)
        where T : ServerGet => WhenRefreshable<T>(onRefreshed == null ? RefreshNow<T> : () => RefreshData(onRefreshed: onRefreshed));

    public static void RefreshDefaults()
    {
        foreach (var (type, delay) in defaults)
            RefreshData(type, delay);
    }

    /// <summary>Refreshes every record type after half a second and starts the one-second timer.</summary>
    public static async void RefreshAll()
    {
        await Clock.Delay(500);
        foreach (var slot in DataRequests())
            _ = slot.Do_Get(query: null, requireLogin: true);
        if (state.Value.IsClockStarted)
            return;
        state.Value.IsClockStarted = true;
        CInvoker.InvokeDelayedRepeating(RaiseClock, ClockTimer, int.MaxValue, "SERVER_MANAGER_CLOCK");
    }

    /// <summary>Returns a new record decoded from the last successful response; null before the first one.</summary>
    public static T? GetCurrentData<T>()
        where T : ServerGet => (T?)GetCurrentData(typeof(T));

    public static object? GetCurrentData(Type t) => SlotOf(t)?.dataObject;

    public static bool HasData<T>()
        where T : ServerGet => SlotOf(typeof(T))?.data != null;

    /// <summary>
    /// Calls a listener with the current record, if there is one, and again after every successful refresh. If the listener is a
    /// component's method, the subscription ends when the component is destroyed.
    /// </summary>
    /// <param name="first">Whether to notify this listener before all existing ones.</param>
    /// <returns>False when the type is not a registered GET record type.</returns>
    public static bool ListenForData<T>(Action<T> onRefresh, bool first = false)
        where T : ServerGet => Listen(typeof(T), onRefresh, record => onRefresh((T)record), first);

    public static bool ListenForData(Type dataType, Action<object> onRefresh) => Listen(dataType, onRefresh, onRefresh, first: false);

    /// <summary>Calls an action every second once <see cref="RefreshAll"/> has started the timer.</summary>
    public static void ListenForClock(Action onClock)
    {
        state.Value.OnClock.RemoveAll(Lifetime.IsTargetDestroyed);
        state.Value.OnClock.Add(onClock);
    }

    /// <summary>Calls an action whenever a request begins that may change one of these record types.</summary>
    /// <exception cref="ArgumentException">This list is registered already.</exception>
    public static void ListenForBuffer(List<Type> types, Action action)
    {
        DataRequests();
        state.Value.BufferActions.Add(types, action);
    }

    public static void BufferDefaults()
    {
        foreach (var (type, _) in defaults)
            ServerDataBaseClass.Buffer(type);
    }

    /// <summary>A GET that is sent even while offline or logged out.</summary>
    public static async void Get<T>(T? instance = null, Action<bool, JsonNode>? callback = null, bool updateDefaults = true)
        where T : ServerGet, new() => await GetAsync(instance ?? new T(), callback, updateDefaults);

    /// <summary>A POST; a <see cref="ServerPostSigned"/> fetches its one-time key first.</summary>
    public static async void Post<T>(T? instance = null, Action<bool, JsonNode>? callback = null, bool updateDefaults = true)
        where T : ServerPost, new() => await PostAsync(instance ?? new T(), callback, updateDefaults);

    /// <summary>Sends a POST and decodes its response into a record. On failure the callback receives null.</summary>
    public static void Post<T, J>(T? instance, Action<bool, J?>? callback, bool updateDefaults = true)
        where T : ServerPost, new()
        where J : class =>
        Post(instance, (success, result) => callback?.Invoke(success, success ? RecordDecoder.Decode<J>(result) : null), updateDefaults);

    /// <summary>
    /// Sends a PUT without a body. When no usable response arrives, the error is logged and the callback is not called; a request refused
    /// before it was sent calls it with false.
    /// </summary>
    public static async void Put<T>(T? instance = null, Action<bool, JsonNode>? callback = null, bool updateDefaults = true)
        where T : ServerPut, new()
    {
        var record = instance ?? new T();
        await Send(record, () => RequestHandler.DoPut(record.GetRequestURL(), record.GetRateLimit()), callback, updateDefaults);
    }

    internal static Task<WebResponse> GetAsync(ServerGet record, Action<bool, JsonNode>? callback, bool updateDefaults) =>
        Send(
            record,
            () =>
                RequestHandler.DoGet(
                    GetQuery.Append(record.GetRequestURL(), record.GetQuery()),
                    record.GetRateLimit(),
                    isConnectionCheck: true,
                    requiresLogin: false
                ),
            callback,
            updateDefaults
        );

    internal static Task<WebResponse> PostAsync<T>(T record, Action<bool, JsonNode>? callback, bool updateDefaults)
        where T : ServerPost, new() => Send(record, () => SignAndPost(record), callback, updateDefaults);

    /// <summary>Refreshes a record for a page that opens. If there is no record yet, the request is repeated until it succeeds.</summary>
    internal static void RefreshForPage<T>()
        where T : ServerGet
    {
        if (SlotOf(typeof(T)) is { } slot)
            RefreshUntilCurrent(slot);
    }

    /// <summary>Replaces the records of an earlier login, regardless of rate limits. Each request is repeated until it succeeds.</summary>
    internal static void ReplaceOutdated()
    {
        var delay = 0f;
        foreach (var slot in DataRequests())
        {
            // The public settings are the same for every player, and the connection probe receives them.
            if (slot.data == null || slot.IsCurrent || slot.dataType.childType == typeof(PublicSettingsData))
                continue;
            // One by one, because each request in flight delays the next one by half a second.
            CInvoker.InvokeDelayed(() => Replace(slot), delay += 0.1f);
        }
    }

    /// <summary>Treats the response of another request to the same path as that of a refresh.</summary>
    internal static void Receive<T>(WebResponse result)
        where T : ServerGet => SlotOf(typeof(T))?.Receive(result);

    /// <summary>Runs an action as soon as the record's request is not rate-limited.</summary>
    internal static void WhenRefreshable<T>(Action action)
        where T : ServerGet
    {
        if (SlotOf(typeof(T)) is { } slot)
            RequestHandler.WhenRateLimitExpires(RequestHandler.RequestType.GET, slot.PathWithQuery, action);
    }

    private static ServerDataRequest[] _init()
    {
        ServerDataBaseClass.OnBuffer -= RunBufferActions;
        ServerDataBaseClass.OnBuffer += RunBufferActions;
        var types = ClassChildLister.GetAllChildTypeReferences<ServerGet>(static type => type.BaseType != typeof(ServerGetSignerBase));
        return state.Value.Slots = [.. types.Select(static type => new ServerDataRequest(type))];
    }

    private static ServerDataRequest? SlotOf(Type type) => Array.Find(DataRequests(), slot => slot.name == type.FullName);

    private static async void Refresh(Type type, float delay, Action<bool, object?>? onRefreshed, GetQuery? query, bool requireLogin)
    {
        ServerDataBaseClass.Buffer(type);
        if (delay > 0)
        {
            CInvoker.InvokeDelayed(() => Refresh(type, 0, onRefreshed, query, requireLogin), delay);
            return;
        }

        if (SlotOf(type) is not { } slot)
            return;
        var result = await slot.Do_Get(query, requireLogin);
        onRefreshed?.Invoke(result.success, result.success ? slot.dataObject : null);
    }

    private static void RefreshNow<T>()
        where T : ServerGet => RefreshData<T>(onRefreshed: RetryIfFailed);

    private static void RetryIfFailed<T>(bool success, T? record)
        where T : ServerGet
    {
        if (success || !state.Value.Retrying.Add(typeof(T)))
            return;
        CInvoker.InvokeDelayed(
            static () =>
            {
                state.Value.Retrying.Remove(typeof(T));
                RefreshWhenAllowed<T>();
            },
            RetrySeconds
        );
    }

    /// <summary>Refreshes a record. If there is no current one afterwards, the request is repeated until it succeeds.</summary>
    private static void RefreshUntilCurrent(ServerDataRequest slot, float retrySeconds = RetrySeconds) =>
        RefreshData(
            slot.dataType.childType!,
            onRefreshed: (_, _) =>
            {
                if (slot.IsCurrent || slot.IsRetrying)
                    return;
                slot.IsRetrying = true;
                CInvoker.InvokeDelayed(() => Replace(slot, MathF.Min(retrySeconds + RetrySeconds, MaxRetrySeconds)), retrySeconds);
            }
        );

    private static void Replace(ServerDataRequest slot, float retrySeconds = RetrySeconds)
    {
        slot.IsRetrying = false;
        if (slot.IsCurrent)
            return;
        RequestHandler.ExpireRateLimit(RequestHandler.RequestType.GET, slot.PathWithQuery);
        RefreshUntilCurrent(slot, retrySeconds);
    }

    private static bool Listen(Type type, Delegate listener, Action<ServerGet> deliver, bool first)
    {
        if (SlotOf(type) is not { } slot)
            return false;
        slot.Listen(listener, deliver, first);
        return true;
    }

    private static void RaiseClock()
    {
        foreach (var listener in state.Value.OnClock.ToArray())
            Guard.Raise(listener);
    }

    private static void RunBufferActions(ServerDataBaseClass record)
    {
        foreach (var (types, action) in state.Value.BufferActions.ToArray())
        {
            if (types.Contains(record.GetType()))
                Guard.Raise(action);
        }
    }

    private static async Task<WebResponse> Send(
        ServerData record,
        Func<Task<WebResponse>> request,
        Action<bool, JsonNode>? callback,
        bool updateDefaults
    )
    {
        ServerDataBaseClass.Buffer(record.GetType());
        BufferDefaults();
        var result = await request();
        Guard.Raise(callback, result.success, result.response);
        if (updateDefaults)
            RefreshDefaults();
        record.TrackServerResponseEvent(result.success, result.response);
        return result;
    }

    private static async Task<WebResponse> SignAndPost<T>(T record)
        where T : ServerPost, new()
    {
        var signer = record is ServerPostSigned ? await FetchSigner<T>() : null;
        var body = record.GetRequestBody();
        signer?.Sign(body);
        if (record.IncludeGameId && !body.Has("gameId"))
            body["gameId"] = KyrraSettings._GameID;
        return await RequestHandler.DoPost(record.GetRequestURL(), body, record.GetRateLimit());
    }

    /// <summary>Fetches the one-time key for a POST. If that fails, the signer has no key and the POST is sent anyway.</summary>
    private static async Task<ServerGetSigner<T>> FetchSigner<T>()
        where T : ServerPost, new()
    {
        var slot = new ServerDataRequest(new ChildTypeReference<ServerGet> { childType = typeof(ServerGetSigner<T>) });
        await slot.Do_Get(query: null, requireLogin: true);
        return slot.dataObject as ServerGetSigner<T> ?? new ServerGetSigner<T>();
    }

    private sealed class State
    {
        public readonly Dictionary<List<Type>, Action> BufferActions = [];
        public readonly List<Action> OnClock = [];

        /// <summary>The records whose failed refresh is about to be repeated.</summary>
        public readonly HashSet<Type> Retrying = [];

        public ServerDataRequest[]? Slots;
        public bool IsClockStarted;
    }
}

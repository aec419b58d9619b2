/// <summary>
/// The cache slot of one GET record type in <see cref="UserDataManager"/>: its last successful response and its listeners.
/// </summary>
public sealed class ServerDataRequest(ChildTypeReference<ServerGet> type)
{
    public readonly ChildTypeReference<ServerGet> dataType = type;

    /// <summary>The raw JSON of the last successful response.</summary>
    public JsonNode? data;

    private readonly List<Subscription> callback = [];
    private string __url__ = "";
    private ServerGet? cached_object_data;
    private GetQuery? cached_Query;
    private bool addedEvent;

    /// <summary>The <see cref="PlayerAPI.LoginCount"/> with which <see cref="data"/> was requested.</summary>
    private int dataLogin;

    public string name => dataType.ChildTypeString;

    public string Name => name;

    public string url => __url__.Length > 0 ? __url__ : __url__ = NewRecord().GetRequestURL();

    /// <summary>A new record decoded from the last response; null before the first response.</summary>
    public ServerGet? dataObject
    {
        get
        {
            if (data == null)
                return null;
            cached_object_data = Decode(data);
            cached_object_data.OnCreated();
            return cached_object_data;
        }
    }

    /// <summary>How many listeners are still alive.</summary>
    public int ListenerCount => callback.Count(static subscription => subscription.Listener != null && !subscription.IsOrphan);

    /// <summary>Whether the record belongs to the current login. That of an earlier one may be another player's.</summary>
    internal bool IsCurrent => data != null && dataLogin == PlayerAPI.LoginCount;

    /// <summary>Whether the request is about to be repeated because there is no current record.</summary>
    internal bool IsRetrying { get; set; }

    /// <summary>The path of the latest request, with its query.</summary>
    internal string PathWithQuery => GetQuery.Append(url, cached_Query);

    /// <summary>The record that was decoded last.</summary>
    public object? GetObject() => cached_object_data;

    /// <summary>
    /// Sends the GET, caches a successful response and notifies the listeners. Without a query, the previous query is reused. If a login
    /// replaces the tokens before the response arrives, the request is repeated, because the response may be for another player.
    /// </summary>
    public async Task<WebResponse> Do_Get(GetQuery? query, bool requireLogin)
    {
        var description = NewRecord();
        cached_Query = query ?? description.GetQuery() ?? cached_Query;
        var login = PlayerAPI.LoginCount;
        var result = await RequestHandler.DoGet(PathWithQuery, description.GetRateLimit(), isConnectionCheck: false, requireLogin);
        if (login != PlayerAPI.LoginCount)
        {
            RequestHandler.ExpireRateLimit(RequestHandler.RequestType.GET, PathWithQuery);
            return await Do_Get(query, requireLogin);
        }

        Receive(result);
        return result;
    }

    /// <summary>Caches a successful response and notifies the listeners.</summary>
    internal void Receive(WebResponse result)
    {
        var node = RecordDecoder.WrapList(result.response);
        if (result.success)
        {
            data = result.response;
            dataLogin = PlayerAPI.LoginCount;
            DebugLog.Write(() => $"got data: {node}");
            cached_object_data = Decode(data);
        }

        callback.RemoveAll(static subscription => subscription.IsOrphan);
        foreach (var subscription in callback.ToArray())
        {
            // An earlier listener may have destroyed this one.
            if (!subscription.IsOrphan)
                Guard.Run(() => subscription.Run(result.success, node), subscription.Listener?.Target);
        }
    }

    /// <param name="listener">The caller's own delegate; the subscription ends when its target is destroyed.</param>
    /// <param name="deliver">Passes a record to the listener.</param>
    /// <param name="first">Whether to notify this listener before all existing ones.</param>
    internal void Listen(Delegate listener, Action<ServerGet> deliver, bool first)
    {
        callback.RemoveAll(static subscription => subscription.IsOrphan);
        if (!addedEvent)
            callback.Add(new Subscription(null, TrackResponse));
        addedEvent = true;
        // Index 0 holds TrackResponse, which runs before every listener.
        callback.Insert(
            first ? 1 : callback.Count,
            new Subscription(
                listener,
                (success, _) =>
                {
                    if (success)
                        deliver(dataObject!);
                }
            )
        );
        if (dataObject is { } current)
            deliver(current);
    }

    private void TrackResponse(bool success, JsonNode result)
    {
        try
        {
            dataObject?.TrackServerResponseEvent(success, result);
        }
        catch (Exception error)
        {
            EngineLog.Error($"error in getting data for Server Response event: {error.Message}");
        }
    }

    private ServerGet NewRecord() =>
        dataType.CreateInstance() ?? throw new InvalidOperationException($"{name} needs a default constructor.");

    private ServerGet Decode(JsonNode result) => (ServerGet)RecordDecoder.Decode(result, dataType.childType!);

    private sealed record Subscription(Delegate? Listener, Action<bool, JsonNode> Run)
    {
        public bool IsOrphan => Listener != null && Lifetime.IsTargetDestroyed(Listener);
    }
}

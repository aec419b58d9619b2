// One-off requests, whose responses are not cached. With updateDefaults, the default records are refreshed afterwards.
public static partial class UserDataManager
{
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
}

/*
 * Maps each operation to a named method of the plug-in, opening the bridge object for that one
 * call and releasing it afterwards. Results that come later arrive as JSON through a
 * NativeCallback, while the two state properties read theirs directly. Those properties tolerate a
 * missing plug-in; the other calls leave it to FacebookService to make sure that the plug-in has
 * started.
 */
using Driftrow.Engine;
using Driftrow.Engine.Json;
using Driftrow.Engine.Native;
using Norvella.Utility;

namespace Norvella.Facebook;

/// <summary>Calls the native Facebook plug-in over the native bridge. Callbacks run on the main thread.</summary>
internal static class FacebookPlugin
{
    private const string ClassName = "Facebook";

    private static readonly PerHost<Action<bool>?> viewListeners = new();

    /// <summary>
    /// Raised with true when the plug-in's view covers the game, and with false when it has closed. The plug-in outlives the services, which
    /// may restart.
    /// </summary>
    public static event Action<bool>? ViewChanged
    {
        add => viewListeners.Value += value;
        remove => viewListeners.Value -= value;
    }

    /// <summary>
    /// Has is checked first, so that a missing plug-in counts as not started and is not opened.
    /// </summary>
    public static bool IsInitialized => NativeBridge.Has(ClassName) && Call<bool>("isInitialized");

    public static bool IsLoggedIn => NativeBridge.Has(ClassName) && Call<bool>("isLoggedIn");

    /// <param name="settings">The app's ids and the plug-in's options.</param>
    /// <param name="logging">Whether the plug-in writes its own log.</param>
    /// <param name="completed">Called when the plug-in has started.</param>
    public static void Init(FacebookConfigNode settings, bool logging, Action completed)
    {
        var options = new Dictionary<string, object?>
        {
            ["cookie"] = settings.cookie,
            ["logging"] = logging,
            ["status"] = settings.status,
            ["xfbml"] = settings.xfbml,
            ["frictionlessRequests"] = true,
            ["authResponse"] = null,
            ["locale"] = "en_US",
        };
        // Reads the handlers when the view changes, not when Init runs. Services that subscribe
        // later are therefore reached too, and those that have unsubscribed are not.
        var viewListener = new NativeCallback(static view => Guard.Raise(viewListeners.Value, view["isShown"]!.AsBool));
        Call("init", settings.appId, settings.clientToken, options, viewListener, new NativeCallback(_ => completed()));
    }

    public static void ActivateApp() => Call("activateApp");

    /// <summary>
    /// The parameter's static type matters: an IReadOnlyList is passed on as one argument, while a
    /// string[] would be spread over the params array.
    /// </summary>
    public static void SetDataProcessingOptions(IReadOnlyList<string> options) => Call("setDataProcessingOptions", options);

    public static void SetAutoLogAppEventsEnabled(bool isEnabled) => Call("setAutoLogAppEventsEnabled", isEnabled);

    public static void SetAdvertiserTrackingEnabled(bool isEnabled) => Call("setAdvertiserTrackingEnabled", isEnabled);

    public static void LogAppEvent(FbEvent appEvent) => Call("logAppEvent", appEvent.eventName, appEvent.eventValue, appEvent.parameters);

    public static void LogPurchase(float amount, string currency, IReadOnlyDictionary<string, object?>? parameters) =>
        Call("logPurchase", amount, currency, parameters);

    /// <summary>
    /// Read and publish permissions have separate native methods, so one login can't ask for both
    /// kinds.
    /// </summary>
    public static void LogIn(IReadOnlyList<string> permissions, bool readPermission, Action<JsonNode> callback) =>
        Call(readPermission ? "logInWithReadPermissions" : "logInWithPublishPermissions", permissions, new NativeCallback(callback));

    public static void LogOut() => Call("logOut");

    /// <summary>
    /// The HTTP method is sent as upper-case text, so Get becomes GET.
    /// </summary>
    public static void GraphRequest(
        string query,
        HttpMethod method,
        IEnumerable<KeyValuePair<string, string>> form,
        Action<JsonNode> callback
    ) => Call("graphRequest", query, method.ToString().ToUpperInvariant(), form, new NativeCallback(callback));

    /// <summary>
    /// The link must be absolute, since AbsoluteUri throws for a relative one. A missing photo is
    /// passed on as null.
    /// </summary>
    public static void ShareLink(Uri link, string title, string description, Uri? photo, Action<JsonNode> callback) =>
        Call("shareLink", link.AbsoluteUri, title, description, photo?.AbsoluteUri, new NativeCallback(callback));

    public static void AppRequest(string message, Action<JsonNode> callback) => Call("appRequest", message, new NativeCallback(callback));

    private static void Call(string method, params object?[] arguments) => Call<object>(method, arguments);

    /// <summary>
    /// The bridge object is released when the call returns, even if a callback among the arguments
    /// has yet to run.
    /// </summary>
    private static T? Call<T>(string method, params object?[] arguments)
    {
        using var plugin = NativeBridge.Open(ClassName);
        return plugin.Call<T>(method, arguments);
    }
}

/*
 * Wraps the native attribution class in static methods. Those without a result go through Call,
 * which opens a bridge object, invokes a native method by name and disposes the object again;
 * GetAppsFlyerId opens its own because it needs the return value. AppsFlyerService calls InitSDK
 * first, then the settings, and StartSDK once they are made. CallbackStringToDictionary serves the
 * opposite direction and decodes text that the native side sends.
 */
using Driftrow.Engine.Json;
using Driftrow.Engine.Native;
using Norvella.Utility;

namespace Norvella.Attribution.AppsFlyer;

/// <summary>Calls the native attribution SDK over the native bridge.</summary>
internal static class AppsFlyerSdk
{
    private const string ClassName = "AppsFlyer";

    public static string GetAppsFlyerId()
    {
        using var sdk = NativeBridge.Open(ClassName);
        // A null answer becomes an empty string, so callers need no null check.
        return sdk.Call<string>("getAppsFlyerId") ?? "";
    }

    public static void InitSDK(string devKey, string appId, AppsFlyerListener listener) => Call("initSDK", devKey, appId, listener);

    public static void SubscribeForDeepLink() => Call("subscribeForDeepLink");

    public static void SetIsDebug(bool isDebug) => Call("setIsDebug", isDebug);

    public static void EnableTCFDataCollection(bool enabled) => Call("enableTCFDataCollection", enabled);

    public static void SetCustomerUserId(string id) => Call("setCustomerUserId", id);

    public static void SetAdditionalData(IReadOnlyDictionary<string, string> data) => Call("setAdditionalData", data);

    public static void SetAppInviteOneLinkID(string id) => Call("setAppInviteOneLinkID", id);

    public static void StartSDK() => Call("startSDK");

    public static void UpdateServerUninstallToken(string token) => Call("updateServerUninstallToken", token);

    public static void SendEvent(string name, IReadOnlyDictionary<string, string>? parameters) => Call("sendEvent", name, parameters);

    /// <summary>
    /// The mediation network is the provider's numeric id, not the value of AdRevenueMediation; the
    /// service translates it before calling.
    /// </summary>
    public static void LogAdRevenue(
        string network,
        int mediationNetwork,
        string currency,
        double revenue,
        IReadOnlyDictionary<string, string>? parameters
    ) => Call("logAdRevenue", network, mediationNetwork, currency, revenue, parameters);

    /// <summary>Reads the JSON of a callback.</summary>
    /// <exception cref="FormatException">The text is not a JSON object.</exception>
    public static IReadOnlyDictionary<string, object?> CallbackStringToDictionary(string text) =>
        JsonNode.Parse(text) is { Kind: JsonKind.Object } node
            ? node.ToPlainDictionary()
            : throw new FormatException("The answer is no JSON object.");

    /// <summary>
    /// The native method is found by its name at run time, so a misspelt name still compiles.
    /// Arguments are passed on in the order given.
    /// </summary>
    private static void Call(string method, params object?[] arguments)
    {
        using var sdk = NativeBridge.Open(ClassName);
        sdk.Call(method, arguments);
    }
}

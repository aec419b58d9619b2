/*
 * Gives static access to the plug-in and keeps the state that belongs to it. Settings and format
 * calls go through the two Call overloads, which open the native class, invoke a method by name
 * and dispose the handle. InitializeSdk passes in a listener, whose callbacks return through
 * RaiseInitialized or the format objects.
 */
using Driftrow.Engine;
using Driftrow.Engine.Native;

namespace Norvella.Advertisements.AlMax;

/// <summary>Wraps the native ad mediation plug-in, which serves ads from many networks. Its events arrive on the main thread.</summary>
public static class AlMaxSdk
{
    private const string ClassName = "AppLovinMax";

    /// <summary>
    /// The Initialized subscribers and the format objects sit in one State, so they share a
    /// lifetime.
    /// </summary>
    private static readonly PerHost<State> current = new(() => new State());

    /// <summary>Raised when the plug-in has finished initialising.</summary>
    public static event Action? Initialized
    {
        add => current.Value.Initialized += value;
        remove => current.Value.Initialized -= value;
    }

    public static AlMaxFormat Banner => current.Value.Banner;

    public static AlMaxFormat Interstitial => current.Value.Interstitial;

    public static AlMaxFormat Rewarded => current.Value.Rewarded;

    public static AlMaxFormat AppOpen => current.Value.AppOpen;

    /// <summary>
    /// Asks the plug-in on each read; the answer is not cached on this side.
    /// </summary>
    public static bool IsInitialized
    {
        get
        {
            using var sdk = NativeBridge.Open(ClassName);
            return sdk.Get<bool>("isInitialized");
        }
    }

    public static void SetSdkKey(string key) => Call("setSdkKey", key);

    public static void SetVerboseLogging(bool isVerbose) => Call("setVerboseLogging", isVerbose);

    public static void SetExtraParameter(string name, string value) => Call("setExtraParameter", name, value);

    public static void SetUserId(string id) => Call("setUserId", id);

    public static void SetHasUserConsent(bool hasConsent) => Call("setHasUserConsent", hasConsent);

    public static void SetDoNotSell(bool doNotSell) => Call("setDoNotSell", doNotSell);

    /// <summary>
    /// Subscribe to Initialized before this call, because the event is not repeated for handlers
    /// added after it was raised.
    /// </summary>
    public static void InitializeSdk() => Call("initializeSdk", new AlMaxListener());

    public static void ShowMediationDebugger() => Call("showMediationDebugger");

    internal static void Call(string method, params object?[] arguments)
    {
        using var sdk = NativeBridge.Open(ClassName);
        sdk.Call(method, arguments);
    }

    /// <summary>
    /// With bool as T, the return type T? is plain bool, so AlMaxFormat.IsReady can use the result
    /// directly.
    /// </summary>
    internal static T? Call<T>(string method, params object?[] arguments)
    {
        using var sdk = NativeBridge.Open(ClassName);
        return sdk.Call<T>(method, arguments);
    }

    internal static void RaiseInitialized() => Guard.Raise(current.Value.Initialized);

    /// <summary>
    /// Each name given here is sent with that format's native calls and must equal a case in
    /// AlMaxListener.FormatOf.
    /// </summary>
    private sealed class State
    {
        public Action? Initialized { get; set; }

        public AlMaxFormat Banner { get; } = new("banner");

        public AlMaxFormat Interstitial { get; } = new("interstitial");

        public AlMaxFormat Rewarded { get; } = new("rewarded");

        public AlMaxFormat AppOpen { get; } = new("appOpen");
    }
}

using Driftrow.Engine.Native;
using Driftrow.Engine.Storage;
using Norvella.Privacy;

namespace Norvella.Firebase;

/// <summary>Analytics over the native bridge. Every event is forwarded; the native side drops events when consent is missing.</summary>
public sealed partial class AndroidFirebase : IFirebase, IConsentConsumer
{
    public const string FirebaseAnalyticsJavaClass = "com.vexmoor.sdk.firebase.core.Analytics";

    private NativeObject? javaClass;

    public bool IsInitialized { get; private set; }

    public string? AppInstanceId { get; set; }

    /// <summary>The native analytics class, opened lazily because other services may log events before analytics has started.</summary>
    private NativeObject JavaClass => javaClass ??= NativeBridge.Open(FirebaseAnalyticsJavaClass);

    public void Initialize()
    {
        if (IsInitialized)
            return;
        using var instance = JavaClass.Call<NativeObject>("getInstance")!;
        instance.Call("setEngineProxyListener", new AndroidFirebaseNativeProxy());
        instance.Call("getAppInstanceId");
        if (Core.IsInitialized)
            SubscribeToConsent();
        else
            Core.InitializationSucceeded += SubscribeToConsent;
        IsInitialized = true;
    }

    public void Deinitialize()
    {
        IsInitialized = false;
        javaClass?.Dispose();
        javaClass = null;
    }

    public void LogEvent(string eventName)
    {
        CheckConsentForLogEvent();
        JavaClass.Call("logEvent", eventName);
    }

    public void LogEvent(string eventName, IReadOnlyDictionary<string, object?>? parameters)
    {
        CheckConsentForLogEvent();
        using var bundle = CreateAndroidBundleFromDictionary(parameters);
        JavaClass.Call("logEvent", eventName, bundle);
    }

    public void LogEventOnce(string eventName)
    {
        var key = $"event_{eventName}_tracked";
        if (Preferences.GetInt(key) != 0)
            return;
        Preferences.SetInt(key, 1);
        LogEvent(eventName);
    }

    public void SetUserId(string userID) => JavaClass.Call("setUserId", userID);

    public void SetUserPropertyString(string name, string? propertyString) => JavaClass.Call("setUserProperty", name, propertyString);

    public void SetSessionTimeoutDuration(long seconds) => JavaClass.Call("setSessionTimeoutDuration", seconds * 1000);

    private static NativeObject CreateAndroidBundleFromDictionary(IReadOnlyDictionary<string, object?>? parameters)
    {
        var bundle = NativeBridge.New("android.os.Bundle");
        foreach (var (key, value) in parameters ?? new Dictionary<string, object?>())
        {
            var method = value switch
            {
                null or string => "putString",
                bool => "putBoolean",
                int => "putInt",
                long => "putLong",
                float => "putFloat",
                double => "putDouble",
                _ => null,
            };
            if (method != null)
                bundle.Call(method, key, value);
        }

        return bundle;
    }
}

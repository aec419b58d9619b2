/*
 * Sends events, user properties and consent to a native Java class through JavaClass, which opens
 * on first use and again after Deinitialize. Initialize registers a listener, asks for the app
 * instance id and hooks up consent, at once if Core is ready or else when its initialization
 * succeeds. From then on, legal changes in the consent service lead to SetConsent and the
 * personalised ads property. Logging doesn't need Initialize first.
 */
using Driftrow.Engine;
using Driftrow.Engine.Native;
using Driftrow.Engine.Storage;
using Norvella.Privacy;

namespace Norvella.Firebase;

/// <summary>Analytics over the native bridge. Every event is forwarded; the native side drops events when consent is missing.</summary>
public sealed class AndroidFirebase : IFirebase, IConsentConsumer
{
    public const string FirebaseAnalyticsJavaClass = "com.vexmoor.sdk.firebase.core.Analytics";

    /// <summary>The Usercentrics template id of the analytics consent.</summary>
    public const string UsercentricsID = "42vRvlulK96R-F";

    /// <summary>The Usercentrics template id of the consent to personalised ads.</summary>
    public const string GoogleAnalyticsUsercentricsID = "GqhZxB-iiydzEk";

    private NativeObject? javaClass;
    private IConsentService? consentService;

    public event Action<bool>? HasConsentChanged;

    public bool IsInitialized { get; private set; }

    public string? AppInstanceId { get; set; }

    public bool HasConsent { get; private set; }

    /// <summary>The native analytics class, opened lazily because other services may log events before analytics has started.</summary>
    private NativeObject JavaClass => javaClass ??= NativeBridge.Open(FirebaseAnalyticsJavaClass);

    private ConsentStatus ConsentStatus => StatusOf(UsercentricsID);

    public void Initialize()
    {
        // A second call would register another listener and subscribe again, so it does nothing
        // until Deinitialize clears the flag.
        if (IsInitialized)
            return;
        using var instance = JavaClass.Call<NativeObject>("getInstance")!;
        // The listener goes in before the id is requested, because the id comes back through its
        // AppInstanceIdReceived.
        instance.Call("setEngineProxyListener", new AndroidFirebaseNativeProxy());
        instance.Call("getAppInstanceId");
        // SubscribeToConsent runs only once Core is initialized; otherwise it waits for the event,
        // from which it detaches itself.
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
        // Cleared so that JavaClass opens a new object on the next call instead of using the
        // disposed one.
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
        // The mark is stored before the event is sent, so an event that fails or is dropped for
        // lack of consent isn't sent again. For "level_1" the key is "event_level_1_tracked".
        Preferences.SetInt(key, 1);
        LogEvent(eventName);
    }

    public void SetUserId(string userID) => JavaClass.Call("setUserId", userID);

    public void SetUserPropertyString(string name, string? propertyString) => JavaClass.Call("setUserProperty", name, propertyString);

    /// <summary>
    /// The native call gets milliseconds: 1800 seconds are passed as 1800000.
    /// </summary>
    public void SetSessionTimeoutDuration(long seconds) => JavaClass.Call("setSessionTimeoutDuration", seconds * 1000);

    public void SetConsent(bool hasConsent)
    {
        if (hasConsent != HasConsent)
        {
            HasConsent = hasConsent;
            Guard.Raise(HasConsentChanged, hasConsent);
        }

        // Sent even when the value is unchanged, so the native side also learns of a first denial,
        // which equals the initial false.
        JavaClass.Call("setConsent", hasConsent);
    }

    private void CheckConsentForLogEvent()
    {
        consentService ??= Core.GetService<IConsentService>();
        if (ConsentStatus is var status and not ConsentStatus.Granted)
        {
            Log.WarningFormat("Firebase Consent Status is '{0}'. Won't log Firebase events.", status);
        }
    }

    private static NativeObject CreateAndroidBundleFromDictionary(IReadOnlyDictionary<string, object?>? parameters)
    {
        var bundle = NativeBridge.New("android.os.Bundle");
        // Null parameters give an empty bundle, not a null one.
        foreach (var (key, value) in parameters ?? new Dictionary<string, object?>())
        {
            // The value's runtime type picks the bundle method: 1.0f goes to putFloat and 15 to
            // putInt. A null is stored through putString; other types, such as decimal, get no
            // method and are skipped without a log line.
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

    private void SubscribeToConsent()
    {
        Core.InitializationSucceeded -= SubscribeToConsent;
        // CheckConsentForLogEvent may have set the service without subscribing; removing a handler
        // that isn't there does nothing.
        if (consentService != null)
            consentService.ConsentChanged -= OnConsentChanged;
        consentService = Core.GetService<IConsentService>();
        // Applies a status that was settled before this handler is attached.
        ManageConsent();
        if (consentService != null)
            consentService.ConsentChanged += OnConsentChanged;
        CheckGoogleAnalyticsConsent();
    }

    private void OnConsentChanged(ConsentType type)
    {
        // The type can combine flags; a change without Legal leaves both consents as they are.
        if (!type.HasFlag(ConsentType.Legal))
            return;
        ManageConsent();
        CheckGoogleAnalyticsConsent();
    }

    private void ManageConsent()
    {
        if (ConsentStatus is var status and not ConsentStatus.Unknown)
            SetConsent(status == ConsentStatus.Granted);
    }

    private void CheckGoogleAnalyticsConsent()
    {
        // Unknown matches no case, so the property keeps its value; Unavailable also leaves it and
        // only logs.
        switch (StatusOf(GoogleAnalyticsUsercentricsID))
        {
            case ConsentStatus.Granted:
                SetUserPropertyString("allow_personalized_ads", "true");
                Log.Info("Google Analytics for Firebase consent status granted.");
                break;
            case ConsentStatus.Denied:
                SetUserPropertyString("allow_personalized_ads", "false");
                Log.Info("Google Analytics for Firebase consent status denied.");
                break;
            case ConsentStatus.Unavailable:
                Log.Warning("Google Analytics for Firebase consent status is unavailable.");
                break;
        }
    }

    private ConsentStatus StatusOf(string template) => consentService?.GetConsentStatus(template) ?? ConsentStatus.Unknown;
}

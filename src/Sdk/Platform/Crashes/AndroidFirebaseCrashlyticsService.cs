/*
 * Forwards keys, log messages and error reports to a Java class, and switches its collection on or
 * off with the player's legal consent. Initialize applies the stored consent and then follows
 * ConsentChanged; Deinitialize stops that and releases the Java object. The reporting methods work
 * before Initialize too, since they open the object on first use.
 */
using Driftrow.Engine.Native;
using Norvella.Privacy;

namespace Norvella.Firebase;

/// <summary>Crash reports over the native bridge. They are collected as long as the player allows analytics.</summary>
[RequiredServices(typeof(IFirebaseService))]
public sealed class AndroidFirebaseCrashlyticsService : CoreService, IFirebaseCrashlyticsService
{
    private const string UsercentricsID = AndroidFirebase.UsercentricsID;

    private NativeObject? javaClass;

    /// <summary>The native crash reporter, opened lazily so that data reported before the service starts is included too.</summary>
    private NativeObject JavaClass => javaClass ??= NativeBridge.Open("com.vexmoor.sdk.firebase.FCrashlytics");

    public void SetCustomKey(string key, string value) => JavaClass.Call("setCustomKey", key, value);

    public void SetCustomKey(string key, int value) => JavaClass.Call("setCustomKey", key, value);

    public void SetCustomKey(string key, float value) => JavaClass.Call("setCustomKey", key, value);

    public void SetCustomKey(string key, bool value) => JavaClass.Call("setCustomKey", key, value);

    public void LogMessage(string message) => JavaClass.Call("logMessage", message);

    public void SetUserId(string identifier) => JavaClass.Call("setUserId", identifier);

    public void LogException(Exception exception) =>
        Log.InfoFormat(
            "{0} {1} Exception '{2}' not sent. Method obsolete",
            nameof(AndroidFirebaseCrashlyticsService),
            nameof(LogException),
            exception
        );

    public void LogException(string error) => JavaClass.Call("reportException", error);

    public void SetCrashlyticsCollectionEnabled(bool enabled) => JavaClass.Call("setCrashlyticsCollectionEnabled", enabled);

    protected override void Initialize()
    {
        // Applies the answer that is already stored, because ConsentChanged only reports the
        // results of a view.
        OnConsentChanged(ConsentType.Legal);
        Core.GetService<IConsentService>()!.ConsentChanged += OnConsentChanged;
    }

    protected override void Deinitialize()
    {
        if (Core.GetService<IConsentService>() is { } consents)
            consents.ConsentChanged -= OnConsentChanged;
        // Uses the field and not the property, which would open the Java object just to dispose
        // it. Clearing the field lets a later call open a new one.
        javaClass?.Dispose();
        javaClass = null;
    }

    private void OnConsentChanged(ConsentType type)
    {
        // HasFlag also accepts a combination of types that includes the legal one.
        if (!type.HasFlag(ConsentType.Legal))
            return;
        // Without an answer, as with an unknown or unavailable status, the collection setting
        // stays as it was.
        var status = Core.GetService<IConsentService>()!.GetConsentStatus(UsercentricsID);
        if (status is ConsentStatus.Granted or ConsentStatus.Denied)
            SetCrashlyticsCollectionEnabled(status == ConsentStatus.Granted);
    }
}

/*
 * Builds the simulated services and makes them reachable from the app through the native bridge.
 * The constructor creates the settings, the storage and the event log, then the services around
 * them; most get the phone itself and read its settings or log when they are called. Connect makes
 * the new phone the current one, hooks two services into the host and maps each native class name
 * to a factory. The factories mostly return the phone's own instances, so the app's calls and
 * direct use of the phone's properties share the same state.
 */
using Driftrow.Engine;
using Driftrow.Engine.Native;
using Driftrow.Engine.Web;
using Driftrow.StandIns.Accounts;
using Driftrow.StandIns.Ads;
using Driftrow.StandIns.Consent;
using Driftrow.StandIns.Device;
using Driftrow.StandIns.Events;
using Driftrow.StandIns.Store;
using Driftrow.StandIns.WebViews;

namespace Driftrow.StandIns;

/// <summary>
/// The simulated phone. After <see cref="Connect"/>, its services are registered with the native bridge under the names of the classes they
/// replace. They reply in a later frame, most of them from another thread.
/// </summary>
public sealed class Phone
{
    private static readonly PerHost<Phone?> connected = new();

    /// <summary>
    /// Order matters: the display needs Settings, and the activity behind Links needs Store.
    /// Services receive a phone that is still being built, so their constructors should only use
    /// properties assigned above them.
    /// </summary>
    private Phone()
    {
        Settings = PhoneSettings.Load();
        // One instance for all services. Each save writes the whole content, so a second instance
        // would overwrite what the first had stored.
        var storage = new PhoneStorage();
        Events = new EventLog();
        AdvertisingId = new AdvertisingIdReader(this, storage);
        RemoteValues = new RemoteValueServer(this);
        Consent = new ConsentPlatform(this, storage);
        Analytics = new AnalyticsRecorder(this, storage);
        Crashes = new CrashRecorder(this);
        Attribution = new AttributionRecorder(this, storage);
        Store = new AppStore(storage);
        Links = new LinkReceiver(new Activity(Store));
        Links.Activity.Display = new PhoneDisplay(Settings.display);
        GameServices = new GameServicesPlatform(this, storage);
        Social = new SocialNetwork(this, storage);
        Integrity = new IntegrityService(this, storage);
        Ads = new AdMediation(this);
        MobileAds = new MobileAds(this);
    }

    /// <summary>The phone of the running host.</summary>
    public static Phone Current => connected.Value ?? throw new InvalidOperationException("No phone is connected.");

    /// <summary>The services' settings, loaded from the settings file. Tests may change them at any time.</summary>
    public PhoneSettings Settings { get; }

    /// <summary>The events recorded by analytics, crash reporting, attribution and the account services.</summary>
    public EventLog Events { get; }

    public AdvertisingIdReader AdvertisingId { get; }

    public RemoteValueServer RemoteValues { get; }

    public ConsentPlatform Consent { get; }

    public AnalyticsRecorder Analytics { get; }

    public CrashRecorder Crashes { get; }

    public AttributionRecorder Attribution { get; }

    public AppStore Store { get; }

    public WebViewHost WebViews { get; } = new();

    public LinkReceiver Links { get; }

    public GameServicesPlatform GameServices { get; }

    public SocialNetwork Social { get; }

    public IntegrityService Integrity { get; }

    public AdMediation Ads { get; }

    public MobileAds MobileAds { get; }

    /// <summary>Creates a phone and registers its services with the native bridge of the running host.</summary>
    public static Phone Connect()
    {
        var phone = connected.Value = new Phone();
        // Being used by the host gives RemoteValues its end-of-frame poll and lets Events close
        // its file.
        Host.Current.Use(phone.RemoteValues);
        Host.Current.Use(phone.Events);
        // The setting is read at each query, so a test can cut the network while the app runs.
        Internet.UseReachability(() => phone.Settings.network.isReachable ? Reachability.LocalNetwork : Reachability.NotReachable);
        // Two class names lead to the same reader, so both see one state. The ad mediation below
        // is likewise registered twice.
        NativeBridge.Register("com.norvella.gaid.GoogleAdvertisingId", () => phone.AdvertisingId);
        NativeBridge.Register("com.google.android.gms.ads.identifier.AdvertisingIdClient", () => phone.AdvertisingId);
        NativeBridge.Register("IntegrityService", () => phone.Integrity);
        NativeBridge.Register("com.norvella.firebase.remoteconfig.FirebaseRemoteConfigWrapper", () => phone.RemoteValues);
        NativeBridge.Register("com.norvella.privacy.usercentrics.CoreUsercentrics", () => phone.Consent);
        NativeBridge.Register("com.vexmoor.sdk.firebase.core.Analytics", () => phone.Analytics);
        NativeBridge.Register("com.vexmoor.sdk.firebase.FCrashlytics", () => phone.Crashes);
        NativeBridge.Register("com.norvella.applinks.CoreAppLinks", () => phone.Links);
        NativeBridge.Register("PlayGames", () => phone.GameServices);
        NativeBridge.Register("Facebook", () => phone.Social);
        // RegisterObjects is for classes that the app constructs: the factory gets the constructor
        // arguments and makes a new object.
        NativeBridge.RegisterObjects("android.util.DisplayMetrics", _ => new DisplayMetrics());
        NativeBridge.Register("AppsFlyer", () => phone.Attribution);
        NativeBridge.Register("AppLovinMax", () => phone.Ads);
        NativeBridge.Register("GoogleMobileAds", () => phone.MobileAds);
        NativeBridge.Register("com.facebook.ads.AdSettings", () => phone.Ads);
        NativeBridge.Register("com.vexmoor.crosspromotion.Store", () => phone.Store);
        phone.WebViews.Register();
        // The same activity that the constructor gave its display and store.
        NativeBridge.Register("android.app.Activity", () => phone.Links.Activity);
        NativeBridge.Register("java.util.Locale", () => new DeviceLocale());
        // The app walks from the looper to its thread and its exception handler, which are all
        // this one object; UncaughtException then reaches the phone's crash recorder.
        NativeBridge.Register("android.os.Looper", () => new MainLooper(phone.Crashes));
        NativeBridge.RegisterObjects("android.os.Bundle", _ => new Bundle());
        // The argument may be a wrapped native string or a plain value, so the wrapper's target is
        // tried first. Created with "boom", the exception has the message "boom", which MainLooper
        // passes on as the text of the crash event.
        NativeBridge.RegisterObjects(
            "java.lang.Exception",
            arguments => new InvalidOperationException($"{(arguments[0] as NativeObject)?.Target ?? arguments[0]}")
        );
        // A native string is represented by a plain .NET string, which the exception factory above
        // can then use as its message.
        NativeBridge.RegisterObjects("java.lang.String", arguments => $"{arguments[0]}");
        return phone;
    }
}

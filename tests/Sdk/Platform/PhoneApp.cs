using Driftrow.Engine.Native;
using Driftrow.StandIns;
using Norvella.AdvertisingId;
using Norvella.ApplicationMetadata;
using Norvella.Attribution.AppsFlyer;
using Norvella.Firebase;
using Norvella.Privacy;

namespace Driftrow.Tests.Sdk;

/// <summary>An app on a phone, with the services that a launch needs. It starts with the first touch of the SDK.</summary>
internal sealed class PhoneApp : SdkApp
{
    private static readonly Type[] services =
    [
        typeof(AndroidAdvertisingIdService),
        typeof(AndroidFirebaseCrashlyticsService),
        typeof(ApplicationMetadataService),
        typeof(AppsFlyerService),
        typeof(ConsentService),
        typeof(FirebaseRemoteConfigService),
        typeof(FirebaseService),
    ];

    public PhoneApp(string? config = null, params Type[] doubles)
        : base(config, [.. doubles, .. services]) => Phone = PickUp();

    private PhoneApp(PhoneApp former, string? config, Type[] moreDoubles)
        : base(former, config, moreDoubles) => Phone = PickUp();

    public Phone Phone { get; }

    /// <summary>Everything that was called over the bridge.</summary>
    public List<NativeCall> Calls { get; } = [];

    public IEnumerable<string> Events(string service) =>
        Phone.Events.Latest.Where(e => e.Service == service).Select(e => $"{e.Name} {e.Values}");

    public override PhoneApp Restarted(string? config = null, params Type[] moreDoubles) => new(this, config, moreDoubles);

    private Phone PickUp()
    {
        var phone = Phone.Connect();
        phone.Consent.DialogView = dialog => dialog.AcceptAll();
        NativeBridge.Called += Calls.Add;
        return phone;
    }
}

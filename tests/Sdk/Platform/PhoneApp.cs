using System.Threading.Tasks;
using Driftrow.Engine.Native;
using Driftrow.StandIns;
using Norvella.AdvertisingId;
using Norvella.ApplicationMetadata;
using Norvella.Attribution.AppsFlyer;
using Norvella.Firebase;
using Norvella.Privacy;

namespace Driftrow.Tests.Sdk;

/// <summary>An app on a phone, with the services that a launch needs. It starts with the first touch of the SDK.</summary>
internal sealed class PhoneApp : IDisposable
{
    private static readonly Type[] Services =
    [
        typeof(AndroidAdvertisingIdService), typeof(AndroidFirebaseCrashlyticsService), typeof(ApplicationMetadataService),
        typeof(AppsFlyerService), typeof(ConsentService), typeof(FirebaseRemoteConfigService), typeof(FirebaseService),
    ];

    private readonly SdkApp app;

    /// <param name="config">The configuration; the shipped one when left out.</param>
    /// <param name="doubles">Types of the test that take part.</param>
    public PhoneApp(string? config = null, params Type[] doubles)
        : this(new SdkApp(config, [.. doubles, .. Services]))
    {
    }

    private PhoneApp(SdkApp app)
    {
        this.app = app;
        Phone = Phone.Connect();
        Phone.Consent.Dialog = dialog => dialog.AcceptAll();
        NativeBridge.Called += Calls.Add;
    }

    public Phone Phone { get; }

    /// <summary>Everything that was called over the bridge.</summary>
    public List<NativeCall> Calls { get; } = [];

    public IEnumerable<string> Errors => app.Errors;

    public IEnumerable<string> Lines => app.Lines.Select(l => l.Text);

    public IEnumerable<string> Events(string service) => Phone.Events.Latest.Where(e => e.Service == service).Select(e => $"{e.Name} {e.Values}");

    public void Step(int frames = 1) => app.Step(frames);

    public void Run(double seconds) => app.Run(seconds);

    public void ClickOn(string text) => app.ClickOn(text);

    public bool RunUntil(Func<bool> condition) => app.RunUntil(condition);

    /// <summary>Steps until an answer is there.</summary>
    public T Outcome<T>(Task<T> asked)
    {
        Assert.True(RunUntil(() => asked.IsCompleted));
        return asked.GetAwaiter().GetResult();
    }

    /// <summary>The same installation started again.</summary>
    public PhoneApp Restarted(string? config = null) => new(app.Restarted(config));

    public void Dispose() => app.Dispose();
}

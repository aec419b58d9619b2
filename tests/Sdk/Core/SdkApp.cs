using System.Threading.Tasks;
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Resources;
using Norvella;
using Norvella.FilteredLoggerConfigurator;
using Norvella.Input;
using Norvella.Utility;

namespace Driftrow.Tests.Sdk;

/// <summary>An app with the core's own services and those a test adds; it can be started again with what it stored.</summary>
internal class SdkApp : IDisposable
{
    private static readonly Type[] ownServices =
    [
        typeof(ActivityService),
        typeof(FrameHostService),
        typeof(InputService),
        typeof(LoggerConfiguratorService),
    ];

    private readonly HeadlessApp app;
    private readonly HostPlatform platform;
    private readonly Type[] doubles;

    /// <param name="config">The configuration; the shipped one when left out.</param>
    /// <param name="doubles">Types of the test that take part.</param>
    public SdkApp(string? config = null, params Type[] doubles)
        : this(new HostPlatform(), config, doubles) { }

    /// <summary>Ends another run, and begins the next one with the same files and preferences.</summary>
    protected SdkApp(SdkApp former, string? config, Type[] moreDoubles)
        : this(former.End(), config, [.. former.doubles, .. moreDoubles]) { }

    private SdkApp(HostPlatform platform, string? config, Type[] doubles)
    {
        this.platform = platform;
        this.doubles = doubles;
        app = new HeadlessApp(platform: platform);
        app.Host.Log.Logged += (text, _, type) => Lines.Add((type, text));
        // Of two types with one name the first counts, so a double may stand for a type of the SDK.
        ReflectionUtility.UseTypes(doubles.Concat(typeof(Core).Assembly.GetTypes().Where(IsCore).Where(t => !IsCrossPromoProvider(t))));
        if (config != null)
            ResourceStore.Register("Core/config", config);
    }

    public List<(LogType Type, string Text)> Lines { get; } = [];

    public IEnumerable<string> Errors => Lines.Where(l => l.Type is LogType.Error or LogType.Exception).Select(l => l.Text);

    public void Step(int frames = 1) => app.Step(frames);

    public void Run(double seconds) => app.Run(seconds);

    public void ClickOn(string text) => app.ClickOn(text);

    public bool RunUntil(Func<bool> condition, double atMost = 10) => app.RunUntil(condition, atMost);

    /// <summary>Steps until an answer is there.</summary>
    public T Outcome<T>(Task<T> asked)
    {
        Assert.True(RunUntil(() => asked.IsCompleted, atMost: 60));
        return asked.GetAwaiter().GetResult();
    }

    /// <summary>The same installation started again.</summary>
    public virtual SdkApp Restarted(string? config = null, params Type[] moreDoubles) => new(this, config, moreDoubles);

    public void Dispose() => app.Dispose();

    /// <summary>These log errors where their service is not installed.</summary>
    private static bool IsCrossPromoProvider(Type type) =>
        type.Namespace is "Norvella.Advertisements.CrossPromoProvider" or "Norvella.CrossPromo.AdvertisementsProvider.MoreGames";

    private static bool IsCore(Type type) => !typeof(ICoreService).IsAssignableFrom(type) || type.IsAbstract || ownServices.Contains(type);

    private HostPlatform End()
    {
        Dispose();
        return platform;
    }
}

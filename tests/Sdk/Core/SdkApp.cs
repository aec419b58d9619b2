using System.Reflection;
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Resources;
using Driftrow.Engine.Storage;
using Norvella;
using Norvella.FilteredLoggerConfigurator;
using Norvella.Input;
using Norvella.Utility;

namespace Driftrow.Tests.Sdk;

/// <summary>An app with the core's own services and those a test adds; it can be started again with what it stored.</summary>
internal sealed class SdkApp : IDisposable
{
    private static readonly Type[] OwnServices =
        [typeof(ActivityService), typeof(FrameHostService), typeof(InputService), typeof(LoggerConfiguratorService)];

    private readonly HeadlessApp app;
    private readonly HostBorders borders;
    private readonly Type[] doubles;

    public SdkApp(string? config = null, params Type[] doubles)
        : this(new HostBorders(), config, doubles)
    {
    }

    private SdkApp(HostBorders borders, string? config, Type[] doubles)
    {
        (this.borders, this.doubles) = (borders, doubles);
        app = new HeadlessApp(borders: borders);
        app.Host.Log.Logged += (text, _, type) => Lines.Add((type, text));
        // Of two types with one name the first counts, so a double may stand for a type of the SDK.
        ReflectionUtility.UseTypes(doubles.Concat(typeof(Core).Assembly.GetTypes().Where(IsCore)));
        if (config != null) ResourceStore.Register("Core/config", config);
    }

    public List<(LogType Type, string Text)> Lines { get; } = [];

    public IEnumerable<string> Errors => Lines.Where(l => l.Type is LogType.Error or LogType.Exception).Select(l => l.Text);

    public Host Host => app.Host;

    public void Step(int frames = 1) => app.Step(frames);

    public void Run(double seconds) => app.Run(seconds);

    public void ClickOn(string text) => app.ClickOn(text);

    public bool RunUntil(Func<bool> condition) => app.RunUntil(condition, atMost: 10);

    /// <summary>Ends this run and begins the next one with the same files and preferences.</summary>
    public SdkApp Restarted(string? config = null, params Type[] moreDoubles)
    {
        Dispose();
        return new SdkApp(borders, config, [.. doubles, .. moreDoubles]);
    }

    public void Dispose() => app.Dispose();

    private static bool IsCore(Type type) => !typeof(ICoreService).IsAssignableFrom(type) || type.IsAbstract || OwnServices.Contains(type);
}

using System.IO;
using System.Net.Http;
using System.Threading;
using System.Threading.Tasks;
using Driftrow.Backend;
using Driftrow.Engine;
using Driftrow.Engine.Web;

namespace Driftrow;

/// <summary>Runs the backend for one host and routes the services' fixed host names to it.</summary>
public sealed class LocalBackend : IHostService
{
    private static readonly PerHost<LocalBackend?> started = new();

    private readonly BackendServer server;
    private int hasReportedFailure;

    private LocalBackend(BackendServer server) => this.server = server;

    public static LocalBackend Current => started.Value ?? throw new InvalidOperationException("The backend was not started.");

    /// <summary>
    /// Starts the backend without waiting for it. With <see cref="ManualTime"/> it starts listening on the first request.
    /// </summary>
    /// <param name="createServices">Replaces the shipped services.</param>
    public static LocalBackend Start(Func<BackendOptions, IReadOnlyList<BackendService>>? createServices = null)
    {
        var host = Host.Current;
        var options = new BackendOptions(
            Path.Combine(host.Platform.Folders.Assets, "Backend"),
            host.Platform.Folders.Backend,
            new AppTimeProvider(host.Platform.Time),
            static (error, request) => EngineLog.Exception(error, $"Backend, {request}")
        );
        var backend = new LocalBackend(new BackendServer(options, (createServices ?? ServiceCatalog.Create)(options)));
        // The web service is created first so that it closes first: it waits for the last requests.
        var addresses = host.Get<WebService>().LocalAddresses;
        addresses.Cookie = backend.server.Access.Cookie;
        addresses.IssueTicket = backend.server.Access.IssueTicket;
        foreach (var service in backend.server.Services)
            addresses.Add(service.Host, cancel => backend.Connect(service, cancel));
        host.Use(backend);
        if (host.Platform.Time is not ManualTime)
            _ = Background.Run(backend.Listen);
        return started.Value = backend;
    }

    public T Get<T>()
        where T : BackendService => server.Get<T>();

    /// <summary>Sets the state of every backend service.</summary>
    public void SetState(ServiceState state)
    {
        foreach (var service in server.Services)
            service.State = state;
    }

    /// <summary>Delays the responses of every backend service.</summary>
    public void SetDelay(TimeSpan delay)
    {
        foreach (var service in server.Services)
            service.Delay = delay;
    }

    void IHostService.OnClosed() => server.Dispose();

    private async Task<Uri> Connect(BackendService service, CancellationToken cancel)
    {
        var address = service.State == ServiceState.Absent ? null : await Listen();
        if (address == null)
            throw new HttpRequestException(HttpRequestError.ConnectionError, $"Cannot connect to {service.Host}.");
        if (service.Delay > TimeSpan.Zero)
            await Clock.Delay(service.Delay, cancel);
        return address;
    }

    private async Task<Uri?> Listen()
    {
        try
        {
            return await Background.Track(server.ListenAsync());
        }
        catch (Exception error)
        {
            if (Interlocked.Exchange(ref hasReportedFailure, 1) == 0)
                EngineLog.Warning($"The local backend is not running: {error.Message}");
            return null;
        }
    }

    private sealed class AppTimeProvider(ITimeSource source) : TimeProvider
    {
        public override long TimestampFrequency => TimeSpan.TicksPerSecond;

        public override DateTimeOffset GetUtcNow() => source.Now.ToUniversalTime();

        public override long GetTimestamp() => TimeSpan.FromSeconds(source.Seconds).Ticks;
    }
}

/*
 * Runs the given services behind one local web server that starts on demand and stops once.
 * ListenAsync starts it on a worker thread and hands every caller the same task; StartAsync
 * applies the switches, builds the request pipeline and returns the address. Dispose bars further
 * starts, waits a limited time for the server to stop, then closes the services. A disposed server
 * cannot be started again.
 */
using System.Net;
using Driftrow.Backend.Hosting;
using Microsoft.AspNetCore.Hosting;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;

namespace Driftrow.Backend;

/// <summary>Hosts all services in one Kestrel server on a free port of 127.0.0.1.</summary>
public sealed class BackendServer : IDisposable
{
    /// <summary>
    /// 8 &lt;&lt; 20 is 8,388,608 bytes, or 8 MiB.
    /// </summary>
    private const long MaxRequestBytes = 8 << 20;
    private static readonly TimeSpan stopTimeout = TimeSpan.FromSeconds(2);

    private readonly BackendOptions options;
    /// <summary>
    /// Guards startTask and isStopped, so a start cannot slip in after Dispose has begun.
    /// </summary>
    private readonly Lock stateLock = new();
    private Task<Uri>? startTask;
    private IHost? webHost;
    private bool isStopped;

    /// <summary>Does no I/O; nothing listens before <see cref="ListenAsync"/>.</summary>
    public BackendServer(BackendOptions options, IReadOnlyList<BackendService> services)
    {
        this.options = options;
        Services = services;
    }

    public IReadOnlyList<BackendService> Services { get; }

    public LocalAccess Access { get; } = new();

    /// <summary>
    /// Throws unless exactly one service is of type T or derived from it.
    /// </summary>
    public T Get<T>()
        where T : BackendService => Services.OfType<T>().Single();

    /// <summary>Starts the server on a worker thread unless it is already started, and returns its local address.</summary>
    public Task<Uri> ListenAsync()
    {
        lock (stateLock)
        {
            // A failed start is kept as well: later calls return the same failed task and do not
            // try again.
            return isStopped ? Task.FromException<Uri>(new IOException("The backend has stopped.")) : startTask ??= Task.Run(StartAsync);
        }
    }

    /// <summary>Lets running requests finish, then stops the server and closes the databases.</summary>
    public void Dispose()
    {
        lock (stateLock)
        {
            if (isStopped)
                return;
            isStopped = true;
        }

        // The continuation runs even if the start failed, and Unwrap makes the wait cover
        // StopAsync too. After at most 4 seconds the services are closed regardless.
        startTask?.ContinueWith(_ => StopAsync(), TaskScheduler.Default).Unwrap().Wait(stopTimeout * 2);
        foreach (var service in Services)
            service.Close();
    }

    private async Task<Uri> StartAsync()
    {
        ApplySwitches();
        var builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions { ContentRootPath = AppContext.BaseDirectory });
        builder
            .WebHost.UseKestrelCore()
            .ConfigureKestrel(static kestrel =>
            {
                kestrel.Limits.MaxRequestBodySize = MaxRequestBytes;
                // Port 0 lets the system choose a free port, so the address is known only after
                // StartAsync.
                kestrel.Listen(IPAddress.Loopback, 0);
            });
        builder.Services.AddRoutingCore().AddSingleton<IHostLifetime, EmbeddedLifetime>();
        var app = builder.Build();
        // Stored before the start, so StopAsync can still dispose the host if starting fails.
        webHost = app;
        // Middleware runs in the order added, so Access handles a request before the dispatcher
        // can.
        app.Use(Access.HandleAsync);
        app.Run(new ServiceDispatcher(app, Services, options).HandleAsync);
        await app.StartAsync();
        return new Uri(app.Urls.Single());
    }

    private async Task StopAsync()
    {
        // Null if the start failed before the host was built, for example on a bad switches file.
        if (webHost == null)
            return;
        using var limit = new CancellationTokenSource(stopTimeout);
        await webHost.StopAsync(limit.Token);
        webHost.Dispose();
    }

    private void ApplySwitches()
    {
        var path = Path.Combine(options.AssetsFolder, "switches.json");
        if (!File.Exists(path))
            return;
        // Services that the file does not name keep their state and delay.
        foreach (var (name, setting) in new DataFile<Dictionary<string, ServiceSwitch>>(path, CheckSwitches).Value)
        {
            var service = Services.Single(candidate => candidate.Name == name);
            service.State = setting.State;
            service.Delay = TimeSpan.FromSeconds(setting.DelaySeconds);
        }
    }

    private void CheckSwitches(Dictionary<string, ServiceSwitch> switches, DataCheck check)
    {
        foreach (var (name, setting) in switches)
        {
            check.Require(Services.Any(service => service.Name == name), $"unknown service '{name}'", name);
            // Both ends are allowed, up to one day; a null setting fails the pattern too.
            check.Require(setting is { DelaySeconds: >= 0 and <= 86400 }, "delaySeconds must be between 0 and 86400", name);
        }
    }
}

using Microsoft.Extensions.Hosting;

namespace Driftrow.Backend.Hosting;

/// <summary>Replaces the console lifetime, which would take over Ctrl+C and SIGTERM from the hosting program.</summary>
internal sealed class EmbeddedLifetime : IHostLifetime
{
    public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;

    public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;
}

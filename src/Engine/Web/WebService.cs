using System.Net.Http;
using System.Net.NetworkInformation;
using System.Threading;
using System.Threading.Tasks;

namespace Driftrow.Engine.Web;

/// <summary>Routes a host's web calls: to a registered handler, else to a local server, else to the network.</summary>
public sealed class WebService : IHostService
{
    private static readonly TimeSpan quitTimeout = TimeSpan.FromSeconds(2);

    private readonly HttpClient network = new(Host.Current.Platform.Web) { Timeout = Timeout.InfiniteTimeSpan };
    private (string Prefix, Func<HttpRequestMessage, CancellationToken, Task<HttpResponseMessage>> Handler)[] servers = [];

    /// <summary>The host names that are routed to a local server.</summary>
    public AddressTable LocalAddresses { get; } = new();

    internal Func<Reachability> GetReachability { get; set; } =
        static () => NetworkInterface.GetIsNetworkAvailable() ? Reachability.LocalNetwork : Reachability.NotReachable;

    /// <summary>
    /// Registers a handler for addresses with a prefix, in place of a real server. It runs on a worker thread. The longest matching prefix
    /// wins.
    /// </summary>
    public void Serve(string addressPrefix, Func<HttpRequestMessage, CancellationToken, Task<HttpResponseMessage>> handler) =>
        servers = servers
            .Where(server => server.Prefix != addressPrefix)
            .Append((Prefix: addressPrefix, Handler: handler))
            .OrderByDescending(server => server.Prefix.Length)
            .ToArray();

    void IHostService.OnClosed()
    {
        // Calls sent at quit still reach a local server.
        if (!LocalAddresses.IsEmpty)
            Host.Current.BackgroundWork.WaitUntilIdle(quitTimeout);
        LocalAddresses.Dispose();
        network.Dispose();
    }

    internal Task<HttpResponseMessage> Send(HttpRequestMessage request, CancellationToken cancel)
    {
        var address = request.RequestUri!.AbsoluteUri;
        var server = servers.FirstOrDefault(s => address.StartsWith(s.Prefix, StringComparison.OrdinalIgnoreCase));
        if (server.Handler != null)
            return server.Handler(request, cancel);
        return LocalAddresses.Contains(request.RequestUri)
            ? LocalAddresses.Send(request, cancel)
            : network.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, cancel);
    }
}

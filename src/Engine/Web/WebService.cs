using System.Net.Http;
using System.Net.NetworkInformation;
using System.Threading;
using System.Threading.Tasks;

namespace Driftrow.Engine.Web;

/// <summary>Answers the web calls of a host: servers that are acted out come first, the rest goes to the network.</summary>
public sealed class WebService : IHostService
{
    private static readonly TimeSpan QuitTimeout = TimeSpan.FromSeconds(2);

    private readonly HttpClient network = new(Host.Current.Platform.Web) { Timeout = Timeout.InfiniteTimeSpan };
    private (string Start, Func<HttpRequestMessage, CancellationToken, Task<HttpResponseMessage>> Answer)[] servers = [];

    /// <summary>The host names that a server on this machine answers for.</summary>
    public AddressTable LocalAddresses { get; } = new();

    internal Func<Reachability> GetReachability { get; set; } =
        static () => NetworkInterface.GetIsNetworkAvailable() ? Reachability.LocalNetwork : Reachability.NotReachable;

    /// <summary>
    /// Acts out a server: calls to addresses that begin so are answered here, on a worker thread. The longest beginning
    /// wins.
    /// </summary>
    public void Serve(string addressStart, Func<HttpRequestMessage, CancellationToken, Task<HttpResponseMessage>> answer) =>
        servers = servers
            .Where(server => server.Start != addressStart)
            .Append((Start: addressStart, Answer: answer))
            .OrderByDescending(server => server.Start.Length)
            .ToArray();

    void IHostService.OnClosed()
    {
        // Calls sent at quit still reach a local server.
        if (!LocalAddresses.IsEmpty)
            Host.Current.BackgroundWork.WaitUntilIdle(QuitTimeout);
        LocalAddresses.Dispose();
        network.Dispose();
    }

    internal Task<HttpResponseMessage> Send(HttpRequestMessage request, CancellationToken cancel)
    {
        var address = request.RequestUri!.AbsoluteUri;
        var server = servers.FirstOrDefault(s => address.StartsWith(s.Start, StringComparison.OrdinalIgnoreCase));
        if (server.Answer != null)
            return server.Answer(request, cancel);
        return LocalAddresses.Contains(request.RequestUri)
            ? LocalAddresses.Send(request, cancel)
            : network.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, cancel);
    }
}

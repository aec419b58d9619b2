using System.Net.Http;
using System.Net.NetworkInformation;
using System.Threading;
using System.Threading.Tasks;

namespace Driftrow.Engine.Web;

/// <summary>The one client of a host. Servers that are acted out answer first; the rest goes to the network.</summary>
public sealed class WebService : IHostService
{
    private readonly WebServers servers = new(Host.Current.Borders.Web);
    private readonly HttpClient client;
    private Reachability? reachability;

    public WebService() => client = new HttpClient(servers) { Timeout = Timeout.InfiniteTimeSpan };

    public HttpClient Http => client;

    internal Reachability Reachability
    {
        get => reachability ?? (NetworkInterface.GetIsNetworkAvailable() ? Reachability.LocalNetwork : Reachability.NotReachable);
        set => reachability = value;
    }

    /// <summary>Acts out a server: calls to addresses that begin so are answered here, on a worker thread.</summary>
    public void Serve(string addressStart, Func<HttpRequestMessage, CancellationToken, Task<HttpResponseMessage>> answer) =>
        servers.Add(addressStart, answer);

    void IHostService.OnClosed() => client.Dispose();
}

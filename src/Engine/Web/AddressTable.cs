using System.Collections.Concurrent;
using System.Net.Http;
using System.Threading;
using System.Threading.Tasks;

namespace Driftrow.Engine.Web;

/// <summary>
/// Routes fixed host names to a local server, bypassing any proxy. Web calls keep the name in the Host header; a link for the browser
/// carries it as its first path segment.
/// </summary>
public sealed class AddressTable : IDisposable
{
    private readonly ConcurrentDictionary<string, Func<CancellationToken, Task<Uri>>> servers = new(StringComparer.OrdinalIgnoreCase);
    private readonly Lazy<HttpClient> client = new(static () =>
        new HttpClient(
            new SocketsHttpHandler
            {
                AllowAutoRedirect = false,
                UseCookies = false,
                UseProxy = false,
            }
        )
        {
            Timeout = Timeout.InfiniteTimeSpan,
        }
    );

    /// <summary>The Cookie header by which the local server knows the app's web calls.</summary>
    public string Cookie { get; set; } = "";

    /// <summary>Converts the path of a browser link to one by which the local server lets the browser in.</summary>
    public Func<string, string> IssueTicket { get; set; } = static path => path;

    public bool IsEmpty => servers.IsEmpty;

    /// <param name="host">The host name to route.</param>
    /// <param name="connect">Returns the server's local address once it listens, or throws <see cref="HttpRequestException"/>.</param>
    public void Add(string host, Func<CancellationToken, Task<Uri>> connect) => servers[host] = connect;

    public bool Contains(Uri address) => address.Scheme is "http" or "https" && servers.ContainsKey(address.Host);

    public void Dispose()
    {
        if (client.IsValueCreated)
            client.Value.Dispose();
    }

    internal async Task<Uri> ResolveForBrowser(Uri address)
    {
        var server = await servers[address.Host](CancellationToken.None);
        return new Uri(server, IssueTicket($"/{address.Host}{address.PathAndQuery}{address.Fragment}"));
    }

    internal async Task<HttpResponseMessage> Send(HttpRequestMessage request, CancellationToken cancel)
    {
        var address = request.RequestUri!;
        var server = await servers[address.Host](cancel);
        request.Headers.Host = address.Host;
        request.Headers.Add("Cookie", Cookie);
        // Joined as text: resolving a path that starts with "//" would change the server.
        request.RequestUri = new Uri(server.GetLeftPart(UriPartial.Authority) + address.PathAndQuery);
        return await Background.Track(client.Value.SendAsync(request, HttpCompletionOption.ResponseContentRead, cancel));
    }
}

/*
 * Sits in front of the network handler and diverts requests whose address starts with a registered
 * text. Add keeps the table sorted by length, and SendAsync relies on that order to take the first
 * match; without a match, the request passes to the inner handler.
 */
using System.Net.Http;
using System.Threading;
using System.Threading.Tasks;

namespace Driftrow.Engine.Web;

/// <summary>Picks who answers a call: the acted-out server with the longest matching address, else the network.</summary>
internal sealed class WebServers(HttpMessageHandler network) : DelegatingHandler(network)
{
    /// <summary>
    /// Replaced as a whole and never edited in place, so a lookup in progress keeps a consistent
    /// array.
    /// </summary>
    private (string Start, Func<HttpRequestMessage, CancellationToken, Task<HttpResponseMessage>> Answer)[] known = [];

    /// <summary>
    /// Adding the same start again replaces its answer. Longest first means that, of two matching
    /// starts with 20 and 30 characters, the one with 30 wins.
    /// </summary>
    public void Add(string start, Func<HttpRequestMessage, CancellationToken, Task<HttpResponseMessage>> answer) =>
        known = known.Where(server => server.Start != start).Append((Start: start, Answer: answer))
        .OrderByDescending(server => server.Start.Length).ToArray();

    protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
    {
        var address = request.RequestUri!.AbsoluteUri;
        var server = known.FirstOrDefault(s => address.StartsWith(s.Start, StringComparison.OrdinalIgnoreCase));
        // No match yields a default tuple, whose Answer is null. Task.Run moves the answer off the
        // caller's thread and turns anything it throws at once into a failed task.
        return server.Answer == null
            ? base.SendAsync(request, cancellationToken)
            : Task.Run(() => server.Answer(request, cancellationToken), cancellationToken);
    }
}

using System.Net.Http;
using System.Threading;
using System.Threading.Tasks;

namespace Driftrow.Engine.Web;

public sealed partial class WebCall
{
    private const int MaxRedirects = 20;

    /// <summary>When false, a redirect is returned as the response; see <see cref="RedirectAddress"/>.</summary>
    public bool FollowsRedirects { get; set; } = true;

    /// <summary>The absolute target of a redirect that was not followed. It may have any scheme.</summary>
    public Uri? RedirectAddress { get; private set; }

    // Redirects are followed here, not by the HTTP handler, because each hop may lead to another kind of server.
    private async Task<WebResult> Exchange(CancellationToken limit)
    {
        if (!Uri.TryCreate(Address, UriKind.Absolute, out var first) || first.Scheme is not ("http" or "https"))
        {
            throw new UriFormatException("A web call needs an absolute http or https address.");
        }

        var web = Host.Current.Get<WebService>();
        var address = first;
        var keepsBody = true;
        for (var hops = 0; hops <= MaxRedirects; hops++)
        {
            using var request = CreateRequest(address, keepsBody);
            if (address.Authority != first.Authority)
                RemoveCredentials(request);
            using var response = await web.Send(request, limit);
            var target = RedirectTarget(address, response);
            if (target == null || !FollowsRedirects || (target.Scheme != "https" && target.Scheme != address.Scheme))
            {
                RedirectAddress = target;
                return await ReadResponse(response, limit);
            }

            address = target;
            keepsBody &= (int)response.StatusCode is 307 or 308 || ((int)response.StatusCode != 303 && Method != "POST");
        }

        throw new HttpRequestException("Too many redirects.");
    }

    private static Uri? RedirectTarget(Uri from, HttpResponseMessage response) =>
        (int)response.StatusCode is 301 or 302 or 303 or 307 or 308
        && response.Headers.Location is { } location
        && Uri.TryCreate(from, location, out var target)
            ? target
            : null;

    private static void RemoveCredentials(HttpRequestMessage request)
    {
        request.Headers.Remove("Authorization");
        request.Headers.Remove("Cookie");
    }
}

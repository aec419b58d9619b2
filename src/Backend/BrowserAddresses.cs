namespace Driftrow.Backend;

/// <summary>
/// A browser cannot resolve the fixed ".example" names, so it reaches a service at "http://127.0.0.1:port/{host}/…".
/// Pages use this for their links, forms and pictures; redirects are converted automatically.
/// </summary>
public static class BrowserAddresses
{
    /// <summary>
    /// Converts a fixed URL, or a path of the same service that starts with "/", to a URL that the requesting client can reach.
    /// </summary>
    public static string LinkTo(this HttpRequest request, string address)
    {
        if (!request.PathBase.HasValue)
            return address;
        if (address.StartsWith('/'))
            return address.StartsWith("//", StringComparison.Ordinal) ? address : request.PathBase + address;
        return Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Host.EndsWith(".example", StringComparison.Ordinal)
            ? $"http://{request.Host}/{uri.Host}{uri.PathAndQuery}{uri.Fragment}"
            : address;
    }
}

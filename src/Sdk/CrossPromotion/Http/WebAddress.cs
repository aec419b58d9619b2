using Driftrow.Engine.Web;

namespace Norvella.CrossPromo;

/// <summary>Checks addresses that come from the backend or from a page: a <see cref="WebCall"/> would also read local files.</summary>
internal static class WebAddress
{
    /// <summary>The body of a tracking response is never used.</summary>
    private const int MaxTrackingBodyBytes = 64 * 1024;

    public static bool IsHttp(string? url) => Uri.TryCreate(url, UriKind.Absolute, out var uri) && uri.Scheme is "http" or "https";

    /// <returns>Whether the URL may be requested; a refusal is logged.</returns>
    public static bool AllowTracking(string? url)
    {
        if (IsHttp(url))
            return true;
        Log.Warning($"[CP] Not tracking {url}: it is not an http or https address.");
        return false;
    }

    /// <summary>A GET of which only the status counts; it is 0 when no response arrived.</summary>
    public static WebCall TrackingCall(string url, TimeSpan timeout) => new(url) { Timeout = timeout, MaxBodyBytes = MaxTrackingBodyBytes };
}

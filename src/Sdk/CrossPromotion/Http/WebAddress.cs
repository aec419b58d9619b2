using Driftrow.Engine.Web;

namespace Norvella.CrossPromo;

/// <summary>Validates URLs from the backend or an ad page, because a <see cref="WebCall"/> can also read local files.</summary>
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

    /// <summary>Creates a GET request whose body is ignored. Its status is 0 if no response arrives.</summary>
    public static WebCall TrackingCall(string url, TimeSpan timeout) => new(url) { Timeout = timeout, MaxBodyBytes = MaxTrackingBodyBytes };
}

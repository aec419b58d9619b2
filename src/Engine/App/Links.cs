using System.Diagnostics.CodeAnalysis;

namespace Driftrow.Engine;

/// <summary>The one way to open an address outside the app. Addresses come from servers too, so only harmless kinds pass.</summary>
public static class Links
{
    /// <summary>Opens an absolute http, https or mailto address, and tells whether it was one.</summary>
    public static bool Open(string? address)
    {
        if (!IsAllowed(address, out var uri))
        {
            EngineLog.Warning($"Not opened, as it is no web or mail address: \"{address}\"");
            return false;
        }

        return Guard.Run(() => Host.Current.Platform.Device.Open(uri), "Opening a link");
    }

    public static bool IsAllowed(string? address, [NotNullWhen(true)] out Uri? uri) =>
        Uri.TryCreate(address, UriKind.Absolute, out uri)
        && (uri.Scheme == Uri.UriSchemeMailto || (uri.Scheme is "http" or "https" && uri.Host.Length > 0));
}

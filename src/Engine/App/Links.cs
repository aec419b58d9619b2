using System.Diagnostics.CodeAnalysis;
using System.Net.Http;
using System.Threading.Tasks;
using Driftrow.Engine.Web;

namespace Driftrow.Engine;

/// <summary>Opens addresses outside the app. Addresses can come from servers, so only safe schemes are allowed.</summary>
public static class Links
{
    private static readonly PerHost<Action<Uri>?> failed = new();

    /// <summary>Raised when no program could open an address, with the address that a browser on this computer needs.</summary>
    public static event Action<Uri>? Failed
    {
        add => failed.Value += value;
        remove => failed.Value -= value;
    }

    /// <summary>Opens an absolute http, https or mailto address. Returns false for any other address.</summary>
    public static bool Open(string? address)
    {
        if (!IsAllowed(address, out var uri))
        {
            EngineLog.Warning($"Not opened, as it is no web or mail address: \"{address}\"");
            return false;
        }

        _ = OpenAllowed(uri);
        return true;
    }

    public static bool IsAllowed(string? address, [NotNullWhen(true)] out Uri? uri) =>
        Uri.TryCreate(address, UriKind.Absolute, out uri)
        && (uri.Scheme == Uri.UriSchemeMailto || (uri.Scheme is "http" or "https" && uri.Host.Length > 0));

    private static async Task OpenAllowed(Uri address)
    {
        var link = address;
        try
        {
            var localAddresses = Host.Current.Get<WebService>().LocalAddresses;
            if (localAddresses.Contains(address))
                link = await localAddresses.ResolveForBrowser(address);
        }
        catch (HttpRequestException error)
        {
            EngineLog.Warning($"A link was not opened: {error.Message}");
            return;
        }

        try
        {
            await Host.Current.Platform.Device.Open(link);
        }
        catch (Exception error)
        {
            // Windows quotes the link, and its ticket for the local server must not be logged.
            var reason = error.Message.Replace(link.AbsoluteUri, address.AbsoluteUri, StringComparison.Ordinal);
            EngineLog.Warning($"No program opened a link: {reason}");
            Guard.Raise(failed.Value, link);
        }
    }
}

using System.Diagnostics.CodeAnalysis;
using System.Net.Http;
using System.Threading.Tasks;
using Driftrow.Engine.Web;

namespace Driftrow.Engine;

/// <summary>Opens addresses outside the app. Addresses can come from servers, so only safe schemes are allowed.</summary>
public static class Links
{
    /// <summary>Opens an absolute http, https or mailto address. Returns false for any other address.</summary>
    public static bool Open(string? address)
    {
        if (!IsAllowed(address, out var uri))
        {
            EngineLog.Warning($"Not opened, as it is no web or mail address: \"{address}\"");
            return false;
        }

        var localAddresses = Host.Current.Get<WebService>().LocalAddresses;
        if (!localAddresses.Contains(uri))
            return OpenOnDevice(uri);
        _ = OpenLocal(localAddresses, uri);
        return true;
    }

    public static bool IsAllowed(string? address, [NotNullWhen(true)] out Uri? uri) =>
        Uri.TryCreate(address, UriKind.Absolute, out uri)
        && (uri.Scheme == Uri.UriSchemeMailto || (uri.Scheme is "http" or "https" && uri.Host.Length > 0));

    private static bool OpenOnDevice(Uri address) => Guard.Run(() => Host.Current.Platform.Device.Open(address), "Opening a link");

    private static async Task OpenLocal(AddressTable addresses, Uri address)
    {
        try
        {
            OpenOnDevice(await addresses.ResolveForBrowser(address));
        }
        catch (HttpRequestException error)
        {
            EngineLog.Warning($"A link was not opened: {error.Message}");
        }
    }
}

/*
 * Reports ad impressions by calling tracking URLs one after another. The two short overloads
 * differ only in whether the URLs still need their placeholders filled, and both end in the
 * three-argument method, which filters the URLs and awaits Send for each. A failed URL is logged
 * and does not stop the rest.
 */
using System.Threading.Tasks;
using Driftrow.Engine.Web;

namespace Norvella.CrossPromo;

/// <summary>Sends each impression URL once, with a short time-out.</summary>
public sealed class WebRequestImpressionTarget : IImpressionTarget
{
    /// <summary>
    /// Applies to each call separately; as calls run in sequence, three silent servers can take
    /// about 30 seconds.
    /// </summary>
    private static readonly TimeSpan timeout = TimeSpan.FromSeconds(10);

    public int Priority => 1;

    public void Initialize() { }

    public void Deinitialize() { }

    /// <summary>
    /// DisplayedAdInfo.Impressions has already been through its tracking events; processing it
    /// again would append the asset parameters twice.
    /// </summary>
    public Task<bool> ExecuteImpression(AdUnit adUnit, IAdInfo adInfo) => ExecuteImpression(adInfo, adInfo.Impressions, processUrls: false);

    public Task<bool> ExecuteImpression(IAdInfo adInfo, List<string>? impressionEndpoints) =>
        ExecuteImpression(adInfo, impressionEndpoints, processUrls: true);

    /// <returns>Whether at least one URL was delivered.</returns>
    public async Task<bool> ExecuteImpression(IAdInfo adInfo, List<string>? impressionEndpoints, bool processUrls)
    {
        if (impressionEndpoints is not { Count: > 0 })
            return false;
        var isDelivered = false;
        foreach (var url in processUrls ? adInfo.ProcessUrls(impressionEndpoints) : impressionEndpoints)
        {
            if (string.IsNullOrWhiteSpace(url))
                Log.Warning("[CP] Skipping null, empty, or whitespace impression URL.");
            else if (WebAddress.AllowTracking(url))
                isDelivered |= await Send(url);
        }

        return isDelivered;
    }

    private static async Task<bool> Send(string url)
    {
        try
        {
            var call = WebAddress.TrackingCall(url, timeout);
            await call.Send();
            // Statuses such as 204 and 302 count as delivered; 404 does not, nor does 0.
            var isDelivered = call.Status is > 0 and < 400;
            if (isDelivered)
                Log.Info($"[CP] Impression tracking link fired -> {url}");
            else
                Log.Warning($"[CP] Impression tracking failed -> URL: {url}, Error: {call.Error}");
            return isDelivered;
        }
        catch (Exception error)
        {
            Log.Error($"[CP] Exception during impression tracking for URL: {url}, Error: {error}");
            return false;
        }
    }
}

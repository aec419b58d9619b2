/*
 * Sends impression URLs as GET requests, one after another, and returns true if at least one
 * succeeded. The ad unit overload sends the ad's own impressions unchanged, while the others take
 * a list and by default pass it through ProcessUrls first.
 */
using System.Threading.Tasks;

namespace Norvella.CrossPromo;

/// <summary>Sends impression URLs with the retries of <see cref="NetworkHandler"/>, when no other target delivered any.</summary>
public sealed class DefaultImpressionTarget : IImpressionTarget
{
    public int Priority => 0;

    public void Initialize() { }

    public void Deinitialize() { }

    public async Task<bool> ExecuteImpression(AdUnit adUnit, IAdInfo adInfo)
    {
        var isDelivered = false;
        foreach (var url in adInfo.Impressions)
        {
            Log.Info($"[CP] impression {url}.");
            // The compound assignment does not short-circuit, so the remaining URLs are sent after
            // a success too. Results of true and then false give true.
            if (!string.IsNullOrEmpty(url))
                isDelivered |= await Send(url);
        }

        return isDelivered;
    }

    public Task<bool> ExecuteImpression(IAdInfo adInfo, List<string>? impressionEndpoints) =>
        ExecuteImpression(adInfo, impressionEndpoints, processUrls: true);

    public async Task<bool> ExecuteImpression(IAdInfo adInfo, List<string>? impressionEndpoints, bool processUrls)
    {
        var isDelivered = false;
        // A null list becomes an empty one when processing is off, so nothing is sent and the
        // result is false.
        var urls = processUrls ? adInfo.ProcessUrls(impressionEndpoints) : impressionEndpoints ?? [];
        foreach (var url in urls.Where(url => !string.IsNullOrEmpty(url)))
        {
            Log.Info($"[CP] Sent impression at {url}.");
            isDelivered |= await Send(url);
        }

        return isDelivered;
    }

    private static async Task<bool> Send(string url)
    {
        var isDelivered = await new NetworkHandler().SendGetAsync(url, "[CP]");
        Log.Info($"[CP] Impression tracking request was {(isDelivered ? "success" : "failure")}.");
        return isDelivered;
    }
}

using System.Threading.Tasks;
using Driftrow.Engine;

namespace Norvella.CrossPromo.Android;

/// <summary>Tracks a click and opens the game's link, its store page or the installed game.</summary>
public sealed class ClickTargetAndroid : ClickTarget
{
    public override int Priority => 100;

    public override Task<bool> ExecuteClick(AdUnit adUnit, IAdInfo adInfo) =>
        TryClick(async () =>
        {
            await base.ExecuteClick(adUnit, adInfo);
            OpenDestination(adInfo, adInfo.AlreadyClicked ? null : await TrackAll(adInfo.Clicks));
        });

    public override Task<bool> ExecuteClick(AdUnit adUnit, IAdInfo adInfo, string appId, List<string> trackingEndpoints) =>
        TryClick(async () =>
        {
            await base.ExecuteClick(adUnit, adInfo, appId, trackingEndpoints);
            if (await TrackAll(trackingEndpoints) is { } storeUrl)
                AndroidStore.OpenStore(adInfo.VendorBundleId, storeUrl, overlayMode: false);
            else
                AndroidStore.OpenStore(appId, adInfo.VendorBundleId, adInfo.UtmSource);
        });

    protected override bool MatchStoreUrl(string url) =>
        url.Contains(CrossPromoConfigNode.Current.googlePlayHost + "/store", StringComparison.Ordinal);

    private static void OpenDestination(IAdInfo adInfo, string? redirectedStoreUrl)
    {
        if (TryOpen(adInfo.Deeplink) || TryOpen(adInfo.DirectClickLink) || (redirectedStoreUrl == null && TryOpen(adInfo.StoreUrl)))
            return;
        if (redirectedStoreUrl != null)
            AndroidStore.OpenStore(adInfo.VendorBundleId, redirectedStoreUrl, overlayMode: false);
        else if (!adInfo.IsInstalled)
            AndroidStore.OpenStore(adInfo);
        else
            AndroidStore.OpenAppDirectly(adInfo.BundleId);
    }

    /// <returns>False without a link, or for one that is not opened, such as one in the game's own scheme.</returns>
    private static bool TryOpen(string? link) => !string.IsNullOrEmpty(link) && Links.Open(link);

    private static async Task<bool> TryClick(Func<Task> click)
    {
        try
        {
            await click();
            return true;
        }
        catch (Exception error)
        {
            Log.Error($"[CP] Could not execute target on Android due to exception: {error}");
            return false;
        }
    }
}

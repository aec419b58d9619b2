using System.Threading.Tasks;
using Driftrow.Engine;

namespace Norvella.CrossPromo.Android;

/// <summary>Tracks a click and opens the game's link, its store page or the installed game.</summary>
public sealed class ClickTargetAndroid : ClickTarget
{
    /// <summary>The game that was clicked last and is not open yet; null if there is none. A restart of the SDK creates new targets.</summary>
    private static readonly PerHost<string?> pendingGame = new();

    public override int Priority => 100;

    public override Task<bool> ExecuteClick(AdUnit adUnit, IAdInfo adInfo) =>
        TryClick(
            adInfo.BundleId,
            async () =>
            {
                await base.ExecuteClick(adUnit, adInfo);
                return adInfo.AlreadyClicked ? null : await TrackAll(adInfo.Clicks);
            },
            storeUrl => OpenDestination(adInfo, storeUrl)
        );

    public override Task<bool> ExecuteClick(AdUnit adUnit, IAdInfo adInfo, string appId, List<string> trackingEndpoints) =>
        TryClick(
            appId,
            async () =>
            {
                await base.ExecuteClick(adUnit, adInfo, appId, trackingEndpoints);
                return await TrackAll(trackingEndpoints);
            },
            storeUrl =>
            {
                if (storeUrl != null)
                    AndroidStore.OpenStore(adInfo.VendorBundleId, storeUrl, overlayMode: false);
                else
                    AndroidStore.OpenStore(appId, adInfo.VendorBundleId, adInfo.UtmSource);
            }
        );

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

    /// <summary>
    /// Tracks a click and then opens the game. Meanwhile, another click on the same game is ignored, and one on another game replaces it.
    /// </summary>
    /// <param name="game">The game's id.</param>
    /// <param name="track">Returns the store page that the tracking led to, or null.</param>
    /// <param name="open">Receives that page.</param>
    private async Task<bool> TryClick(string? game, Func<Task<string?>> track, Action<string?> open)
    {
        game ??= "";
        if (pendingGame.Value == game)
            return true;
        pendingGame.Value = game;
        try
        {
            var storeUrl = await track();
            if (pendingGame.Value == game)
                open(storeUrl);
            return true;
        }
        catch (Exception error)
        {
            Log.Error($"[CP] Could not execute target on Android due to exception: {error}");
            return false;
        }
        finally
        {
            if (pendingGame.Value == game)
                pendingGame.Value = null;
        }
    }
}

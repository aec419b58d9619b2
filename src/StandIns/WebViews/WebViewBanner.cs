/*
 * Loads, shows, hides and unloads the banner, keeping the finished page in the host and the
 * requested state here. ShowBanner first unloads a banner with a different id, then presents the
 * loaded page or starts a load. Since loading is asynchronous, hide and unload calls can arrive
 * before the page does, so LoadAsync checks the load version and Present applies the latest
 * request.
 */
using System.Threading.Tasks;
using Driftrow.Engine;
using Driftrow.Engine.Native;
using Driftrow.StandIns.Ads;

namespace Driftrow.StandIns.WebViews;

/// <summary>The banner web view. It holds one banner at a time, and is called on the main thread.</summary>
internal sealed class WebViewBanner(WebViewHost host)
{
    private readonly WebViewEvents events = new();
    private string? currentId;
    private bool isShowRequested;

    /// <summary>Incremented by every load and unload, so that a page that finishes loading after being replaced is discarded.</summary>
    private int loadVersion;

    public void Initialize() { }

    public void SetAdEventListener(NativeListener listener) => events.SetListener(listener);

    public void ShowBanner(string adId, string? pagePath, string? replacements)
    {
        if (adId != currentId)
        {
            // Only a banner that is still meant to be visible is overridden; a hidden one just
            // reports "unloaded".
            if (currentId != null && isShowRequested)
                events.Send(currentId, "override");
            UnloadBanner();
        }

        currentId = adId;
        isShowRequested = true;
        // Showing the same ad again after hiding it reuses its loaded page.
        if (host.Banner != null)
            Present(adId, host.Banner);
        else
            _ = LoadAsync(adId, pagePath, replacements);
    }

    public void HideBanner()
    {
        isShowRequested = false;
        host.Banner?.Ad.SetShown(isShown: false);
        if (currentId != null)
            events.Send(currentId, "hidden");
    }

    public void UnloadBanner()
    {
        host.Banner?.Ad.Destroy();
        if (currentId != null)
            events.Send(currentId, "unloaded");
        currentId = null;
        host.Banner = null;
        isShowRequested = false;
        loadVersion++;
    }

    private async Task LoadAsync(string adId, string? pagePath, string? replacements)
    {
        var load = ++loadVersion;
        var body = await PageLoader.LoadAsync(pagePath, replacements, isCreativeEscaped: false);
        // With loads 1 and 2 started in turn, load 1 finds version 2 here and ends without an
        // event.
        if (load != loadVersion)
            return;
        var page = body == null ? null : new BannerPage(body, new BannerAd());
        if (page == null || !Guard.Run(() => host.BannerView(page), "The view of a banner page"))
        {
            events.Send(adId, "shown", false);
            return;
        }

        page.Ad.Clicked += () => events.Send(adId, "click");
        Present(adId, host.Banner = page);
    }

    private void Present(string adId, BannerPage page)
    {
        // False if HideBanner was called during the load, which keeps the new banner hidden.
        page.Ad.SetShown(isShowRequested);
        events.Send(adId, "shown", true);
    }
}

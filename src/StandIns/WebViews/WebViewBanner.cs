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
    private bool isWanted;

    /// <summary>Incremented by every load and unload, so that a page that finishes loading after being replaced is discarded.</summary>
    private int loads;

    public void Initialize() { }

    public void SetAdEventListener(NativeListener listener) => events.SetListener(listener);

    public void ShowBanner(string adId, string? pagePath, string? replacements)
    {
        if (adId != currentId)
        {
            if (currentId != null && isWanted)
                events.Send(currentId, "override");
            UnloadBanner();
        }

        currentId = adId;
        isWanted = true;
        if (host.Banner != null)
            Present(adId, host.Banner);
        else
            _ = LoadAsync(adId, pagePath, replacements);
    }

    public void HideBanner()
    {
        isWanted = false;
        host.Banner?.Strip.Set(isShown: false);
        if (currentId != null)
            events.Send(currentId, "hidden");
    }

    public void UnloadBanner()
    {
        host.Banner?.Strip.End();
        if (currentId != null)
            events.Send(currentId, "unloaded");
        currentId = null;
        host.Banner = null;
        isWanted = false;
        loads++;
    }

    private async Task LoadAsync(string adId, string? pagePath, string? replacements)
    {
        var load = ++loads;
        var body = await PageLoader.LoadAsync(pagePath, replacements, isCreativeEscaped: false);
        if (load != loads)
            return;
        var page = body == null ? null : new BannerPage(body, new BannerAd());
        if (page == null || !Guard.Run(() => host.BannerView(page), "The view of a banner page"))
        {
            events.Send(adId, "shown", false);
            return;
        }

        page.Strip.Clicked += () => events.Send(adId, "click");
        Present(adId, host.Banner = page);
    }

    private void Present(string adId, BannerPage page)
    {
        page.Strip.Set(isWanted);
        events.Send(adId, "shown", true);
    }
}

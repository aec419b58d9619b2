using Driftrow.Engine.Native;

namespace Driftrow.StandIns.WebViews;

/// <summary>The phone's four cross-promotion web views, and where their pages are drawn.</summary>
public sealed class WebViewHost
{
    /// <summary>Draws a full-screen page. Until a view is put here, ads are watched to their end, and More Games stays open.</summary>
    public Action<FullscreenPage> FullscreenView { get; set; } = static page => page.Countdown?.Watched += page.Close;

    /// <summary>Is given each new banner, which then tells when it is to be seen.</summary>
    public Action<BannerPage> BannerView { get; set; } = static _ => { };

    /// <summary>The full-screen page that is open.</summary>
    public FullscreenPage? Fullscreen
    {
        get => field is { IsClosed: false } ? field : null;
        internal set;
    }

    /// <summary>The banner that is loaded, visible or not.</summary>
    public BannerPage? Banner { get; internal set; }

    internal void Register()
    {
        NativeBridge.Register("com.vexmoor.crosspromotion.WebViewBanner", () => new WebViewBanner(this));
        NativeBridge.Register("com.vexmoor.crosspromotion.WebViewInterstitial", () => new WebViewInterstitial(this));
        NativeBridge.Register("com.vexmoor.crosspromotion.WebViewRewarded", () => new WebViewRewarded(this));
        NativeBridge.Register("com.vexmoor.crosspromotion.WebViewMoreGames", () => new WebViewMoreGames(this));
    }
}

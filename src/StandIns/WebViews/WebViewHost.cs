using Driftrow.Engine.Native;

namespace Driftrow.StandIns.WebViews;

/// <summary>Registers the four cross-promotion web views, and holds the callbacks that draw their pages.</summary>
public sealed class WebViewHost
{
    /// <summary>Draws a full-screen page. The default handler closes an ad once it is watched, and leaves More Games open.</summary>
    public Action<FullscreenPage> FullscreenView { get; set; } = static page => page.Countdown?.Watched += page.Close;

    /// <summary>Called with each new banner page. Its banner's Changed event signals when to show or hide it.</summary>
    public Action<BannerPage> BannerView { get; set; } = static _ => { };

    /// <summary>The open full-screen page, or null.</summary>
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

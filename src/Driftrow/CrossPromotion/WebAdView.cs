/*
 * Shows web view pages as full-screen ads or banners, with PageRenderer building their content. A
 * full-screen page owns its closing: the screen's close button calls page.Close, and the page's
 * Closed event then removes the screen. A banner has no such step and follows its ad's Changed
 * event, which hides, shows or destroys its frame.
 */
using Driftrow.Content.Interface;
using Driftrow.Engine;
using Driftrow.Engine.Ui;
using Driftrow.StandIns.WebViews;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.CrossPromotion;

/// <summary>Draws the pages of the phone's web views, in the same frames as the test ads.</summary>
public static class WebAdView
{
    private const float PageWidth = 960;

    public static void Show(FullscreenPage page)
    {
        var content = new PageRenderer(page.Click).Render(page.Body).Wide(PageWidth);
        var background = PageRenderer.WithBackground(new BoxLook { Fill = Style.Cream }, page.Body);
        var screen = AdScreen.Build("Web Ad", content, background, page.Countdown?.IsRewarded == true);
        screen.Closed += page.Close;
        page.Closed += PhoneScreen.Open(screen);
        if (page.Countdown != null)
            AdView.FollowCountdown(screen, page.Countdown);
    }

    public static void AttachBanner(BannerPage page)
    {
        // Whichever link is clicked, the banner reports one click on the ad and ignores the link
        // itself.
        var content = new PageRenderer(_ => page.Ad.Click()).Render(page.Body).Filling();
        var strip = Stack(content, AdScreen.AdMark().At(Anchors.TopRight, -8, -8))
            .WithLook(PageRenderer.WithBackground(BoxLook.None, page.Body));
        strip.CatchingPointer().Clips = true;
        // The last argument is the ratio between the 960-unit page width and the width of the
        // banner strip.
        var frame = BannerFrame.Build("Web Banner", strip, PageWidth / BannerStrip.Width);
        Scenes.KeepAcrossScenes(frame.Object);
        page.Ad.Changed += () =>
        {
            if (page.Ad.IsDestroyed)
                Scenes.Destroy(frame.Object);
            else
                frame.Object.SetActive(page.Ad.IsShown);
        };
    }
}

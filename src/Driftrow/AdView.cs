/*
 * Connects ad objects to the screens that draw them. Clicks and closing go from the screen to the
 * ad, while the countdown and the banner's visibility go from the ad to the screen.
 */
using Driftrow.Content.Interface;
using Driftrow.Engine;
using Driftrow.StandIns.Ads;

namespace Driftrow;

/// <summary>Draws the phone's test ads in the game's own style.</summary>
public static class AdView
{
    private const int RefreshMilliseconds = 50;

    /// <summary>Shows a full-screen ad and pauses the game until it closes.</summary>
    public static void Show(FullscreenAd ad)
    {
        var screen = TestAd.Build(ad.IsRewarded, ad.Click);
        screen.Closed += ad.Close;
        // Opening returns the action that closes the screen, so the screen goes away whenever the
        // ad reports that it closed.
        ad.Closed += PhoneScreen.Open(screen);
        FollowCountdown(screen, ad);
    }

    internal static void FollowCountdown(AdScreen screen, FullscreenAd ad)
    {
        // Sets the countdown at once instead of after the first interval.
        Refresh();
        screen.panel.Get<Engine.Ui.UiElement>()!.Every(RefreshMilliseconds, Refresh);

        void Refresh() => screen.UpdateCountdown(ad.SecondsLeft, FullscreenAd.DurationSeconds);
    }

    /// <summary>Shows the debugging screen of an ads SDK.</summary>
    public static void ShowSheet(InfoSheet sheet)
    {
        // The close callback needs the screen that Build has yet to return, so the variable is
        // declared first and read only when the callback runs.
        InfoSheetScreen screen = null!;
        screen = InfoSheetScreen.Build(
            sheet.Title,
            sheet.Rows,
            () =>
                screen.Hide(() =>
                {
                    Scenes.Destroy(screen.Object);
                    sheet.Closed();
                })
        );
        Scenes.KeepAcrossScenes(screen.Object);
        screen.Show();
    }

    public static void AttachBanner(BannerAd ad)
    {
        var banner = TestBanner.Build();
        Scenes.KeepAcrossScenes(banner.Object);
        banner.Clicked += ad.Click;
        // The banner is built at once but presented only when the ad reports a change.
        ad.Changed += () =>
        {
            if (ad.IsDestroyed)
                Scenes.Destroy(banner.Object);
            else
                banner.Present(ad.IsShown, ad.AdNumber);
        };
    }
}

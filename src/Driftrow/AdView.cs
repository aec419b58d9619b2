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
        ad.Closed += PhoneScreen.Open(screen);
        FollowCountdown(screen, ad);
    }

    internal static void FollowCountdown(AdScreen screen, FullscreenAd ad)
    {
        Count();
        screen.panel.Get<Engine.Ui.UiElement>()!.Every(RefreshMilliseconds, Count);

        void Count() => screen.Count(ad.SecondsLeft, FullscreenAd.DurationSeconds);
    }

    /// <summary>Shows the debugging screen of an ads SDK.</summary>
    public static void ShowSheet(InfoSheet sheet)
    {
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
        Scenes.Keep(screen.Object);
        screen.Show();
    }

    public static void Keep(BannerAd ad)
    {
        var strip = TestBanner.Build();
        Scenes.Keep(strip.Object);
        strip.Clicked += ad.Click;
        ad.Changed += () =>
        {
            if (ad.IsDestroyed)
                Scenes.Destroy(strip.Object);
            else
                strip.Present(ad.IsShown, ad.AdNumber);
        };
    }
}

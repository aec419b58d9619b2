using System.Numerics;
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Input;
using Driftrow.Engine.Ui;
using Driftrow.StandIns;
using Driftrow.StandIns.Ads;
using Norvella;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Tests;

public sealed class AdViewTests : IDisposable
{
    /// <summary>
    /// Field initializers run in textual order, so the headless app exists before AppStart.Run is
    /// called.
    /// </summary>
    private readonly HeadlessApp app = new();
    private readonly Phone phone = AppStart.Run(new AppOptions { FirstScene = null });
    private readonly List<bool> rewarded = [];
    private BannerAd? strip;

    public AdViewTests()
    {
        phone.Consent.DialogView = dialog => dialog.AcceptAll();
        // Keeps the banner in strip so that the tests can ask whether it is shown.
        phone.Ads.BannerView = ad => AdView.AttachBanner(strip = ad);
        app.RunUntil(() => SDKManager.Ads.IsRewardedVideoAvailable("RV_Offline") && strip is { IsShown: true });
    }

    public void Dispose() => app.Dispose();

    [Fact]
    public void Watched_to_the_end_a_video_rewards_and_the_game_goes_on()
    {
        SDKManager.Ads.ShowRewardedVideo("RV_Offline", rewarded.Add);
        app.Run(1);
        Assert.Contains("Test ad", app.ScreenText, StringComparison.Ordinal);
        // While the video is open, game time stands still and the banner is hidden.
        Assert.Equal((0, false), (Clock.Scale, strip!.IsShown));
        app.ClickOn("Take a look");
        Assert.Contains("Ship ahoy!", app.ScreenText, StringComparison.Ordinal);
        app.PressKey(Key.Escape);
        app.Run(5);

        // Neither the detour through the ad's page nor Escape has cost the reward.
        app.ClickOn("Claim reward");
        app.Run(0.5);
        Assert.Equal([true], rewarded);
        Assert.Equal((1, true), (Clock.Scale, strip.IsShown));
        Assert.DoesNotContain("Claim reward", app.ScreenText, StringComparison.Ordinal);
    }

    [Fact]
    public void Closed_early_a_video_rewards_nothing()
    {
        SDKManager.Ads.ShowRewardedVideo("RV_Offline", rewarded.Add);
        app.Run(4);
        app.ClickOn("Close");
        app.Run(2);
        Assert.Equal([false], rewarded);
    }

    [Theory]
    [InlineData(540, 960)]
    [InlineData(1920, 1080)]
    [InlineData(300, 900)]
    public void The_interface_keeps_clear_of_the_banner(int width, int height)
    {
        app.Window.Size = new Vector2(width, height);
        var canvas = Make<Canvas>();
        canvas.Put(Button(Style.Green, null, Text("Build")).High(200).At(Anchors.Bottom));
        app.Step(2);
        var banner = ScreenText.PositionOf("Banner");
        // The button is 200 units high, so its lower edge lies 100 units below the centre of its
        // label, scaled to pixels.
        var lowerEdge = ScreenText.PositionOf("Build").Y - (100 * canvas.PixelsPerUnit);
        // The banner rests on the screen's bottom edge, so twice its centre height is its top: a
        // centre at 25 pixels gives a top at 50.
        Assert.Equal(banner.Y * 2, lowerEdge, 1f);
        Assert.InRange(banner.Y, 10, height * 0.05f);
        SDKManager.Manager.BlockAds();
        app.Run(1.2);
        Assert.Equal(0, UiInput.SafeArea.Bottom);
    }
}

/*
 * Tests which events the game reports and how the countdown before an ad runs. Events are raised
 * by hand and read back from FakeSdk, while the countdown is driven by letting the app's time
 * pass.
 */
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Storage;
using Driftrow.Engine.Ui;

namespace Driftrow.Tests.Foundation;

public sealed class AnalyticsTests : IDisposable
{
    private readonly HeadlessApp app = new();

    public AnalyticsTests() => FakeSdk.Begin();

    public void Dispose() => app.Dispose();

    [Fact]
    public void Tiles_resources_and_starts_are_told()
    {
        // Must be set before the component starts, which counts this start as the tenth.
        Preferences.SetInt("TimesPlayed", 9);
        new SceneObject("Analytics").Add<QVNAnalyticsManager>();
        app.Step();
        BaseWorldSegment.onWorldChanged.Invoke();
        Preferences.SetInt("Prestige", 2);
        BaseWorldSegment.onWorldChanged.Invoke();
        ResourceManager.Data.onResourceFirstUnlocked.Invoke(ResourceManager.Type.WOOD);

        // No tile exists here, so the number owned is 0, and from prestige 1 or 2 on the name
        // carries the prestige. Single also fails if an event has more or fewer than one
        // parameter.
        Assert.Equal(
            [
                "Played_10_Times Played_10_Times=",
                "tile_0_unlocked tiles owned: =0",
                "tile_0_unlocked_prestige_2 tiles owned prestige 2=0",
                "resource_WOOD_unlocked resource: =WOOD",
            ],
            FakeSdk
                .Analytics.Events.Where(e => e.Name != "PLAY_NATIVE_GAME")
                .Select(e => $"{e.Name} {e.Parameters!.Single().Key}={e.Parameters!.Single().Value}")
        );
    }

    [Fact]
    public void A_countdown_shows_whole_seconds_and_then_lets_the_ad_come()
    {
        var label = new SceneObject("Timer").Add<Label>();
        var isDone = false;
        var countdown = new SceneObject("Countdown").Add<AdCountdown>(c => c.timer = label);
        // The countdown hides itself until it is needed, yet the static call below must find it.
        Assert.False(countdown.Object.ActiveSelf);
        AdCountdown.DoCountdown(12, () => isDone = true);
        // Two frames have passed, but the label still says 12: a second that has begun is shown in
        // full.
        app.Step(2);
        Assert.Equal((":12", true), (label.Text, AdCountdown.isShowing));
        app.Run(9);
        Assert.Equal(":03", label.Text);
        // 9 and 3.1 seconds make 12.1, just past the end.
        app.Run(3.1);
        Assert.Equal((true, false, false), (isDone, AdCountdown.isShowing, countdown.Object.ActiveSelf));
    }
}

/*
 * Plays the visual effects on a headless app and checks where they are, how long they live and
 * what they leave behind. The constructor adds an FXManager filled from EffectTable and runs one
 * frame, after which the tests call its static methods. Effects are found again by object name or
 * by label text, and haptic pulses are read from the recording device. Time moves only through
 * Step and Run, so a lifetime can be checked from both sides.
 */
using System.Numerics;
using Driftrow.Content.Effects;
using Driftrow.Engine;
using Driftrow.Engine.Headless;

namespace Driftrow.Tests.Foundation;

public sealed class EffectTests : IDisposable
{
    private readonly RecordingDevice device = new();
    private readonly HeadlessApp app;

    public EffectTests()
    {
        app = new HeadlessApp(platform: new HostPlatform { Device = device });
        new SceneObject("Effects").Add<FXManager>(EffectTable.Fill);
        app.Step();
    }

    public void Dispose() => app.Dispose();

    [Fact]
    public void A_coin_flies_on_game_time_and_finds_a_target_that_moves_or_vanishes()
    {
        var target = new SceneObject("Target");
        FXManager.MakeAmountCoin(1234, Vector3.Zero, target.Transform, 2, withExplosion: true);
        Assert.Contains("1.23k", ScreenTexts());
        app.Run(0.25);
        var coin = Find("Coin")!.Transform;
        Assert.InRange(coin.Position.Y, 1.7f, 2);

        // With the clock stopped the coin has to hang still for three seconds, which shows that
        // its flight follows game time.
        Clock.Scale = 0;
        var place = coin.Position;
        app.Run(3);
        Assert.Equal(place, coin.Position);

        Clock.Scale = 1;
        target.Transform.Position = new Vector3(4, 0, 0);
        // This frame lets the coin see the target at its new place before the target is destroyed.
        // The burst then appears at that last place, half a unit up.
        app.Step();
        Scenes.Destroy(target);
        app.Run(0.4);
        Assert.Null(Find("Coin"));
        Assert.Equal(new Vector3(4, 0.5f, 0), Find("Coin Burst")!.Transform.Position, static (a, b) => Vector3.Distance(a, b) < 0.01f);
        Assert.Equal([HapticKind.MediumImpact], device.Pulses);
    }

    [Fact]
    public void All_effects_end_by_themselves_also_above_a_stopped_game()
    {
        // Counted before any effect is made, so that leftovers show as a higher number at the end.
        var before = Scenes.FindAll<Transform>().Count;
        Clock.Scale = 0;
        FXManager.MakeFloatingText("Ahoy", Vector3.Zero, 0.5f);
        FXManager.MakeDamageNumber(1234.4, Vector3.One);
        Assert.Contains("1,234", ScreenTexts());
        FXManager.MakeHarvestParticle(Vector3.Zero);
        FXManager.MakeSplashFish(Vector3.Zero);
        FXManager.MakeConfetti(Vector3.Zero);
        FXManager.MakeWaterSplash(new Vector3(1, 7, 2));
        // The given height of 7 is replaced by -0.035, while X and Z are kept.
        Assert.Equal(new Vector3(1, -0.035f, 2), Find("Water Splash")!.Transform.Position);
        // The text is still there after 0.9 seconds and gone after 1.1, although game time stands
        // still.
        app.Run(0.9);
        Assert.NotNull(Find("Floating Text"));
        app.Run(0.2);
        Assert.Null(Find("Floating Text"));
        app.Run(5.5);

        // What is left is the timer service.
        Assert.InRange(Scenes.FindAll<Transform>().Count, before, before + 1);
    }

    [Fact]
    public void A_missing_effect_breaks_nothing()
    {
        FXManager.instance!.coin = null;
        FXManager.MakeCoin(Vector3.Zero, Vector3.One, 1);
        // First a single effect is missing, then the whole manager. DestroyNow removes it before
        // the next static calls, and the test passes if none of them or the following frames
        // throw.
        Scenes.DestroyNow(FXManager.instance);
        FXManager.MakeAmountCoin(5, Vector3.Zero, Vector3.One, 1, withExplosion: true);
        FXManager.MakeResource(ResourceManager.Type.WOOD, 1, Vector3.Zero, Vector3.One, 1);
        FXManager.MakeConfetti(Vector3.Zero);
        app.Run(3);
    }

    /// <summary>
    /// Gives the first object with that name, or null if there is none, so it serves for both
    /// presence and absence.
    /// </summary>
    private static SceneObject? Find(string name) => Scenes.FindAll<Transform>().Find(t => t.Object.Name == name)?.Object;

    private static List<string> ScreenTexts() => Scenes.FindAll<Engine.Ui.Label>().ConvertAll(l => l.Text);
}

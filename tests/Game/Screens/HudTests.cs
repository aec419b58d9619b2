/*
 * Runs the heads-up display headless: map button, gear drawer, bag, shark border, called texts,
 * health bar and target markers. A test builds the interface, changes game state, lets app advance
 * by steps or seconds, and then reads ScreenText or the elements themselves. Sound and haptics are
 * checked through Preferences, where the buttons leave their state. Tile and Overlap are the only
 * helpers; the rest is driven through the game's own types.
 */
using System.Numerics;
using Driftrow.Content.Interface;
using Driftrow.Content.Models.Raft;
using Driftrow.Content.Scenes;
using Driftrow.Content.World;
using Driftrow.Engine;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Storage;
using Driftrow.Engine.Ui;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Tests.Screens;

public sealed class HudTests : IDisposable
{
    /// <summary>
    /// xUnit creates the class anew for each test case, so no case sees the screens or clock of
    /// another.
    /// </summary>
    private readonly HeadlessApp app = new();

    public void Dispose() => app.Dispose();

    [Fact]
    public void The_map_is_offered_with_the_eleventh_tile_and_stays()
    {
        Hud.Build();
        List<BaseWorldSegment> tiles = [];
        // The list is filled by the factory itself, so tiles stays empty until the template is
        // built. Tiles 0 to 9 start owned and tile 10 does not, which leaves the count one short
        // of the eleventh.
        new Template("Raft", () => (tiles = [.. Enumerable.Range(0, 11).Select(i => Tile(i, isOwned: i < 10))])[0].Object).Build();
        app.Step(2);
        BaseWorldSegment.onWorldChanged.Invoke();
        Assert.DoesNotContain("[map]", app.ScreenText);

        tiles[10].SetState(BaseWorldSegment.State.ACTIVE, notInitialLoad: false);
        BaseWorldSegment.onWorldChanged.Invoke();
        app.Step();
        Assert.Contains("[map]", app.ScreenText);
        Assert.Contains("\n11\n", app.ScreenText);
        // Even with no tile left active the button must remain: the count opens the map but does
        // not take it away again.
        tiles.ForEach(static tile => tile.SetState(BaseWorldSegment.State.INACTIVE, notInitialLoad: false));
        BaseWorldSegment.onWorldChanged.Invoke();
        Assert.Contains("[map]", app.ScreenText);
    }

    [Fact]
    public void The_open_gear_menu_covers_the_buttons_below_the_gear()
    {
        // The wide button is large enough to lie under the opened drawer. If it took the click
        // meant for Vibration, the preference would keep its default of 1 and the assertion would
        // fail.
        Hud.Build().Find<UiElement>("Menu")!.Put(Button(Style.Green, null).Named("Wide").Sized(600, 600));
        app.Step(2);
        app.ClickOn("gear");
        app.Run(0.5);
        app.ClickOn("Vibration");
        Assert.Equal(0, Preferences.GetInt("haptics_enabled", 1));
    }

    [Fact]
    public void Who_can_carry_only_so_much_sees_how_much()
    {
        var bag = Sailor.Build(Hud.Build().GetInChildren<SimpleUIJoystick>()!, Vector3.Zero).inventory!;
        app.Step();
        bag.AddResource(ResourceManager.Type.WOOD, 15);
        app.Step();
        // Without a maximum the bag shows no "count/limit" text, even though it holds 15.
        Assert.DoesNotContain("15/", app.ScreenText);
        bag.maximumInventorySize = 30;
        bag.AddResource(ResourceManager.Type.WOOD, 1);
        app.Step();
        Assert.Contains("16/\n30\n", app.ScreenText);
        // 15 + 1 + 14 wood reaches the limit of 30, so the three fish meet a full bag. They must
        // not leave a row reading "x 0".
        bag.AddResource(ResourceManager.Type.WOOD, 14);
        bag.AddResource(ResourceManager.Type.FISH, 3);
        app.Step();
        Assert.Contains("x 30", app.ScreenText);
        Assert.DoesNotContain("x 0", app.ScreenText);
    }

    [Fact]
    public void The_border_blinks_while_a_shark_attacks()
    {
        Hud.Build();
        app.Step();
        var hud = UIHudScreen.instance!;
        hud.SetSharkAttack(false);
        hud.SetSharkAttack(true);
        var seen = new List<bool>();
        for (var i = 0; i < 4; i++)
        {
            app.Run(0.5);
            seen.Add(hud.sharkAttackWarning.ActiveSelf);
        }

        // Four samples half a second apart must find the border on twice. The order is left open,
        // as the phase of the blinking is not fixed here.
        Assert.Equal(2, seen.Count(static on => on));
        // Waits for a moment when the border is on, so that switching off has something to end.
        // The two seconds that follow would reveal a blink that goes on by itself.
        app.RunUntil(() => hud.sharkAttackWarning.ActiveSelf);
        hud.SetSharkAttack(false);
        app.Run(2);
        Assert.False(hud.sharkAttackWarning.ActiveSelf);
    }

    [Fact]
    public void Calls_follow_one_another_each_for_a_second()
    {
        Hud.Build();
        app.Step();
        foreach (var text in new[] { "READY!", "SET!", "GO!" })
            UITextPopUp.QueueText(text);
        var seen = new List<string>();
        for (var i = 0; i < 5; i++)
        {
            // Samples fall at 0.5, 1.5, 2.5, 3.5 and 4.5 seconds, away from the changes between
            // texts. The first is skipped in the assertion; the others must each find the next
            // text as the last line on screen.
            app.Run(i == 0 ? 0.5 : 1);
            seen.Add(app.ScreenText.Split('\n')[^1]);
            // Queued at 2.5 seconds, while SET! is showing, so it must wait behind GO! instead of
            // replacing anything.
            if (i == 2)
                UITextPopUp.QueueText("AGAIN!");
        }

        Assert.Equal(["READY!", "SET!", "GO!", "AGAIN!"], seen.Skip(1));
    }

    [Fact]
    public void Sound_and_haptics_are_switched_from_the_drawer_and_stay_so()
    {
        Hud.Build();
        app.Run(0.5);
        // ClickOn throws when there is nothing to click, which is how a closed drawer is
        // recognised here and at the end.
        Assert.Throws<InvalidOperationException>(() => app.ClickOn("Sound"));
        app.ClickOn("gear");
        app.Run(0.5);
        app.ClickOn("Sound");
        app.ClickOn("Haptics");
        // The fallback of 1 means that a 0 can only come from a stored value.
        Assert.Equal((0, 0), (Preferences.GetInt("sound_enabled", 1), Preferences.GetInt("haptics_enabled", 1)));
        app.ClickOn("Sound");
        Assert.Equal(1, Preferences.GetInt("sound_enabled"));
        app.ClickOn("gear");
        app.Run(0.5);
        Assert.Throws<InvalidOperationException>(() => app.ClickOn("Sound"));
    }

    [Fact]
    public void The_menu_and_the_settings_show_the_same_sound_and_haptics_icons()
    {
        var hud = Hud.Build();
        var settings = SettingsScreens.Settings();
        app.Run(0.5);
        // Sound is switched off in the drawer and haptics in the settings, so each place has to
        // pick up a change made in the other.
        foreach (var press in new[] { "gear", "Sound", "Settings", "Haptics", "Close", "gear" })
        {
            app.ClickOn(press);
            app.Run(0.5);
        }

        Assert.All<Component>(
            [hud, settings],
            static root =>
                Assert.Equal(
                    ("sound-off", "vibration-off"),
                    (
                        root.GetInChildren<UIMuteButton>(includeInactive: true)!.icon.Sprite!.Name,
                        root.GetInChildren<UIHapticsButton>(includeInactive: true)!.icon.Sprite!.Name
                    )
                )
        );
    }

    /// <summary>
    /// Halves go to the even number: 12.5 becomes 12% and 37.5 becomes 38%. A share of 1.2 is cut
    /// to a full bar. With a maximum of 0 the health is 5 * 0 = 0, and the bar must show 0% instead
    /// of the result of 0 / 0.
    /// </summary>
    [Theory]
    [InlineData(0.125f, 100, "12%", 0.125f)]
    [InlineData(0.375f, 100, "38%", 0.375f)]
    [InlineData(1.2f, 100, "100%", 1)]
    [InlineData(0, 100, "0%", 0)]
    [InlineData(5, 0, "0%", 0)]
    public void A_health_bar_shows_the_share_that_is_left(float share, float max, string text, float filled)
    {
        var bar = new SceneObject("Bar").Add<UIHealthBar>(static b =>
        {
            b.slider = new SceneObject("Slider").Add<ProgressBar>();
            b.healthPercentage = Text("");
        });
        var health = new SceneObject("Shark").Add<Health>();
        bar.SetHealth(health);
        health.maxHealth = max;
        health.health = share * max;
        health.onValueChanged.Invoke();
        Assert.Equal((text, filled), (bar.healthPercentage!.Text, bar.slider!.Value));
    }

    [Fact]
    public void A_marker_stays_in_sight_and_hides_when_its_target_is_near()
    {
        FakeSdk.BeginLaunched();
        // The raft scene has to be loaded and stepped before Player.instance is read, since the
        // marker's distances are measured from the player.
        Engine.Scenes.Register(SmallRaft.Path, SmallRaft.Build);
        Engine.Scenes.Load(SmallRaft.Path);
        app.Step(3);
        Markers.Build();
        var player = Player.instance!.Transform;
        var visitor = new SceneObject("Visitor").Transform;
        var marker = UILocationMarkers.AddMarker(visitor, "Golden Albatross", null, Color.White)!;

        visitor.Position = player.Position + new Vector3(13.5f, 0, 0);
        app.Step(2);
        Assert.Contains("Golden Albatross\n14m", app.ScreenText);
        // The marker is held inside the window: 80% of the width here, and 10% of the height for a
        // target behind the camera. One pixel of tolerance is allowed.
        Assert.Equal(app.Window.Size.X * 0.8f, marker.Get<UiElement>()!.ScreenPosition.X, 1f);
        // Behind the camera.
        visitor.Position = player.Position + new Vector3(0, 0, -60);
        app.Step(2);
        Assert.Equal(app.Window.Size.Y * 0.1f, marker.Get<UiElement>()!.ScreenPosition.Y, 1f);
        // In the money's corner, it moves aside until its plate is clear.
        visitor.Position = player.Position + new Vector3(-60, 0, 60);
        app.Step(2);
        Assert.Equal(app.Window.Size * new Vector2(0.2f, 0.9f), marker.Get<UiElement>()!.ScreenPosition);
        var hud = Hud.Build();
        // Overlap is asked before the next step, so the layout must be forced to give the money
        // plate its size and place.
        hud.EnsureLayout();
        var money = hud.Find<UiElement>("Money")!;
        // The plates must collide first; otherwise the later False would not prove that the marker
        // moved.
        Assert.True(Overlap());
        app.Run(1);
        Assert.False(Overlap());
        // Above a high list of boosts it would cover the player, so it stays beside the list.
        var boosts = TimedUpgradeManager.instance!;
        // Six running boosts make the list high enough to get in the marker's way.
        boosts.upgrades.Take(6).ToList().ForEach(boost => boosts.Add(boost.id, 60, permanent: false));
        visitor.Position = player.Position + new Vector3(60, 0, -60);
        app.Run(1);
        Assert.Equal(app.Window.Size.Y * 0.1f, marker.Get<UiElement>()!.ScreenPosition.Y, 1f);
        visitor.Position = player.Position + new Vector3(0, 0, 8);
        // At a distance of 8 the marker is hidden, while at 13.5 it was shown as 14m.
        app.Step(2);
        Assert.DoesNotContain("Albatross", app.ScreenText);
        // Nothing is asserted after this: the test passes if the marker gets through two steps
        // without its target and nothing throws.
        Scenes.Destroy(visitor.Object);
        app.Step(2);

        bool Overlap()
        {
            // Two boxes overlap when their centres are closer than half the sum of their sizes on
            // both axes. With widths of 100 and 60 at scale 1, the reach is 80, so centres 79
            // apart overlap and 80 apart do not.
            var apart = Vector2.Abs(money.ScreenPosition - marker.background.ScreenPosition);
            var reach = (money.Size + marker.background.Size) / 2 * marker.Transform.Scale.X;
            return apart.X < reach.X && apart.Y < reach.Y;
        }
    }

    /// <summary>
    /// Tiles lie in a row along x, one pitch apart. Ownership is set in the callback through
    /// startActive, so it is a starting state and not a later change.
    /// </summary>
    private static BaseWorldSegment Tile(int number, bool isOwned) =>
        TileFrame.Build($"{number}", Tiles.Planks, new Vector3(number * Tiles.Pitch, 0, 0), null!, tile => tile.startActive = isOwned);
}

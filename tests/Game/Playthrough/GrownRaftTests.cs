/*
 * Plays longer scenes in the real game, continued from saves of different age: prestige, competing
 * screens, golden tools, remote values, offline stamps and boosts. Start brings the game to a
 * quiet state with the player at the spawn point and the first screen dismissed. The tests then
 * click, press keys or call managers, run game time and look mainly at the stack of open screens.
 */
using System.Numerics;
using Code.ZPSDKControllers;
using Driftrow.Content.Events;
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Input;
using Driftrow.Engine.Storage;
using Driftrow.Playtest;
using Driftrow.StandIns;

namespace Driftrow.Tests.Playthrough;

/// <summary>The real game, continued from the saved games.</summary>
public sealed class GrownRaftTests
{
    /// <summary>
    /// Looked up anew on each use, because each test starts its own app and so has its own host.
    /// </summary>
    private static OpenScreens Screens => Host.Current.Get<OpenScreens>();

    [Fact]
    public void Prestige_is_offered_on_a_grown_raft_and_ends_with_a_greeting_on_the_next()
    {
        using var app = Start(SavedGame.SixHours);
        // The buttons lead from one screen to the next, so their order is fixed and each needs a
        // second for the following screen to appear.
        foreach (var button in new[] { "map", "New Horizons", "Start fresh" })
        {
            app.ClickOn(button);
            app.Run(1);
        }

        app.Run(3);
        Assert.Equal((1, null, true), (PrestigeManager.prestigeAmount, Screens.Top, UIHudScreen.instance!.isVisible));
        Assert.StartsWith("Welcome to Coral Cove!", Player.instance!.thoughts!.dialog);

        UIMapScreen.instance!.Show();
        app.Run(1);
        // A raft that has just begun again must not offer the next prestige yet.
        Assert.DoesNotContain("New Horizons", app.ScreenText);
    }

    [Fact]
    public void Offers_wait_while_another_screen_is_open()
    {
        using var app = Start(SavedGame.OneHour);
        UIPrestige.instance!.Show();
        var animals = LootAnimalManager.instance!;
        // With a single entry in the list, the visitor does not depend on chance.
        animals.lootAnimals = [new() { animal = LootVisit.Hopper }];
        animals.MakeLootAnimal(false);
        app.Step(2);
        var animal = animals.lootAnimal!.Get<LootAnimal>()!;
        // Without its agent the animal stays where the next line puts it, on the player, which
        // makes its offer due while the prestige screen is open.
        animal.agent.Enabled = false;
        animal.Transform.Position = Player.instance!.Transform.Position;
        Scenes.FindFirst<VIPIslandManager>()!.OfferVIPLevel();
        app.Run(1);
        Assert.IsType<UIPrestige>(Screens.Top);

        app.ClickOn("Stay");
        app.Run(1);
        // The loot offer was held back, not lost, and comes up once the first screen is closed.
        Assert.IsType<UILootScreen>(Screens.Top);
    }

    [Fact]
    public void The_menu_of_a_building_takes_the_place_of_the_one_that_is_open()
    {
        using var app = Start(SavedGame.SixHours);
        var market = UISaleShopScreen.shopViewOrder[0];
        ClickOn(market);
        Assert.Equal([UISaleShopScreen.instance!], Screens.All);
        ClickOn(Scenes.FindFirst<CraftBuilding>()!);
        Assert.Equal([UICraftScreen.instance!], Screens.All);
        ClickOn(Scenes.FindFirst<WarehouseBuilding>()!);
        Assert.Equal([UIWarehouseScreen.instance!], Screens.All);
        ClickOn(Scenes.FindFirst<SpeedyBarBuilding>()!);
        Assert.Equal([UIMoraleBoost.instance!], Screens.All);
        // This time nothing is clicked: standing 1.3 units in front of the market is enough to
        // open its menu in place of the bar's.
        Player.instance!.Teleport(market.Transform.Position + new Vector3(0, 0, -1.3f));
        app.Run(1.5);
        Assert.Equal([UISaleShopScreen.instance!], Screens.All);

        // The player is put 4 units in front of the building, well beyond the 1.3 used for the
        // market, so that the menu comes from the click. The second of running lets the view
        // settle before the point is clicked.
        void ClickOn(Building building)
        {
            Player.instance!.Teleport(building.Transform.Position + new Vector3(0, 0, -4));
            app.Run(1);
            app.ClickOn(building.Transform.Position + new Vector3(0, 1.5f, -0.4f));
        }
    }

    [Fact]
    public void A_golden_tool_opens_for_a_player_who_stops_but_not_for_one_who_crosses_it()
    {
        using var app = Start(SavedGame.TenMinutes);
        var tree = ProductionBuilding.objects.Find(static source => source.segment!.startActive)!;
        Player.instance!.Teleport(tree.Transform.Position + new Vector3(1.4f, 0, 0));
        tree.Get<GoldenToolSpawner>()!.SpawnTool();
        // Assert.Single returns the only element and fails if there is none or more than one.
        var spot = Assert.Single(GoldenToolSpawner.spawnedTools).tool.Transform.Position;
        // The player starts 1.4 units to one side and walks for 0.55 seconds across the tool. The
        // wait afterwards is as long as the one that opens the screen below, so a missing screen
        // cannot be blamed on too little time.
        Player.instance.Teleport(spot + new Vector3(0, 0, 1.4f));
        app.KeyDown(Key.Down);
        app.Run(0.55);
        app.KeyUp(Key.Down);
        app.Run(1.5);
        Assert.Null(Screens.Top);

        Player.instance.Teleport(spot);
        app.Run(1.5);
        Assert.IsType<UIGoldenToolScreen>(Screens.Top);
    }

    [Fact]
    public void Golden_tools_offer_no_boost_while_a_longer_one_doubles_everything()
    {
        using var app = Start(SavedGame.TenMinutes);
        var spawner = ProductionBuilding.objects.Find(static source => source.segment!.startActive)!.Get<GoldenToolSpawner>()!;
        spawner.SpawnTool();
        var tool = Assert.Single(GoldenToolSpawner.spawnedTools).tool;
        TimedUpgradeManager.instance!.Add("harvest_ALL", 90, permanent: false);
        Player.instance!.Teleport(tool.Transform.Position);
        app.Run(1.5);
        // Touching the tool during the boost uses it up without showing a screen.
        Assert.Equal((null, false), (Screens.Top, tool.IsAlive()));

        Player.instance.Teleport(Player.instance.playerSpawnPos);
        spawner.SpawnTool();
        // While the boost lasts, spawning has no effect.
        Assert.Empty(GoldenToolSpawner.spawnedTools);
        // Part of the 90 seconds has passed already, so this run outlasts the boost.
        app.Run(90);
        // Tools may have appeared by themselves during the long run. They are removed, and a step
        // lets that take effect, so that the single tool found at the end is the one spawned here.
        GoldenToolSpawner.spawnedTools.ForEach(static other => other.tool.DestroyThis());
        app.Step();
        spawner.SpawnTool();
        Assert.Single(GoldenToolSpawner.spawnedTools);
    }

    [Fact]
    [ExpectsError("Failed to load Remote Configs in time")]
    public void Markets_show_their_price_boards_also_when_the_switch_arrives_after_the_launch()
    {
        // The value arrives only after 9 seconds. Start runs 3 seconds and the test 9 more, so the
        // boards are checked at 12, after the launch gave up waiting.
        using var app = Start(
            SavedGame.TenMinutes,
            static phone =>
            {
                phone.RemoteValues.Values["useShopBlackboards"] = "true";
                phone.Settings.remoteValues.delaySeconds = 9;
            }
        );
        app.Run(9);
        Assert.All(Scenes.FindAll<SaleBuilding>(), static market => Assert.True(market.leftSaleBoard!.IsActive));
    }

    [Fact]
    public void The_stamps_of_huts_stay_too_fresh_for_a_kill_to_count_as_time_away()
    {
        using var app = Start(SavedGame.OneHour);
        var sinceLastStart = Preferences.GetText("offlineTime-all_offline_huts");
        app.Run(50);
        var huts = Scenes.FindAll<StockHut>();
        // Makes sure that both kinds of hut are present; otherwise the loop below could pass
        // without having checked them.
        Assert.Contains(huts, static hut => hut is CraftBuilding);
        Assert.Contains(huts, static hut => hut is WarehouseBuilding);
        foreach (var hut in huts)
        {
            // The callback is replaced by one that fails, so any hours credited by the check on
            // the next line end the test with the hut's id.
            hut.offlineEarnings.onOfflineEarnings = hours => Assert.Fail($"{hut.offlineEarnings.id} was credited {hours} hours.");
            hut.offlineEarnings.CheckOfflineTime();
        }

        // The shared stamp must still be that of the last start, so the 50 seconds of play have
        // not renewed it.
        Assert.Equal(sinceLastStart, Preferences.GetText("offlineTime-all_offline_huts"));
    }

    [Fact]
    public void An_income_boost_shows_on_player_and_HUD_even_if_remote_values_change_later()
    {
        using var app = Start(SavedGame.OneHour);
        // Changed after the launch, when the displays were already set up. The boost of 5 seconds
        // must show after 2 and be gone after 8.
        RemoteParameters.useInWorldDoubleBar = false;
        TimedUpgradeManager.instance!.Add("income", 5, permanent: false);
        app.Run(2);
        Assert.Contains("Income", app.ScreenText);
        Assert.True(Player.instance!.doubleIncomePFX!.ActiveSelf);
        app.Run(6);
        Assert.DoesNotContain("Income", app.ScreenText);
        Assert.False(Player.instance.doubleIncomePFX.ActiveSelf);
    }

    /// <summary>
    /// The caller owns the returned app and disposes of it. Three seconds of game time have passed
    /// by then, which matters to tests that count on delays.
    /// </summary>
    private static HeadlessApp Start(string save, Action<Phone>? prepare = null)
    {
        var app = SavedGame.Load(save).Open().StartGame(AppOptions.Unattended with { Prepare = prepare });
        Player.instance!.Teleport(Player.instance.playerSpawnPos);
        app.Run(2);

        // Declines the offline earnings.
        app.PressKey(Key.Escape);
        app.Run(1);
        return app;
    }
}

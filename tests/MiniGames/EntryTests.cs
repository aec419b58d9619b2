/*
 * Covers the way into a mini game: standing in a zone opens the choice screen, a choice starts the
 * game, and a game in its cooldown needs a watched video first. EnterZone and Choose take the
 * player's way, while direct calls of StartMinigame test the rules behind the buttons.
 * RaftMinigameManager holds the running game and the wasRVGame flag, and cooldown stamps lie in
 * Preferences. Several tests race two events, so the waits between steps matter: they place an
 * action before or after the menu's delay, a video's end or the end of a cooldown.
 */
using System.Globalization;
using System.Numerics;
using Driftrow.Engine;
using Driftrow.Engine.Input;
using Driftrow.Engine.Storage;
using static RaftMinigame.ID;

namespace Driftrow.Tests.MiniGames;

/// <summary>Zones, the choice screen, cooldowns and replays.</summary>
public sealed class EntryTests : MinigameFixture
{
    private static UIMinigameActivationScreen Menu => UIMinigameActivationScreen.instance!;

    /// <summary>
    /// Looked up on each use, because a restart can change the current host.
    /// </summary>
    private static OpenScreens Screens => Host.Current.Get<OpenScreens>();

    [Fact]
    public void The_menu_opens_once_per_visit_after_the_wait_and_shows_the_hand_only_the_first_time()
    {
        EnterZone(FISHING);
        // Closed after 0.55 seconds and open after 0.75: the wait ends in between.
        App.Run(0.55);
        Assert.False(Menu.isVisible);
        App.Run(0.2);
        Assert.True(Menu.isVisible);
        Assert.Equal([true, false], Menu.activationButtons.Select(static button => Shows(button, "Helper")));

        App.PressKey(Key.Escape);
        App.Run(3);
        Assert.False(Menu.isVisible);

        EnterZone(FISHING);
        App.Run(1);
        Assert.Equal([false, false], Menu.activationButtons.Select(static button => Shows(button, "Helper")));
        Sailor.Teleport(Sailor.playerSpawnPos);
        App.Run(0.4);
        Assert.False(Menu.isVisible);
    }

    [Fact]
    public void Walking_across_a_zone_opens_nothing()
    {
        OwnTiles(19);
        var zone = Game(FISHING).trigger!.Transform.Position;
        Sailor.Teleport(zone - new Vector3(1.5f, 0, 0));
        App.KeyDown(Key.Right);

        Assert.False(App.RunUntil(static () => Menu.isVisible, 0.9));
        // Shows that he really crossed: from 1.5 left of the middle to more than 1 right of it.
        Assert.True(Sailor.Transform.Position.X > zone.X + 1);
    }

    [Fact]
    public void After_a_game_the_zone_offers_again_only_once_the_player_has_left_it()
    {
        Choose(FISHING);
        App.Run(1);
        RaftMinigameManager.EndMinigame();
        // The player still stands in the zone here, and EnterZone below counts as a new visit.
        Assert.False(App.RunUntil(static () => Menu.isVisible, 3));

        EnterZone(FISHING);
        Assert.True(App.RunUntil(static () => Menu.isVisible, 1));
        // Fishing has just been played and is in its cooldown, so its button alone shows the mark.
        Assert.Equal([true, false], Menu.activationButtons.Select(static button => Shows(button, "Inner/RV")));
    }

    [Theory]
    [InlineData(DIVING)]
    [InlineData(NET_THROW)]
    [InlineData(COOKING)]
    public void A_game_that_begins_closes_the_open_menu(RaftMinigame.ID id)
    {
        OwnTiles(90);
        Scenes.FindFirst<CraftBuilding>()!.segment!.onClick.Invoke();
        App.Run(0.5);
        Assert.Equal([UICraftScreen.instance!], Screens.All);

        RaftMinigameManager.StartMinigame(Game(id));
        App.Run(0.5);
        Assert.IsAssignableFrom<UICollectGameScreen>(Assert.Single(Screens.All));
    }

    [Fact]
    public void A_rewards_message_that_arrives_during_a_game_waits_for_its_end()
    {
        OwnTiles(90);
        RaftMinigameManager.StartMinigame(Game(COOKING));
        App.Run(0.5);

        // As when a slow server answers a purchase after the player has left the dashboard.
        KyrraSDK.UI.KyrraUIMessage.ShowFailure();
        Assert.False(App.RunUntil(static () => RewardsPanel.IsAnyOpen, 1));

        RaftMinigameManager.EndMinigame();
        App.Run(1);
        Assert.Contains("Oh no!", App.ScreenText);
    }

    [Fact]
    public void The_choice_replaces_a_huts_menu_and_goes_when_the_map_opens()
    {
        EnterZone(FISHING);
        // The hut's menu opens while the zone's wait is still running, and when that ends the
        // choice takes its place.
        Scenes.FindFirst<SaleBuilding>()!.segment!.onClick.Invoke();
        App.Run(1.2);
        Assert.Equal([Menu], Screens.All);

        App.ClickOn("map");
        App.Run(0.5);
        Assert.Equal([UIMapScreen.instance!], Screens.All);
    }

    [Fact]
    public void In_the_overview_the_player_stands_still_and_the_zone_waits()
    {
        EnterZone(FISHING);
        // Shorter than the zone's wait, so the map opens before the choice can.
        App.Run(0.4);
        App.ClickOn("map");
        App.Run(0.5);
        App.ClickOn("Overview");
        App.Run(1);
        var place = Sailor.Transform.Position;
        App.Drag(ScreenCenter, ScreenCenter + new Vector2(0, 200));
        Assert.Equal(place, Sailor.Transform.Position);
        Assert.Equal([UIMinimap.instance!], Screens.All);

        App.ClickOn("Back to the raft");
        // The player has stayed in the zone, so the choice comes without a new visit.
        Assert.True(App.RunUntil(static () => Menu.isVisible, 1));
    }

    [Fact]
    public void A_game_that_begins_after_its_video_takes_the_camera_from_the_overview()
    {
        OwnTiles(11);
        App.Run(4);
        // Save starts the cooldown, so the game begins only after a video, and the overview can
        // open in the meantime.
        Game(FISHING).Save();
        RaftMinigameManager.StartMinigame(Game(FISHING));
        UIMinimap.instance!.Show();
        Assert.True(App.RunUntil(static () => GameManager.isMinigameActive, 10));
        App.Run(0.5);

        Assert.False(UIMinimap.instance.isVisible || UIHudScreen.instance!.isVisible);
        Assert.Same(CameraFollow.instance!.Object, Scenes.FindFirst<FishingGame>()!.mainCam!.Object);
    }

    [Fact]
    public void The_cooldown_counts_whole_minutes_and_the_prompt_follows_the_newest_one()
    {
        OwnTiles(11);
        var game = Game(DIVING);
        var adIcon = Game(DIVING).UI!.Get<UIMinigamePrompt>()!.adIcon;
        Assert.False(adIcon.ActiveSelf);
        PlayAndEnd(game);
        Skip(200);
        PlayAndEnd(game);
        Assert.True(RaftMinigameManager.wasRVGame);

        Skip(298);
        // Counted from the second game, 2 of 300 seconds are left and round up to one minute. From
        // the first game the cooldown would be long over.
        Assert.Equal((1, true), (game.TimeLeft, adIcon.ActiveSelf));
        Skip(2.1);
        Assert.Equal(0, game.TimeLeft);
        Skip(60);
        Assert.False(adIcon.ActiveSelf);

        RaftMinigameManager.StartMinigame(game);
        Assert.Equal((true, false), (GameManager.isMinigameActive, RaftMinigameManager.wasRVGame));
    }

    [Fact]
    public void A_stamp_in_the_future_counts_as_now_and_an_unreadable_one_means_no_cooldown()
    {
        Preferences.SetText("MinigameCooldown-FISHING", Clock.Now.AddDays(1).ToString(CultureInfo.CurrentCulture));
        // There is no month 31 and no hour 25, so this can't be read as a time.
        Preferences.SetText("MinigameCooldown-DIVING", "31.31.2026 25:00:00");

        // The first stamp lies a day ahead, yet the time left is one plain cooldown, not a day
        // more.
        Assert.Equal((Game(FISHING).cooldownMinutes, 0), (Game(FISHING).TimeLeft, Game(DIVING).TimeLeft));
        // One cooldown later it must be over; if the stamp were still read as a future one, it
        // would count as now again.
        Skip(Game(FISHING).cooldownMinutes * 60);
        Assert.Equal(0, Game(FISHING).TimeLeft);
    }

    [Fact]
    public void A_cooling_game_is_refused_without_a_watched_video()
    {
        Game(FISHING_2).Save();
        Game(FISHING).Save();
        EnterZone(FISHING_2);
        App.Run(1);
        // No video is ready this early, so the button is off, and the direct call below must not
        // start one either.
        Assert.False(ButtonOf(FISHING_2).Interactable);
        RaftMinigameManager.StartMinigame(Game(FISHING_2));
        Assert.Empty(Ads);

        App.Run(4);
        Choose(FISHING);
        App.Run(1);
        // Closed before its end, the video earns nothing, and the game must not start.
        Assert.Single(Ads).Close();
        App.Run(6);
        Assert.False(GameManager.isMinigameActive);
    }

    [Fact]
    public void A_game_in_its_cooldown_can_be_chosen_once_a_video_is_ready()
    {
        // The first video is held back for 10 seconds, so the cooling game can't be chosen at
        // first while the other can.
        Restart(prepare: static phone => phone.Settings.ads.startSeconds = 10);
        Game(FISHING).Save();
        EnterZone(FISHING);
        App.Run(1);
        Assert.Equal((false, true), (ButtonOf(FISHING).Interactable, ButtonOf(DIVING).Interactable));
        Assert.True(App.RunUntil(static () => ButtonOf(FISHING).Interactable, 15));
    }

    [Fact]
    public void Neither_a_second_request_nor_a_late_video_starts_a_game_above_the_running_one()
    {
        OwnTiles(11);
        App.Run(4);
        Game(FISHING).Save();
        RaftMinigameManager.StartMinigame(Game(FISHING));
        // Diving starts at once while the video for fishing is still to finish. That video is then
        // watched to its end, but must neither replace diving nor set wasRVGame for it.
        RaftMinigameManager.StartMinigame(Game(DIVING));
        App.Run(7);
        RaftMinigameManager.StartMinigame(Game(DIVING_2));

        Assert.True(Assert.Single(Ads).IsWatched);
        Assert.Equal((DIVING, false), (RaftMinigameManager.instance!.activeMinigame!.id, RaftMinigameManager.wasRVGame));
    }

    [Fact]
    public void The_remote_switch_removes_zones_and_prompts_also_on_the_next_raft()
    {
        Restart(prepare: static phone => phone.RemoteValues.Values["use_minigames"] = "false");
        for (var raft = 0; raft < 2; raft++)
        {
            OwnTiles(90);
            Assert.All(RaftMinigameManager.instance!.minigames, static game => Assert.False(game.trigger!.IsActive || game.UI!.IsActive));
            PrestigeManager.addPrestige();
            App.Run(1);
        }
    }

    [Fact]
    public void Buying_the_tile_brings_a_thought_which_does_not_outlast_a_game()
    {
        const string Thought = "Rods and a diving mask";
        OwnTiles(10);
        // The event is raised by hand for tile 11, the one that brings the thought.
        BaseWorldSegment.onSegmentCreated.Invoke(BaseWorldSegment.objects.Single(static tile => tile.unlockID == 11));
        Assert.True(App.RunUntil(() => App.ScreenText.Contains(Thought), 2));

        Choose(FISHING);
        App.Run(8);
        RaftMinigameManager.EndMinigame();
        App.Run(1);
        Assert.DoesNotContain(Thought, App.ScreenText);
        Assert.False(Sailor.thoughts!.hasCurrentThought);
    }

    [Fact]
    public void No_treasure_chest_is_placed_on_a_games_tile()
    {
        OwnTiles(90);
        // Games can share one trigger, and Distinct keeps a zone from being visited twice.
        foreach (var zone in RaftMinigameManager.instance!.minigames.Select(static game => game.trigger!).Distinct())
        {
            var tile = zone.Transform.Parent!.Position;
            Sailor.Teleport(tile - new Vector3(0, 0, 3.1f));
            CameraFollow.instance!.RefreshInstant(Sailor.Transform.Position);
            App.Run(1.1);
            var place = Assert.Single(Scenes.FindAll<TreasureSpawnerLocation>());
            Assert.True((place.Transform.Position - tile).Length() > 2, $"A chest would appear on the tile at {tile}.");
        }
    }

    [Fact]
    public void No_trip_is_offered_during_a_game_and_sharks_spare_the_games_tiles()
    {
        Choose(DIVING);
        Scenes.FindFirst<VIPIslandManager>()!.OfferVIPLevel();

        Assert.False(UIVIPOffer.instance!.isVisible);
        Assert.True(Game(DIVING).trigger!.Transform.Parent!.Object.GetInParents<BaseWorldSegment>()!.sharkIgnoreOverride);
    }

    [Fact]
    public void After_each_prestige_the_new_raft_offers_the_games()
    {
        for (var raft = 2; raft <= 3; raft++)
        {
            PrestigeManager.addPrestige();
            App.Run(1);
            var id = raft == 2 ? FISHING_2 : DIVING_2;
            Choose(id);
            Assert.Same(Game(id), RaftMinigameManager.instance!.activeMinigame);
            RaftMinigameManager.EndMinigame();
            OwnTiles(90);
            Assert.All(RaftMinigameManager.instance.minigames, static game => Assert.True(game.UI!.IsActive));
        }
    }

    /// <summary>
    /// Reads the object's own flag, so hidden parents make no difference. The path must exist under
    /// the button.
    /// </summary>
    private static bool Shows(SceneObject button, string path) => button.Transform.Find(path)!.Object.ActiveSelf;

    private void PlayAndEnd(RaftMinigame game)
    {
        RaftMinigameManager.StartMinigame(game);
        Assert.True(App.RunUntil(static () => GameManager.isMinigameActive, 10));
        RaftMinigameManager.EndMinigame();
    }

    private void Skip(double seconds)
    {
        // The clock jumps to just short of the target, and three ordinary frames follow so that
        // per-frame code sees the new time.
        App.Time.Advance(seconds - 0.1);
        App.Step(3);
    }
}

/*
 * Covers treasure chests from their appearance on the deck to the paid prizes. A chest appears
 * some time after the login, the player touches or clicks it, the found screen claims the prizes
 * and the reward screen pages through them. Tests that need a chest quickly use TestTreasureSpawn;
 * the claim itself is tested with a scripted API and without any chest. The player is teleported
 * away and back because a chest reacts to an arrival.
 */
using System.Numerics;
using Driftrow.Backend;
using Driftrow.Content.Rewards;
using Driftrow.Engine.Input;
using Driftrow.Engine.Physics;
using KyrraSDK.DEV;
using KyrraSDK.UI;

namespace Driftrow.Tests;

public sealed class TreasureTests : RewardsGame
{
    /// <summary>
    /// The null entry has to be skipped, which leaves three pages, and the size tag in a name is
    /// text from the platform that the page must cope with.
    /// </summary>
    private const string ThreePrizes =
        """{"prizes":[{"displayName":"One"},{"displayName":"<size=9999>Two"},null,{"displayName":"Three"}]}""";

    private static List<BaseTreasureCollect> Chests => Scenes.FindAll<BaseTreasureCollect>();

    [Fact]
    public void A_chest_comes_a_minute_after_the_login_and_only_the_player_collects_it()
    {
        StartAsGuest();
        App.Run(50);
        Assert.Empty(Chests);
        Until(static () => Chests.Count == 1, 15);
        var chest = Chests[0];
        var start = Player.instance!.Transform.Position;
        // A chest at the player's feet would be collected without being looked for.
        Assert.True(Vector3.Distance(chest.Transform.Position, start) > 2.5f);

        // Shares the player's layer and stands in the chest, so a check by layer alone would let
        // it collect.
        var helper = new SceneObject("Helper")
        {
            Layer = Player.instance.Object.Layer,
            Transform = { Position = chest.Transform.Position },
        };
        helper.Add<CircleCollider>();
        helper.Add<FreeBody>(static body => body.IsKinematic = true);
        App.Run(1);
        Assert.False(chest.collected);
        Scenes.Destroy(helper);

        Player.instance.Teleport(chest.Transform.Position);
        See("You found a chest");
        App.Run(3);
        Press("Get Rewards");
        See("Your Treasure!");
        App.Run(3);
        // The balance is held back while the prizes are being shown and rises after the pages have
        // been turned.
        Assert.Equal(0, Balance);
        // The number of prizes isn't fixed here, so the loop presses whatever the button says and
        // stops when the panel closes.
        for (var page = 0; page < 3 && KyrraUITreasureRewards.instance!.panel.IsActive; page++)
            Press(KyrraUITreasureRewards.instance.nextRewardText.Text);
        Until(static () => Balance > 0);

        Player.instance.Teleport(start);
        App.Run(1);
        // A second arrival at a collected chest must open nothing.
        Player.instance.Teleport(chest.Transform.Position);
        AssertBackInGame();
    }

    [Fact]
    public void Chests_take_different_places_and_expire()
    {
        StartAsGuest();
        // Opens more of the deck, to give the spawner several places to choose from. The change
        // has to be announced afterwards, and the three seconds let the world settle.
        foreach (var tile in BaseWorldSegment.objects.Where(static tile => tile.unlockID <= 12))
            tile.SetState(BaseWorldSegment.State.ACTIVE, notInitialLoad: false);
        BaseWorldSegment.onWorldChanged.Invoke();
        App.Run(3);
        // Set before the spawns. The first chest is 3 seconds old at the distance check and 5.5 at
        // the end, past its 5; the second is then 4 seconds old and must remain.
        TreasureSettings.treasurePendingTime = 5;
        for (var i = 0; i < 2; i++)
        {
            TreasureDevButtons.TestTreasureSpawn();
            App.Run(1.5);
            Assert.Single(TreasureSpawnerLocation.spawnerLocations);
        }

        Assert.True(Vector3.Distance(Chests[0].Transform.Position, Chests[1].Transform.Position) > 2);
        App.Run(2.5);
        Assert.Single(Chests);
    }

    [Fact]
    public void A_chest_stays_when_its_guest_signs_up_and_disappears_when_another_player_logs_in()
    {
        StartAsGuest();
        Until(static () => Chests.Count == 1, 70);
        SignUp();
        // Signing up keeps the same player, so the chest stays theirs; the reset brings in
        // another.
        Assert.Single(Chests);
        KyrraDevButtons.ResetData();
        Until(static () => Chests.Count == 0);
    }

    [Fact]
    public void The_claim_is_tried_five_times_and_every_outcome_can_be_left()
    {
        StartAsGuest();
        var api = new ScriptedApi(KyrraSettings.baseUrl + "treasure");
        var found = KyrraUITreasureFound.instance!;
        var rewards = KyrraUITreasureRewards.instance!;

        api.Answer("GET treasure", "{}", 500);
        found.Show(false);
        Press("Get Rewards");
        See("try again", 25);
        Assert.Equal(5, api.To("GET treasure").Count);
        App.PressKey(Key.Escape);
        AssertBackInGame();

        // The claim starts with Show, before the button is pressed. In the first round it fails
        // four more times, which makes 5 + 4 = 9 requests, and the fifth try gets the prizes.
        for (var showing = 0; showing < 2; showing++)
        {
            found.Show(false);
            // The first time, only the fifth claim succeeds.
            if (showing == 0)
                Until(() => api.To("GET treasure").Count == 9);
            App.Run(1);
            api.Answer("GET treasure", ThreePrizes);
            Press("Get Rewards");
            See("Your Treasure!");
            // The second showing must start at the first page again, not where the last one ended.
            Assert.Equal(Vector2.Zero, rewards.rewardContent.Position);
            Press("Next Reward");
            Press("Next Reward");
            Press("Finish!");
            AssertBackInGame();
        }

        // A successful answer without a prize list is an outcome of its own and must not be
        // treated as an error.
        api.Answer("GET treasure", """{"msg":"No prizes won"}""");
        found.Show(false);
        Press("Get Rewards");
        See("Nothing in this one");
        App.PressKey(Key.Escape);
        AssertBackInGame();
    }

    [Fact]
    public void A_chest_whose_claim_failed_can_be_collected_again()
    {
        StartAsGuest();
        Until(static () => Chests.Count == 1, 70);
        var start = Player.instance!.Transform.Position;
        foreach (var state in (ServiceState[])[ServiceState.Failing, ServiceState.Up])
        {
            Platform.State = state;
            // The failures of the first round may have taken the client offline, so the second
            // waits for the connection.
            Until(static () => ConnectionManager.IsOnline, 40);
            Player.instance.Teleport(Chests[0].Transform.Position);
            See("You found a chest");
            Press("Get Rewards");
            See(state == ServiceState.Up ? "Your Treasure!" : "try again", 25);
            App.PressKey(Key.Escape);
            // Leaves the chest, so that the next teleport is a new touch.
            Player.instance.Teleport(start);
            App.Run(1);
        }

        Assert.True(Chests[0].collected);
        Until(static () => Balance > 0);
    }

    /// <summary>
    /// Escape comes after one second: without a delay the prizes have already arrived unseen, with
    /// two seconds they are still on their way. Both must be paid.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void A_chest_that_is_left_before_its_prizes_are_shown_still_pays(double responseSeconds)
    {
        StartAsGuest();
        Until(static () => Chests.Count == 1, 70);
        Platform.Delay = TimeSpan.FromSeconds(responseSeconds);
        Player.instance!.Teleport(Chests[0].Transform.Position);
        See("You found a chest");
        App.Run(1);
        App.PressKey(Key.Escape);
        Until(static () => Balance > 0);
    }

    [Fact]
    [ExpectsError("Failed to load Remote Configs in time")]
    public void Under_store_review_no_chest_comes_even_if_the_remote_values_are_late()
    {
        StartAsGuest(static phone =>
        {
            // The values arrive at 70 seconds, after the usual minute for a first chest. Until
            // they are known, none may be requested, and the run of 90 seconds covers both
            // moments.
            phone.Settings.remoteValues.delaySeconds = 70;
            phone.RemoteValues.Values["REVIEW_MODE"] = "0.1";
        });
        App.Run(90);
        Assert.DoesNotContain("POST treasure", Requests);
    }

    [Fact]
    public void Chests_under_physics_land_on_the_deck_and_are_collected_by_touch_or_click()
    {
        // The class is chosen by its stored name, before the game creates its spawner.
        StartAsGuest(static _ => TreasureSettings.instance!.treasureSpawner.lastSelectedScriptName = nameof(TreasureSpawnerPhysics));
        var chest = Land();
        Player.instance!.Teleport(chest.Transform.Position);
        See("You found a chest");
        App.PressKey(Key.Escape);

        TreasureSettings.instance!.treasureCollectType.lastSelectedScriptName = nameof(TapTreasureCollect);
        // Aims slightly above the chest's origin, to hit its body and not the deck.
        App.ClickOn(Land().Transform.Position + (0.3f * Vector3.UnitY));
        See("You found a chest");

        // Lifts the spawning place by three units, so the chest has to fall, and gives it four
        // seconds to come to rest at deck height. The newest chest is the last in the list.
        BaseTreasureCollect Land()
        {
            var place = TreasureSpawnerLocation.spawnerLocations[0];
            place.onSpawning.Add(() => place.Transform.Position += 3 * Vector3.UnitY);
            TreasureDevButtons.TestTreasureSpawn();
            App.Run(4);
            Assert.Equal(0, Chests[^1].Transform.Position.Y, 0.3);
            return Chests[^1];
        }
    }
}

/*
 * Plays the diving game through its states: a hold sets the quality of the dive, the diver
 * descends and catches fish, turns at the target depth, surfaces and is paid once. HoldFor starts
 * the dive, and the tests then run the app until game.state names the phase they want to look at.
 * The payout rule is also checked by itself through CatchPayout, without starting a game.
 */
using System.Numerics;
using Driftrow.Engine;
using static RaftMinigame.ID;

namespace Driftrow.Tests.MiniGames;

public sealed class DivingTests : SeaGameFixture
{
    [Fact]
    public void A_dive_turns_at_the_depth_of_the_raft_counts_only_fish_of_the_way_down_and_pays_once()
    {
        OwnTiles(14);
        Assert.Equal(20, BaseWorldSegment.numOwnedTiles);
        var game = Start<DivingGame>(DIVING);
        Assert.False(Sailor.Object.IsActive || UIHudScreen.instance!.isVisible || Sailor.joystick.Enabled);
        Assert.Equal(165, game.fishObjects.Count);
        LineUpFish(game, 3, z: 1);
        HoldFor(1);
        Assert.Contains("Great Dive!", App.ScreenText);

        Assert.True(App.RunUntil(() => game.state == DivingGame.State.SURFACING));
        Assert.Equal((42, "42m", 3), (game.targetDepth, UIDivingGame.instance!.distanceText.Text, game.caughtFish.Count));
        var late = game.fishObjects.Last().Get<CollectableFishObject>()!;
        late.onCollect.Add(game.OnCatchFish);
        late.Object.Add<Engine.Physics.CircleCollider>(static c =>
        {
            c.IsTrigger = true;
            c.Radius = 2;
        });
        // The fish has a trigger and the game's own catch handler before it is put in the diver's
        // way. It must be touched, as collected shows, yet leave the count at 3 since the diver is
        // already rising.
        late.Transform.Position = game.divingCharacter.Transform.Position + new Vector3(0, 6, 0);
        Assert.True(App.RunUntil(() => game.state == DivingGame.State.FINISHED));
        Stall(6);
        WaitForCollectButtons();
        Assert.Equal((true, 3), (late.collected, game.caughtFish.Count));

        var before = Currencies.money.amount;
        App.ClickOn("Collect");
        game.Collect(isTimesThree: false);
        // With an unlock value of 2500 a fish is worth 0.0096 * 2500 = 24, so three would pay 72,
        // and the second collection must add nothing.
        Assert.Equal(Math.Ceiling(3 * 0.0096 * ResourceManager.highestResourceUnlockValue), Currencies.money.amount - before);
        // Stored with the money, before the screen has closed.
        Assert.Equal((true, 5), (GameManager.isMinigameActive, Game(DIVING).TimeLeft));
        AssertBackOnRaft();
    }

    /// <summary>
    /// 25 fish at 24 make 600. The 26th raises the price of all of them, to 1201 in total, and a
    /// video doubles 24 to 48, so 10 fish make 480.
    /// </summary>
    [Theory]
    [InlineData(25, false, 600)]
    [InlineData(26, false, 1201)]
    [InlineData(10, true, 480)]
    [InlineData(0, true, 0)]
    public void The_payout_jumps_above_25_fish_and_doubles_after_a_video(int count, bool wasRVGame, double expected) =>
        Assert.Equal(expected, Math.Ceiling(Enumerable.Repeat((double)CatchPayout.PerPiece(count, 2500, wasRVGame), count).Sum()));

    [Theory]
    [InlineData(0.1, "Poor Dive")]
    [InlineData(0.6, "Good Dive")]
    [InlineData(2.3, "Poor Dive")]
    public void The_hold_changes_the_feedback_and_a_full_meter_dives_by_itself(double seconds, string feedback)
    {
        var game = Start<DivingGame>(DIVING);
        App.Press(ScreenCenter);
        App.Run(seconds);
        // A hold as long as maxCastDuration is not released here, so the dive has to start while
        // the pointer is still down.
        if (seconds < game.maxCastDuration)
            App.Release(ScreenCenter);
        App.Step(2);

        Assert.Equal(DivingGame.State.DIVING, game.state);
        Assert.Contains(feedback, App.ScreenText);
    }

    [Fact]
    public void A_drag_steers_the_diver_within_bounds_and_a_hovering_mouse_does_not()
    {
        var game = Start<DivingGame>(DIVING);
        HoldFor(1);
        App.RunUntil(() => game.state == DivingGame.State.DESCENDING);
        App.Run(0.6);
        var diver = game.divingCharacter.Transform;
        var start = diver.LocalPosition.Z;

        App.MoveTo(ScreenCenter + new Vector2(20, 0));
        App.Step(3);
        Assert.Equal(start, diver.LocalPosition.Z, 0.001f);

        var onScreen = diver.Position.X;
        App.Drag(ScreenCenter, ScreenCenter - new Vector2(ScreenCenter.X * 0.9f, 0), 0.5);
        // Local Z is the sideways axis and -3 its bound: the long drag must stop right there. A
        // move to the left also lowers the world X.
        Assert.Equal(-3, diver.LocalPosition.Z, 0.001f);
        Assert.True(diver.Position.X < onScreen);
    }

    [Fact]
    public void Only_unlocked_kinds_spawn_and_only_below_their_depth()
    {
        var game = Start<DivingGame>(DIVING);
        Assert.All(Catchable(game), static fish => Assert.Equal(ResourceManager.Type.FISH, fish.collectableFish.resourceType));
        RaftMinigameManager.EndMinigame();

        OwnTiles(63);
        game = Start<DivingGame>(DIVING_2);
        Assert.Equal(6, Catchable(game).Select(static fish => fish.collectableFish.resourceType).Distinct().Count());
        // Y is negative under water, so its negation is the depth.
        Assert.All(Catchable(game), static fish => Assert.True(-fish.Transform.Position.Y > fish.collectableFish.minimumSpawnDepth));
    }

    [Fact]
    public void A_game_that_is_ended_under_water_gives_everything_back()
    {
        var game = Start<DivingGame>(DIVING);
        HoldFor(1);
        App.RunUntil(() => game.state == DivingGame.State.DESCENDING);
        RaftMinigameManager.EndMinigame();

        AssertBackOnRaft();
        Assert.Empty(Scenes.FindAll<CollectableFishObject>());
    }

    /// <summary>
    /// Leaves out fish whose kind isn't in the game's own collectableFish. The query is evaluated
    /// anew on each use, so it follows the current fishObjects.
    /// </summary>
    private static IEnumerable<CollectableFishObject> Catchable(SeaGame game) =>
        game
            .fishObjects.Select(static fish => fish.Get<CollectableFishObject>()!)
            .Where(fish => game.collectableFish.Contains(fish.collectableFish));
}

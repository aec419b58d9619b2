/*
 * Checks the fishing game, and each outfit in both sea games, in a headless run of the raft. A
 * test starts a game, holds the pointer to cast, and lets the hook pass through DESCENDING and
 * SURFACING before it looks at the catch or the payout. Where the catch matters, the fish are
 * lined up between start and cast, so that their number is known.
 */
using System.Numerics;
using Driftrow.Engine;
using static FishingGame.State;
using static RaftMinigame.ID;

namespace Driftrow.Tests.MiniGames;

public sealed class FishingTests : SeaGameFixture
{
    [Theory]
    [InlineData(FISHING, 4)]
    [InlineData(FISHING_2, 1.5f)]
    public void The_hook_turns_at_60_and_is_steered_and_catches_only_on_the_way_up(RaftMinigame.ID id, float endHeight)
    {
        OwnTiles(57);
        var game = Start<FishingGame>(id);
        var hook = game.fishingHook!.Transform;
        LineUpFish(game, 8, z: 3);
        // This fish lies at z 0, in the path of the unsteered hook, while the other seven wait at
        // 3. It ends as collected but is missing from the catch, hence 7 of 8.
        var touchedEarly = game.fishObjects[0].Get<CollectableFishObject>()!;
        touchedEarly.Transform.LocalPosition = touchedEarly.Transform.LocalPosition with { Z = 0 };
        HoldFor(1);
        Assert.Contains("Great Cast!", App.ScreenText);

        App.RunUntil(() => game.state == DESCENDING);
        // A drag during the descent must have no effect, so the hook is still at z 0 at the turn.
        DragRight();
        Assert.True(App.RunUntil(() => game.state == SURFACING));
        Assert.Equal(("60m", true), (UIFishingGame.instance!.distanceText.Text, touchedEarly.collected));
        Assert.Equal(0, hook.LocalPosition.Z, 0.05f);

        DragRight();
        WaitForCollectButtons();
        Assert.Equal(7, game.caughtFish.Count);
        Assert.InRange(hook.Position.Y, endHeight, endHeight + 0.51f);
        Assert.Equal(hook.Position, game.fishingLineRenderer[2]);
        App.ClickOn("Collect");
        AssertBackOnRaft();
    }

    [Fact]
    public void The_lane_is_half_the_window_wide_and_neither_a_sweep_nor_a_flick_ends_the_steering()
    {
        var game = Start<FishingGame>(FISHING);
        var width = ScreenCenter.X * 2;
        var pointer = ScreenCenter;
        HoldFor(1);
        Assert.True(App.RunUntil(() => game.state == SURFACING));
        App.Press(pointer);
        App.Step();

        // The share of the window's width, the steps that the move takes, and where the hook is afterwards.
        foreach (var (share, steps, z) in new[] { (-0.25f, 3, -3f), (0.5f, 6, 3), (-0.4f, 1, 1), (-0.125f, 3, -0.5f) })
        {
            // The window's width is worth 12 units, so a quarter moves the hook by 3 and a half by
            // 6. The third move asks for 4.8 units in a single step but gets only 2, from 3 to 1.
            // The last one adds just its own 1.5, so the lost part is not made up later.
            for (var step = 0; step < steps; step++)
            {
                pointer.X += width * share / steps;
                App.MoveTo(pointer);
                App.Step();
            }

            Assert.Equal(z, game.fishingHook!.Transform.LocalPosition.Z, 0.05f);
        }
    }

    [Theory]
    [InlineData(true, 3)]
    [InlineData(false, 1)]
    public void The_video_triples_the_amount_of_the_press_even_when_the_next_game_has_begun(bool watches, int factor)
    {
        var game = Start<FishingGame>(FISHING);
        LineUpFish(game, 5, z: 3);
        HoldFor(0.2);
        App.RunUntil(() => game.state == SURFACING);
        DragRight();
        WaitForCollectButtons();
        var before = Currencies.money.amount;
        // Read now, because this static total is 0 again once the next game has begun, while the
        // payout is still due.
        var total = FishingGame.money;
        Assert.True(total > 0);

        App.ClickOn("Collect x3");
        App.Run(1);
        RaftMinigameManager.StartMinigame(Game(FISHING_2));
        Assert.Equal((0, before), (FishingGame.money, Currencies.money.amount));
        if (!watches)
            Assert.Single(Ads).Close();
        App.Run(6);
        // The total is multiplied before it is rounded up: 2.4 would pay 8 with the video, not 9.
        Assert.Equal(Math.Ceiling(total * factor), Currencies.money.amount - before);
    }

    [Fact]
    public void Every_outfit_fishes_and_dives_and_no_hook_is_left_behind()
    {
        OwnTiles(11);
        var player = CharacterManager.instance!.GetCharacter(CharacterManager.Characters.PLAYER)!;
        foreach (var (outfit, id) in player.skins.SelectMany(static outfit => new[] { (outfit, FISHING), (outfit, DIVING) }))
        {
            outfit.UnlockSkin();
            player.activeSkin = outfit;
            ShopManager.onChangeSkin.Invoke(outfit);
            Game(id).cooldownMinutes = 0;
            var game = Game(id).gameScene!.Get<SeaGame>()!;
            game.overrideTargetDepthInEditor = true;
            game.targetDepthInEditor = 12;
            RaftMinigameManager.StartMinigame(Game(id));
            Assert.Equal(outfit.ID, game.GetInChildren<CharacterSkin>()!.customModel!.Object.Name);
            App.Step(2);
            HoldFor(0.2);
            WaitForCollectButtons();
            game.Collect(isTimesThree: false);
            Assert.True(App.RunUntil(static () => !GameManager.isMinigameActive, 1));
            App.RunUntil(() => Ads.TrueForAll(static ad => ad.IsClosed));
        }

        // Inactive parts are searched too, since a hook left over from an earlier outfit could be
        // hidden.
        Assert.Single(
            Game(FISHING).gameScene!.GetAllInChildren<Transform>(includeInactive: true),
            static part => (part.Object.Name, part.Parent?.Object.Name) == ("Hook", nameof(FishingGame))
        );
    }

    /// <summary>
    /// The drag covers a quarter of the window, which is 3 units of the lane and so reaches the
    /// fish lined up at z 3.
    /// </summary>
    private void DragRight() => App.Drag(ScreenCenter, ScreenCenter + new Vector2(ScreenCenter.X / 2, 0), 0.4);
}

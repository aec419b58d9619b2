/*
 * Plays the shark fight through simulated clicks, an Escape key and explicitly advanced app time,
 * and checks how it is won, left and begun again.
 */
using Driftrow.Engine.Input;
using static RaftMinigame.ID;

namespace Driftrow.Tests.MiniGames;

public sealed class SharkFightTests : MinigameFixture
{
    [Fact]
    public void The_seventh_tap_wins_and_three_seconds_later_the_player_walks_on_unpaid()
    {
        Choose(SHARK_ATTACK);
        var fight = Game(SHARK_ATTACK).gameScene!.Get<SharkGame>()!;
        var money = Currencies.money.amount;
        App.Run(0.5);
        Assert.False(Sailor.Object.IsActive || UIHudScreen.instance!.isVisible);

        for (var tap = 0; tap < 6; tap++)
            App.Click(ScreenCenter);
        Assert.Equal(0.1f, fight.progressBar.Value, 0.001f);
        Assert.False(fight.completed);
        Assert.Contains("-6", App.ScreenText);

        // The first of these clicks is the seventh, winning tap. The second must not count: at 6
        // per tap, seven taps give the 42 expected below, and an eighth would make it 48.
        App.Click(ScreenCenter);
        App.Click(ScreenCenter);
        App.Run(2.7);
        Assert.Equal(42, fight.currentTaps);
        Assert.Contains("GOOD JOB!", App.ScreenText);

        // With the 2.7 s above this completes the three seconds after the win, so the message is
        // still up just before the player returns.
        App.Run(0.3);
        Assert.Equal(money, Currencies.money.amount);
        AssertBackOnRaft();
    }

    [Fact]
    public void A_second_fight_starts_afresh_and_is_not_left_by_the_back_key()
    {
        for (var round = 0; round < 2; round++)
        {
            // Otherwise the cooldown from the first round could refuse the second.
            Game(SHARK_ATTACK).cooldownMinutes = 0;
            Choose(SHARK_ATTACK);
            App.Run(0.5);
            App.PressKey(Key.Escape);
            App.Run(0.5);
            Assert.Contains("TAP TO ATTACK!", App.ScreenText);
            Assert.DoesNotContain("GOOD JOB!", App.ScreenText);
            Assert.Equal("Munch", Game(SHARK_ATTACK).gameScene!.Get<SharkGame>()!.sharkAnimator.StateOf());

            for (var tap = 0; tap < 7; tap++)
                App.Click(ScreenCenter);
            App.Run(3.2);
            Assert.False(GameManager.isMinigameActive);
        }
    }
}

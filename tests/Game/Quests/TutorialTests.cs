using Driftrow.Engine;
using Driftrow.Engine.Storage;

namespace Driftrow.Tests.Quests;

/// <summary>The game's own tutorial, from an empty store, played by somebody who only follows its pointers.</summary>
public sealed class TutorialTests : GameFixture
{
    private static bool IsQuiet => LootAnimalManager.instance is { isActive: false } && SharkAttackManager.instance is { isAttacking: false };

    [Fact]
    public void A_newcomer_is_led_to_a_tile_within_three_minutes_and_to_the_end_across_a_restart()
    {
        Assert.Equal((2, 1), (Preferences.GetInt("_game_sessionCount"), Preferences.GetInt("Do_onBoarding")));
        var pupil = new Pupil(App);
        Assert.True(pupil.PlayTo("buy"), App.ScreenText);
        Assert.True(FTUEManager.isOnboarding && IsQuiet);
        Restart();
        Assert.Equal("buy", Pupil.Step);
        App.Run(0.5);
        Assert.Contains("buy a new tile!", App.ScreenText);

        pupil = new Pupil(App);
        Assert.True(pupil.PlayTo("raft"), App.ScreenText);
        Assert.InRange(Clock.Realtime, 10, 180);
        Assert.True(pupil.PlayTo("end"), App.ScreenText);
        App.Run(1.5);
        App.Click(new(270, 480));
        Assert.Equal((false, 0), (FTUEManager.isOnboarding, Preferences.GetInt("Do_onBoarding")));
        Assert.Single(Helper.helpers);
        Restart();
        Assert.False(FTUEManager.isOnboarding);
    }

    [Fact]
    public void Nobody_visits_while_a_newcomer_is_slow()
    {
        App.Run(400);
        Assert.Equal("harvest", Pupil.Step);
        Assert.True(IsQuiet);
    }

    [Fact]
    public void Instructions_are_short() => Assert.All(
        FTUEManager.instance!.onBoardingEvents,
        static step => Assert.InRange(step.UiInstruction.Split(' ').Length, 1, 12));
}

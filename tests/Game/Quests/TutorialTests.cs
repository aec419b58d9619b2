/*
 * Plays the game's own tutorial and checks that it leads on from step to step without getting
 * stuck, even with a small bag, spent money or an idle player. The longer tests hand the app to a
 * Pupil, whose PlayTo tells whether the named step was reached; the screen's text serves as the
 * failure message. A Pupil is bound to one app, so a new one is made after each Restart.
 */
using System.Numerics;
using Code.ZPSDKControllers;
using Driftrow.Engine;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Storage;
using Driftrow.Engine.Ui;

namespace Driftrow.Tests.Quests;

/// <summary>The game's own tutorial, from an empty store, played by somebody who only follows its pointers.</summary>
public sealed class TutorialTests : GameFixture
{
    /// <summary>
    /// The patterns don't match null, so this is true only if both managers exist and neither is
    /// busy.
    /// </summary>
    private static bool IsQuiet =>
        LootAnimalManager.instance is { isActive: false } && SharkAttackManager.instance is { isAttacking: false };

    [Fact]
    public void A_newcomer_is_led_to_a_tile_within_three_minutes_and_to_the_end_across_a_restart()
    {
        // The state a first launch leaves behind: the tutorial flag is 1, and it must be 0 once
        // the tutorial is over.
        Assert.Equal((2, 1), (Preferences.GetInt("_game_sessionCount"), Preferences.GetInt("Do_onBoarding")));
        var pupil = new Pupil(App);
        Assert.True(pupil.PlayTo("buy"), App.ScreenText);
        Assert.True(FTUEManager.isOnboarding && IsQuiet);
        Restart();
        // The step reached is stored, so the restart goes on at "buy" and shows its instruction
        // again.
        Assert.Equal("buy", Pupil.Step);
        App.Run(0.5);
        Assert.Contains("buy a new tile!", App.ScreenText);

        pupil = new Pupil(App);
        Assert.True(pupil.PlayTo("raft"), App.ScreenText);
        Assert.True(Clock.Realtime < 180);
        Assert.True(pupil.Play(static () => UIRatingScreen.instance!.isVisible), "The pond brings the rating prompt.");
        Assert.Equal("", Preferences.GetText("rate_reminder"));
        Assert.True(pupil.PlayTo("shark"), App.ScreenText);
        App.Run(4);
        Assert.True(SharkAttackManager.instance!.isAttacking);
        Assert.True(pupil.PlayTo("end"), App.ScreenText);
        // The closing step is given time to appear and is then ended by a tap on the screen.
        App.Run(1.5);
        App.Click(new(270, 480));
        Assert.Equal((false, 0), (FTUEManager.isOnboarding, Preferences.GetInt("Do_onBoarding")));
        Assert.Single(Helper.helpers);
        Restart();
        Assert.False(FTUEManager.isOnboarding);
    }

    [Fact]
    public void A_small_bag_and_the_offer_with_the_hidden_price_lead_on_too()
    {
        // The parameters are set in prepare, before the scene is loaded, so that the game starts
        // with them.
        Restart(prepare: static () =>
        {
            RemoteParameters.playerInventorySize = 8;
            RemoteParameters.useHiddenAlbatrossPrice = true;
        });
        var pupil = new Pupil(App);
        Assert.True(pupil.PlayTo("carry"), App.ScreenText);
        App.Run(0.5);
        Assert.Contains("Fill your bag", App.ScreenText);
        Assert.True(pupil.PlayTo("sell"), App.ScreenText);
        Assert.True(pupil.Play(static () => UILootScreenAlt.instance!.isVisible), App.ScreenText);
        App.Run(0.5);
        Assert.True(FTUEManager.instance!.pointerObjectUI!.Object.IsActive, "No hand points at the gift.");
        Assert.True(pupil.PlayTo("fish market"), App.ScreenText);
        // Fish has no market yet.
        Currencies.money.Set(0);
        // Eight fish fill the bag of eight, and there is neither money nor a place to sell them.
        // The tutorial must still lead on from here.
        Sailor.inventory!.Clear();
        Sailor.inventory.AddResource(ResourceManager.Type.FISH, 8);
        Assert.True(pupil.PlayTo("barn"), App.ScreenText);
    }

    [Fact]
    public void Who_spends_the_gift_on_tiles_is_led_to_the_money_for_the_upgrade()
    {
        var pupil = new Pupil(App);
        Assert.True(pupil.PlayTo("upgrade"), App.ScreenText);
        // Takes the money away just when the upgrade asks for it, so reaching "pond" means that
        // the pupil was led to earn it again.
        Currencies.money.Set(0);
        Assert.True(pupil.PlayTo("pond"), App.ScreenText);
    }

    [Theory]
    [InlineData(0.8f, -5.4f)]
    [InlineData(0.8f, -1.5f)]
    [InlineData(4, -4)]
    public void The_instruction_never_hides_the_arrow_it_speaks_of(float x, float z)
    {
        App.Run(1);
        var tree = FTUEManager.instance!.Target!.Position;
        Sailor.Teleport(tree + new Vector3(x, -0.6f, z));
        App.Run(3);
        var instruction = FTUEManager.instance.InstructionObject!.Get<UiElement>()!;
        var tip = Camera.Main!.WorldToScreen(tree + new Vector3(0, 2.4f, 0));
        // The tip's distance from the middle of the instruction, less half its size. A negative
        // value on both axes means that the tip is covered: with a half size of (100, 40), a tip
        // at (30, 55) gives (-70, 15) and is visible.
        var away = Vector2.Abs(instruction.ScreenToLocal(new Vector2(tip.X, tip.Y))!.Value) - (instruction.Size / 2);
        Assert.True(away.X > 0 || away.Y > 0);
    }

    [Fact]
    public void Nobody_visits_while_a_newcomer_is_slow()
    {
        // Seven minutes without any input, checked after each one, so that a screen opened in
        // between is noticed if it stays.
        for (var minute = 0; minute < 7; minute++)
        {
            App.Run(60);
            Assert.False(GameManager.isUIActive);
        }

        Assert.Equal("harvest", Pupil.Step);
        Assert.True(IsQuiet);
    }

    /// <summary>
    /// Words are counted by splitting at spaces. An empty instruction gives one empty piece and so
    /// passes the lower bound.
    /// </summary>
    [Fact]
    public void Instructions_are_short() =>
        Assert.All(FTUEManager.instance!.onBoardingEvents, static step => Assert.InRange(step.UiInstruction.Split(' ').Length, 1, 12));
}

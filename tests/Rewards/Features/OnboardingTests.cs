/*
 * Checks when the guided walk and the first-earn bubble appear. Both are triggered by earned
 * points, yet have to wait while something covers them: the map, a mini-game, a bonus island, a
 * modal view or, for the bubble, the dashboard. Cover puts such an obstacle up and returns the
 * action that removes it, so a test can look at both states.
 */
using Driftrow.Engine.Input;
using Driftrow.Engine.Ui;
using KyrraSDK.DEV;
using KyrraSDK.UI;

namespace Driftrow.Tests;

/// <summary>The walk and the first-earn bubble are shown only once, so they wait until they can be seen.</summary>
public sealed class OnboardingTests : RewardsGame
{
    private const string Bubble = "Harvests earn QRIX!";

    private static onBoardingManager Walk => Scenes.FindFirst<onBoardingManager>()!;

    private static KyrraUIOnboardPrompt Prompt => Scenes.FindFirst<KyrraUIOnboardPrompt>()!;

    [Fact]
    public void The_walk_waits_for_the_piggy_bank_and_the_bubble_for_the_dashboard()
    {
        StartWithAccount(withWalk: true);
        Press("Rewards");
        KyrraDevButtons.ResetPiggyBank();
        See("Break it!", 35);
        Press("Break it!");
        KyrraDevButtons.AddQrix();
        Until(static () => Balance > 0);
        // The pig's screen lies over the dashboard, so ten seconds must pass without the walk
        // starting or being marked as completed.
        App.Run(10);
        Assert.False(Walk.completed || onBoardingManager.isOnboarding);

        App.PressKey(Key.Escape);
        // With the dashboard already open, the walk begins at its points step and not with the
        // greeting in the game.
        See("These are your QRIX", 3);
        Assert.False(Prompt.hasShown);
        Press("Skip");
        App.PressKey(Key.Escape);
        See(Bubble, 1);
        // The bubble leaves by itself after about five seconds.
        App.Run(5.1);
        Assert.DoesNotContain(Bubble, App.ScreenText);
    }

    [Theory]
    [InlineData("map")]
    [InlineData("mini-game")]
    [InlineData("bonus island")]
    [InlineData("modal view")]
    public void Neither_is_used_up_out_of_view(string cover)
    {
        StartWithAccount(withWalk: true);
        var uncover = Cover(cover);
        KyrraDevButtons.AddQrix();
        Until(static () => Balance > 0);
        // Longer than the four and three seconds that the bubble and the walk are allowed below,
        // so they would have appeared by now if the cover didn't hold them.
        App.Run(7);
        Assert.False(Walk.completed || Prompt.hasShown);

        uncover();
        See(Bubble, 4);
        App.Run(0.5);
        // Half a second later the opening animation must have reached full size, even though it
        // was delayed by the cover.
        Assert.Equal(1, Prompt.target.Transform.Find("Window")!.LocalScale.X, 0.01);
        See("I'm Kyry", 3);
    }

    [Fact]
    public void A_step_that_is_covered_leaves_the_screen_and_comes_back()
    {
        StartWithAccount(withWalk: true);
        KyrraDevButtons.AddQrix();
        See("I'm Kyry");
        Interrupt("map", "I'm Kyry");
        Press("Rewards");
        See("These are your QRIX");
        Interrupt("modal view", "These are your QRIX");
        // The points step moves on without a press, also after an interruption.
        See("Press Earn!");

        // Needs the step to be on screen. While covered, both its panel and the raised drawing
        // order of its target must go, and the same step, not the next, must return within a
        // second.
        void Interrupt(string cover, string step)
        {
            var uncover = Cover(cover);
            App.Run(6);
            Assert.False(onBoardingCanvas.instance!.panel.IsActive);
            Assert.Empty(Scenes.FindAll<SortingOverride>(includeInactive: true));
            uncover();
            See(step, 1);
        }
    }

    [Fact]
    public void The_walk_ends_with_the_shop_if_remote_config_hides_the_quests_page()
    {
        // The value has to be set before the game starts, as the walk's steps depend on it.
        StartWithAccount(withWalk: true, prepare: static phone => phone.RemoteValues.Values["SHOW_QUESTS_TAB"] = "false");
        KyrraDevButtons.AddQrix();
        See("I'm Kyry");
        Press("Rewards");
        foreach (var tab in (string[])["Earn", "Shop"])
        {
            See($"Press {tab}!");
            Press($"{tab} Tab");
        }

        // The press on the Shop tab was the last step; waiting for a hidden Quests tab would leave
        // the player stuck.
        Assert.False(onBoardingManager.isOnboarding);
        See("Raffles and prizes");
    }

    /// <summary>Returns what takes the cover away again.</summary>
    private static Action Cover(string name)
    {
        switch (name)
        {
            case "map":
                UIMapScreen.instance!.Show();
                return UIMapScreen.instance.Hide;
            case "mini-game":
                GameManager.isMinigameActive = true;
                return static () => GameManager.isMinigameActive = false;
            case "bonus island":
                var trips = Scenes.FindFirst<VIPIslandManager>()!;
                trips.SetUpLevel();
                return trips.EndVIPLevel;
            // Takes every other name, so a misspelt one silently tests the modal view.
            default:
                var view = UiBuilder.Make<Canvas>("Ad").AsSystemView(0);
                return () => Scenes.Destroy(view.Object);
        }
    }
}

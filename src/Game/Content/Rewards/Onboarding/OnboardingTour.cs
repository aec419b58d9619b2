using KyrraSDK;
using KyrraSDK.UI;

namespace Driftrow.Content.Rewards;

/// <summary>Builds the onboarding tour, in which the mascot explains the dashboard.</summary>
internal static class OnboardingTour
{
    private const float ReadingTime = 4;

    public static void Build(Transform root, KyrraUIHUD hud, KyrraUIDashboard dashboard)
    {
        var tour = new SceneObject("Onboarding Walk", root);
        var manager = tour.Add<onBoardingManager>();
        var overlay = OnboardingOverlay.Build(root, manager.Skip).panel.Get<RewardsPanel>()!;
        var window = dashboard.Get<Canvas>()!;
        var questsTab = window.Find<Button>("Quests Tab")!;
        OnboardingStep[] steps =
        [
            ClickStep<OnBoardingStepButtonClick>(
                "tile",
                hud.dashboardViewButton,
                TextBoxAlign.MIDDLE,
                "Ahoy, I'm Kyry! Press my picture to see your rewards."
            ),
            TimedStep("balance", window.Find<UiElement>("Balance")!, TextBoxAlign.TOP, "These are your QRIX. Harvesting earns more!"),
            ClickStep<TabStep>("earn", window.Find<Button>("Earn Tab")!, TextBoxAlign.BOTTOM, "Offers pay extra. Press Earn!"),
            ClickStep<TabStep>("shop", window.Find<Button>("Shop Tab")!, TextBoxAlign.BOTTOM, "Spend your QRIX on prizes. Press Shop!"),
            ClickStep<TabStep>("quests", questsTab, TextBoxAlign.BOTTOM, "A gift waits every day. Press Quests!"),
            TimedStep(
                "piggy",
                window.Find<UiElement>(PiggyWidget.Name)!,
                TextBoxAlign.BOTTOM,
                "Playing fills your piggy bank. Break it when it's full!"
            ),
        ];
        foreach (var (step, next) in steps.Zip(steps.Skip(1)))
            step.nextStep = next;
        var pages = dashboard.panel.Get<RewardsPanel>()!;
        steps[0].canBeSeen = () => steps[0].target.IsActive && HintVisibility.IsHudVisible(overlay);
        foreach (var step in steps[1..])
            step.canBeSeen = () => step.target.IsActive && HintVisibility.IsOnTop(pages, overlay);
        steps[^1].onStart.AddPersistent(ShowPiggyBank);
        steps[^1].onComplete.AddPersistent(manager.FinishOnbaording);
        steps[^1].onComplete.AddPersistent(static () => KyrraUIAvatar.PlayAnim(CharacterAnimationStates.DANCE));
        manager.mandatory = [steps[0], steps[1]];

        void ShowPiggyBank()
        {
            // It is on the quests page, which remote config may have hidden.
            if (questsTab.Object.ActiveSelf)
                ScrollToPiggyBank(window);
            else
                manager.Skip();
        }

        OnboardingStep ClickStep<T>(string id, Button button, TextBoxAlign alignment, string text)
            where T : OnBoardingStepButtonClick, new() =>
            tour.Add<T>(step =>
            {
                step.id = id;
                step.target = button.Object;
                step.targetButton = button;
                step.textBoxAlign = alignment;
                step.instruction = text;
            });

        OnboardingStep TimedStep(string id, UiElement target, TextBoxAlign alignment, string text) =>
            tour.Add<OnBoardingTimed>(step =>
            {
                step.id = id;
                step.target = target.Object;
                step.shownTime = ReadingTime;
                step.textBoxAlign = alignment;
                step.instruction = text;
            });
    }

    /// <summary>
    /// Brings the piggy bank card into view. It may be scrolled out of view, or its page closed because a tab step was skipped.
    /// </summary>
    private static void ScrollToPiggyBank(Canvas window)
    {
        window.GetInChildren<KyrraUITabs>(includeInactive: true)!.SetQuestTab();
        window.EnsureLayout();
        window.Find<ScrollView>("Quests Page")!.ScrollIntoView(window.Find<UiElement>(PiggyWidget.Name)!);
    }

    /// <summary>A step that highlights a tab. It is skipped when remote config has hidden the tab.</summary>
    private sealed class TabStep : OnBoardingStepButtonClick
    {
        public override void SetActive()
        {
            if (target.ActiveSelf)
                base.SetActive();
            else
                nextStep?.SetActive();
        }

        // A tab has no background of its own, and its dark label would be unreadable on the dimmed backdrop.
        protected override void OnFrame() => targetButton.Look = IsShown ? RewardsStyle.Highlight : BoxLook.None;
    }
}

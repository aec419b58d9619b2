/*
 * Builds the screen for breaking the pig, hidden at first. Build makes the pig's stage and image,
 * which also yields the breaker, then the labels, buttons and prize viewport. RewardsFrame wraps
 * these in a canvas with a KyrraUIPiggyBank, whose fields the setup callback fills. Prize pages
 * are not placed here: the component receives a template for them, as wide as the viewport so that
 * one page fills it.
 */
using Driftrow.Widgets;
using KyrraSDK.UI;
using static Driftrow.Engine.Ui.UiBuilder;
using static Driftrow.Widgets.Widget;

namespace Driftrow.Content.Rewards;

/// <summary>The screen on which the piggy bank is broken.</summary>
internal static class PiggyScreen
{
    private static readonly Template prizePage = new(
        "Piggy Prize",
        static () =>
        {
            // Page returns the icon and title but not the description, so the description is made
            // first to keep a reference to it.
            var description = PrizePages.Caption(Style.Heading, 120);
            return PrizePages
                .Page(KyrraUIPiggyBank.PageWidth, out var icon, out var title, description)
                .Object.Add<UIPiggyReward>(page =>
                {
                    page.icon = icon;
                    page.rewardTitle = title;
                    page.rewardDescription = description;
                    page.QRIXGem = Icons.Of("gem");
                })
                .Object;
        }
    );

    public static KyrraUIPiggyBank Build(Transform parent)
    {
        // The close button's lambda captures this variable before it is set. It is read only on a
        // click, after RewardsFrame.Of has returned.
        KyrraUIPiggyBank? screen = null;
        var view = Make<RawImage>("Pig");
        var stage = PigStage.Build(view, out var breaker);
        var title = Text("", Style.Title with { Size = 110, LineHeight = 1.05f }, TextAlign.Center)
            .Sized(1000, 420)
            .At(Anchors.Center, 0, 590);
        var pages = PrizePages.Viewport(KyrraUIPiggyBank.PageWidth, out var content).At(Anchors.Center, 0, 10);
        var start = TextButton("Start", Style.Green, null, "hammer").Wide(560).At(Anchors.Center, 0, -570);
        var next = TextButton("Next Reward", Style.Green, null).Wide(560).At(Anchors.Center, 0, -570);
        var footer = RewardsWidget.NoValueNotice().At(Anchors.Center, 0, -720);
        var window = Stack(title, pages, start, next, footer, CloseButton(() => screen!.Hide(true)).At(Anchors.TopRight, -36, -36))
            .Sized(1080, 1800);
        screen = RewardsFrame.Of<KyrraUIPiggyBank>(
            parent,
            "Piggy Bank",
            window,
            RewardsFrame.FeatureOrder,
            setup: s =>
            {
                s.title = title;
                s.breaker = breaker;
                s.startButton = start;
                s.nextRewardButton = next;
                // The panel is already hidden when setup runs, so the search has to include
                // inactive objects.
                s.nextRewardText = next.GetInChildren<Label>(includeInactive: true)!;
                s.templateRewardBox = prizePage;
                s.rewardLayout = pages.Transform;
                s.rewardContent = content;
                s.animCurve = PrizeAnimations.Overshoot;
                s.animTime = 0.5f;
                s.nextRewardAnimCurve = PrizeAnimations.Smooth;
                s.nextRewardAnimTime = 0.4f;
            }
        );
        // Inside the backdrop, the image lies behind the window and is hidden with the panel,
        // which lets PigView switch the stage off.
        PrizePages.MakeBackdropOpaque(screen).Put(view).Object.Add<PigView>(v => v.Stage = stage);
        return screen;
    }
}

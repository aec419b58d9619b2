/*
 * Builds the canvas on which the onboarding steps show their instructions. Build creates a hidden
 * panel with the backdrop, adds one hidden bubble per text alignment, and gives the panel and the
 * bubbles to an onBoardingCanvas component. The same skip action goes to the button in each
 * bubble.
 */
using Driftrow.Widgets;
using KyrraSDK;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.Rewards;

/// <summary>The onboarding overlay: a dimmed backdrop, the mascot's speech bubble at three positions, and a Skip button.</summary>
internal static class OnboardingOverlay
{
    public static onBoardingCanvas Build(Transform root, Action skip)
    {
        var canvas = Make<Canvas>("Rewards Onboarding");
        canvas.Transform.SetParent(root, keepWorld: false);
        canvas.SortOrder = RewardsFrame.OnboardingOrder;
        var backdrop = Make<UiElement>("Backdrop").WithLook(new BoxLook { Fill = Style.Shade(0.72f) }).CatchingPointer().Filling(-500);
        var panel = canvas.Put(Stack(backdrop)).Named("Screen").Filling().Hidden();
        List<onBoardingCanvas.KyryTextAlign> bubbles =
        [
            SpeechBubble(panel, TextBoxAlign.TOP, 400, skip),
            SpeechBubble(panel, TextBoxAlign.MIDDLE, 0, skip),
            SpeechBubble(panel, TextBoxAlign.BOTTOM, -400, skip),
        ];
        // OnboardingTour fetches this component from the screen's panel object, so it has to stay
        // on the same object that is assigned to screen.panel below.
        panel.Object.Add<RewardsPanel>(open =>
        {
            open.panel = panel.Object;
            open.playSound = false;
            // The first step highlights a HUD button, so the HUD must stay visible.
            open.hidesHud = false;
            // Closing the overlay automatically would skip the tour permanently. A step hides itself while its target is covered.
            open.needsAnswer = true;
        });
        // The component sits on the canvas and not on the panel, so hiding the panel does not
        // deactivate it.
        return canvas.Object.Add<onBoardingCanvas>(screen =>
        {
            screen.panel = panel.Object;
            screen.alignments = bubbles;
        });
    }

    private static onBoardingCanvas.KyryTextAlign SpeechBubble(UiElement panel, TextBoxAlign alignment, float y, Action skip)
    {
        var text = Text("", Style.Heading with { Size = 50 });
        var skipButton = RewardsWidget.SmallButton("Skip", Style.Blue, skip).Named("Close").Wide(180).At(Anchors.BottomRight, -36, -60);
        var bubble = Row(text.Growing(), skipButton)
            .WithLook(Style.Panel)
            .Padded((48, 40, 40, 56))
            .Wide(640)
            .With(static b => b.MinHeight = 240);
        // The negative spacing lets the bubble overlap the mascot's figure by 24 units.
        var speech = Row(Mascot.Figure(380), bubble).Named("Window").Spaced(-24);
        var setup = panel
            .Put(Stack(speech))
            .Named($"Mascot {alignment}")
            .At(Anchors.Center, -12, y)
            .Hidden()
            .WithAnimator(PrizeAnimations.Speech);
        // The animator lookup relies on WithAnimator having been called on the same element above.
        return new onBoardingCanvas.KyryTextAlign
        {
            alignment = alignment,
            textBox = text,
            setup = setup.Object,
            anim = setup.Get<Animator>()!,
        };
    }
}

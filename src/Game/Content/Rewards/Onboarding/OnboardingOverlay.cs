using Driftrow.Widgets;
using KyrraSDK;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.Rewards;

/// <summary>The shade of the onboarding walk, with the mascot's three places and a button that ends the walk.</summary>
internal static class OnboardingOverlay
{
    public static onBoardingCanvas Build(Transform root, Action skip)
    {
        var canvas = Make<Canvas>("Rewards Onboarding");
        canvas.Transform.SetParent(root, keepWorld: false);
        canvas.SortOrder = RewardsFrame.OnboardingOrder;
        var shade = Make<UiElement>("Backdrop").WithLook(new BoxLook { Fill = Style.Shade(0.72f) }).CatchingPointer().Filling(-500);
        var panel = canvas.Put(Stack(shade)).Named("Screen").Filling().Hidden();
        List<onBoardingCanvas.KyryTextAlign> places =
        [
            Place(panel, TextBoxAlign.TOP, 400, skip),
            Place(panel, TextBoxAlign.MIDDLE, 0, skip),
            Place(panel, TextBoxAlign.BOTTOM, -400, skip),
        ];
        panel.Object.Add<RewardsPanel>(open =>
        {
            open.panel = panel.Object;
            open.playSound = false;
            // The first step points at the HUD, so that has to stay.
            open.hidesHud = false;
            // Closing it would skip the walk for good. A step that is covered leaves by itself.
            open.needsAnswer = true;
        });
        return canvas.Object.Add<onBoardingCanvas>(screen =>
        {
            screen.panel = panel.Object;
            screen.alignments = places;
        });
    }

    private static onBoardingCanvas.KyryTextAlign Place(UiElement panel, TextBoxAlign alignment, float y, Action skip)
    {
        var text = Text("", Style.Heading with { Size = 50 });
        var leave = RewardsWidget.SmallButton("Skip", Style.Blue, skip).Named("Close").Wide(180).At(Anchors.BottomRight, -36, -60);
        var bubble = Row(text.Growing(), leave)
            .WithLook(Style.Panel)
            .Padded((48, 40, 40, 56))
            .Wide(640)
            .With(static b => b.MinHeight = 240);
        var speech = Row(Mascot.Figure(380), bubble).Named("Window").Spaced(-24);
        var setup = panel.Put(Stack(speech)).Named($"Mascot {alignment}").At(Anchors.Center, -12, y).Hidden().Playing(PrizeStates.Speech);
        return new onBoardingCanvas.KyryTextAlign
        {
            alignment = alignment,
            textBox = text,
            setup = setup.Object,
            anim = setup.Get<Animator>()!,
        };
    }
}

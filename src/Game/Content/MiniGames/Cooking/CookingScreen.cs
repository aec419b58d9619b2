/*
 * Builds the cooking screen once, then adds per-frame details to it. Build fills the fields of a
 * UICookMiniGame and puts a CookingScreen on the same object, where OnFrame finds it again. The
 * state is read from CookingBuilding.activeGame, so one screen serves whichever station is active.
 * The animator's "Boil" flag, the dial, the step icons and the gesture hint all follow from that
 * station.
 */
using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;
using static MealManager.Meals;

namespace Driftrow.Content.MiniGames.Cooking;

/// <summary>Builds the cooking screen, and updates the highlight of the current step and the boil step's dial.</summary>
internal sealed class CookingScreen : Component
{
    private const float IconSize = 108;
    private const float RowWidth = 900;

    /// <summary>
    /// OnFrame sets the highlight on the parent of the icon, so the icon has to stay a direct child
    /// of the plate.
    /// </summary>
    private static readonly Template stepIcon = new(
        "Step",
        static () =>
        {
            var tick = Make<UiElement>("Divider")
                .WithLook(new BoxLook { Fill = Style.InkSoft, Radius = 3 })
                .Sized(6, 34)
                .At(Anchors.Bottom, 0, -50);
            var plate = Stack(Picture(null, IconSize * 0.8f).Out(out var icon)).Named("Plate").Filling();
            var step = Stack(plate, tick).Named("Step").Sized(IconSize, IconSize);
            return step
                .Object.Add<UICookStep>(component =>
                {
                    component.icon = icon;
                    component.divider = tick.Object;
                })
                .Object;
        }
    );

    private Image boilDial = null!;

    /// <summary>The active station while it accepts input; null before the start and between steps.</summary>
    private static CookingBuilding? StationAwaitingInput =>
        CookingBuilding.activeGame is { hasStarted: true, setNextStep: false } station ? station : null;

    public static void Build()
    {
        // One icon narrower than the row, so that the bar reaches from the middle of the first
        // icon to the middle of the last: 900 - 108 = 792.
        var bar = Make<ProgressBar>("Progress").Sized(RowWidth - IconSize, 34).At(Anchors.Bottom);
        var icons = Row().Named("Steps").Wide(RowWidth).Aligned(Justify.Between).At(Anchors.Top);
        var steps = Column(Stack(bar, icons).Sized(RowWidth, IconSize + 50)).WithLook(Style.Panel).Padded((36, 24, 36, 28));
        var hint = MinigameScreens.Hint("").With(static text => text.TextLook = text.TextLook with { Size = 62 });
        var top = Column(steps, hint).Aligned(Justify.Center, Align.Center).Spaced(26).At(Anchors.Top, 0, -50);
        var dial = Picture(RingSprite.Get(), 290).With(static ring => ring.FillFrom = FillFrom.Around);
        var boil = Stack(dial, Picture(Icons.Of("hold"), 150))
            .Named("Boil")
            .Sized(300, 300)
            .WithLook(Style.Pill)
            .At(Anchors.Bottom, 0, 150);
        var buttons = MinigameScreens.CollectButtons(
            static video => CookingBuilding.activeGame?.Collect(video),
            out var videoButton,
            "collectButton",
            $"Speed {CookingBuilding.VideoBoostSeconds} s",
            $"Speed {CookingBuilding.BoostSeconds} s"
        );

        var screen = MinigameScreens.Frame<UICookMiniGame>(
            "Cooking Screen",
            [top, boil, GestureHint.Build(ExpectedGesture), buttons],
            "collectButton",
            "Boil"
        );
        screen.stepTemplate = stepIcon;
        screen.instructions = hint;
        screen.progress = bar;
        screen.layoutGroup = icons.Transform;
        screen.collectX3Button = videoButton;
        // Has to be the same object as the UICookMiniGame, because OnFrame looks that and the
        // Animator up beside itself.
        screen.Object.Add<CookingScreen>(extras => extras.boilDial = dial);
    }

    protected override void OnFrame()
    {
        var screen = Get<UICookMiniGame>()!;
        if (!screen.isVisible || CookingBuilding.activeGame is not { } station)
            return;

        // Without a station that awaits input the left side is null, which is not equal to BOIL,
        // so the flag is false between steps.
        Get<Animator>()!.SetBool("Boil", StationAwaitingInput?.currentStep?.miniGameType == miniGameTypes.BOIL);
        // The share of the boiling time that has passed: half of BoilSeconds fills half of the
        // ring.
        boilDial.FillAmount = station.cookTime / CookingBuilding.BoilSeconds;
        foreach (var (index, step) in screen.steps.Index())
        {
            // With current step 2, icons 0 and 1 are faded, icon 2 is highlighted, and later icons
            // keep full opacity without a highlight. The look is set each frame, so an earlier
            // highlight is cleared.
            step.icon.Transform.Parent!.Get<UiElement>()!.Look = index == station.currentStepIndex ? Style.SunnyTile : BoxLook.None;
            step.icon.Alpha = index < station.currentStepIndex ? 0.45f : 1;
        }
    }

    /// <summary>
    /// Picks the hint from the station, the step's type and the food. When no station awaits input,
    /// the type is null and the result is None. Chopping asks for a tap only while cutDT is 0;
    /// cooking asks for a flick once the flag for the relevant side is set, cookedSide1 if the food
    /// is upside down and cookedSide2 if not; sliding asks for a swipe until the slide begins.
    /// </summary>
    private static GestureHint.Gesture ExpectedGesture() =>
        (StationAwaitingInput, StationAwaitingInput?.currentStep?.miniGameType, CookingBuilding.currentFood) switch
        {
            (_, miniGameTypes.CHOP, { cutDT: 0 }) => GestureHint.Gesture.Tap,
            (_, miniGameTypes.COOK, { } food) when (food.IsUpsideDown ? food.cookedSide1 : food.cookedSide2) => GestureHint.Gesture.FlickUp,
            ({ isSliding: false }, miniGameTypes.SLIDE_POT or miniGameTypes.SLIDE_PAN or miniGameTypes.SLIDE_PLATE, _) => GestureHint
                .Gesture
                .SwipeRight,
            _ => GestureHint.Gesture.None,
        };
}

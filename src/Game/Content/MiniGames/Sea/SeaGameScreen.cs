/*
 * Builds the display of a diving or fishing screen and wires its elements to the screen's fields.
 * Build creates the elements in one list, whose out variables catch those the screen needs, and
 * assigns them once the frame exists. The collect buttons and the gesture hint look up the running
 * game when they are invoked, so the layout keeps no reference to a game. RisingBubbles animates
 * the transition overlay frame by frame, driven by the alpha of its image.
 */
using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.MiniGames;

/// <summary>The layout of the diving and fishing screens.</summary>
internal static class SeaGameScreen
{
    /// <summary>
    /// SeaGameContent.BuildTree finds the hint by this name and hands its object to the game as
    /// helpTip.
    /// </summary>
    public const string HelpName = "Help";

    /// <summary>
    /// The length of the scale between the Start and End markers. The bands are fractions of it, so
    /// markers and bands stay aligned when it changes.
    /// </summary>
    private const float MeterWidth = 800;
    private const float GaugeLength = 760;
    private const int TransitionBubbles = 34;

    private static readonly BoxLook poor = new()
    {
        Top = Color.Hex(0xFF9468),
        Bottom = Color.Hex(0xF2694F),
        Radius = 200,
    };
    private static readonly BoxLook good = new() { Top = Color.Hex(0xFFE27A), Bottom = Color.Hex(0xFFC43C) };
    private static readonly BoxLook great = Style.BarFill with { Radius = 14, BorderWidth = 6 };
    private static readonly BoxLook needle = new()
    {
        Fill = Style.Deep,
        Radius = 20,
        BorderWidth = 5,
    };
    private static readonly BoxLook gauge = new()
    {
        Fill = Style.Shade(0.4f),
        Radius = 200,
        BorderWidth = 5,
    };
    private static readonly BoxLook gaugeFill = Style.BarFill with
    {
        Top = Color.Hex(0xFFE27A),
        Bottom = Color.Hex(0xFFC43C),
        BorderWidth = 5,
    };
    private static readonly BoxLook bubble = new()
    {
        Fill = Color.White.WithAlpha(0.2f),
        Radius = 400,
        BorderWidth = 7,
        BorderColor = Color.White.WithAlpha(0.7f),
    };

    // Two games share each screen.
    private static SeaGame? RunningGame => RaftMinigameManager.instance?.activeMinigame?.gameScene?.Get<SeaGame>();

    /// <param name="name">Name of the screen's object.</param>
    /// <param name="meter">The animator parameter that shows the hold meter.</param>
    /// <param name="icon">The icon on the meter's needle.</param>
    /// <param name="steeringHint">
    /// The hint that is shown while fish can be caught, and its screen edge: the one opposite the approaching fish.
    /// </param>
    /// <param name="setFeedback">Assigns the feedback label to the screen.</param>
    public static void Build<T>(
        string name,
        string meter,
        string icon,
        (string Text, Anchors Edge) steeringHint,
        Action<T, Label> setFeedback
    )
        where T : UISeaGame, new()
    {
        // The meter, DepthMeter and Money names occur both on the elements and in the closing
        // arguments, so rename them in both places.
        var screen = MinigameScreens.Frame<T>(
            name,
            [
                Transition().Out(out var transition),
                MinigameScreens.Hint("HOLD, THEN LET GO\nIN THE MIDDLE!").Named(HelpName).At(Anchors.Top, 0, -130),
                Meter(icon, out var indicator, out var start, out var end).Named(meter),
                MinigameScreens.Hint("").With(static t => t.FontSize = 120).At(Anchors.Top, 0, -170).Out(out var feedback),
                DepthGauge(out var depth, out var metres).Named("DepthMeter"),
                FishCounter(steeringHint, out var fishes, out var hint).Out(out var counter),
                MinigameScreens.Total("coin", out var money).Named("Money").At(Anchors.Top, 0, -110),
                GestureHint.Build(ExpectedGesture).At(Anchors.Bottom, 0, 320),
                MinigameScreens.CollectButtons(static isTimesThree => RunningGame?.Collect(isTimesThree), out var videoButton),
            ],
            meter,
            "DepthMeter",
            "Money",
            "CollectButton"
        );

        screen.transitionImage = transition;
        screen.moneyDisplay = money;
        screen.collectX3Button = videoButton;
        screen.indicator = indicator;
        screen.indicatorStart = start;
        screen.indicatorEnd = end;
        screen.distanceSlider = depth;
        screen.distanceText = metres;
        screen.fishesDisplay = fishes;
        screen.fishCounter = counter.Object;
        screen.steeringHint = hint.Object;
        setFeedback(screen, feedback);
    }

    /// <summary>
    /// The order of the cases matters: a held pointer hides the hint whatever the game expects, and
    /// waiting for a hold wins over steering. Without a running game RunningGame is null, which
    /// matches neither property pattern and falls through to None.
    /// </summary>
    private static GestureHint.Gesture ExpectedGesture() =>
        RunningGame switch
        {
            _ when Pointer.IsHeld => GestureHint.Gesture.None,
            { IsWaitingForHold: true } => GestureHint.Gesture.Hold,
            { IsSteerable: true } => GestureHint.Gesture.SideToSide,
            _ => GestureHint.Gesture.None,
        };

    /// <summary>Builds the hold meter. Its bands match the feedback: the middle fifth is "great", the middle half "good".</summary>
    private static UiElement Meter(string icon, out UiElement indicator, out UiElement start, out UiElement end) =>
        Stack(
                Band(1, poor, 64),
                Band(0.5f, good, 64),
                Stack(Picture(Icons.Of("star"), 60)).Sized(MeterWidth * 0.2f, 88).WithLook(great).At(Anchors.Center),
                Make<UiElement>("Start").At(Anchors.Center, -MeterWidth / 2).Out(out start),
                Make<UiElement>("End").At(Anchors.Center, MeterWidth / 2).Out(out end),
                Stack(Stack(Picture(Icons.Of(icon), 76)).Sized(112, 112).WithLook(Style.Pill).At(Anchors.Top, 0, 100))
                    .Named("Needle")
                    .Sized(24, 130)
                    .WithLook(needle)
                    .At(Anchors.Center)
                    .Out(out indicator)
            )
            .Sized(MeterWidth + 56, 116)
            .WithLook(Style.Pill)
            .At(Anchors.Bottom, 0, 190);

    /// <summary>
    /// Centres the band, so that a fraction extends equally to both sides of the middle: 0.5 gives
    /// a width of 400, from -200 to 200, on a scale whose markers lie at -400 and 400.
    /// </summary>
    private static UiElement Band(float fraction, BoxLook look, float height) =>
        Make<UiElement>("Band").Sized(MeterWidth * fraction, height).WithLook(look).At(Anchors.Center);

    /// <summary>Builds the depth gauge: a label in metres above a bar that fills downwards.</summary>
    private static UiElement DepthGauge(out ProgressBar bar, out Label metres) =>
        Stack(
                Make<ProgressBar>("Gauge")
                    .Sized(GaugeLength, 40)
                    .WithLook(gauge)
                    .At(Anchors.Center, 0, -40)
                    .Out(out bar)
                    .With(static b =>
                    {
                        b.FillLook = gaugeFill;
                        // The bar is laid out horizontally and turned to stand upright, so
                        // GaugeLength, its width, becomes its height. In the container of 852 its
                        // centre lies 40 below the middle, so it spans 86 to 846 from the top and
                        // tucks 6 units under the label, which is 92 high.
                        b.Transform.LocalAngles = new Vector3(0, 0, -90);
                    }),
                Stack(Text("", Style.Number with { Size = 52 }, TextAlign.Center).With(static t => t.Wraps = false).Out(out metres))
                    .Sized(176, 92)
                    .WithLook(Style.Pill)
                    .At(Anchors.Top)
            )
            .Sized(176, GaugeLength + 92)
            .At(Anchors.TopRight, -24, -150);

    /// <summary>
    /// The wrapper fills its parent, so that the count and the hint can be anchored to different
    /// edges. The hint comes out separately because the screen holds its object apart from the
    /// counter's.
    /// </summary>
    private static UiElement FishCounter((string Text, Anchors Edge) hint, out Label count, out Label hintLabel) =>
        Stack(
                MinigameScreens.Total("fish", out count).Padded((26, 12, 26, 12)).At(Anchors.TopLeft, 40, -140),
                MinigameScreens.Hint(hint.Text).With(static t => t.FontSize = 56).Padded((0, 40)).At(hint.Edge).Out(out hintLabel)
            )
            .Named("Fish Counter")
            .Filling();

    /// <summary>
    /// Builds the overlay of water and bubbles that hides the camera switch. It extends beyond the window, to leave no gap at the edges.
    /// </summary>
    private static Image Transition()
    {
        var water = Picture(Sprite.Blank)
            .Named("Transition")
            .Sized(Length.Auto, Length.Auto)
            .Filling(-200)
            .With(static p =>
            {
                p.Tint = Color.Hex(0x5FD3E8);
                p.PreservesAspect = false;
            });
        // The fixed seed gives the same bubbles on every build. Each bubble takes its size and
        // then its x from one sequence, so an extra draw changes the bubbles after it.
        var random = new Random(3);
        for (var i = 0; i < TransitionBubbles; i++)
        {
            var size = random.Next(50, 210);
            // Only x is random. The y anchors are evenly spaced, from about 0.015 to 0.985, so the
            // bubbles spread over the full height instead of leaving bare bands.
            water.Put(
                Make<UiElement>("Bubble")
                    .Sized(size, size)
                    .WithLook(bubble)
                    .At(Anchors.At(random.NextSingle(), (i + 0.5f) / TransitionBubbles))
            );
        }

        water.Object.Add<RisingBubbles>();
        return water;
    }

    /// <summary>Moves the transition's bubbles upwards while it is visible, the large ones fastest.</summary>
    private sealed class RisingBubbles : Component
    {
        private const float SizesPerSecond = 5;

        private float visibleSeconds;

        protected override void OnFrame()
        {
            // Resetting while the overlay is invisible makes the next transition start from the
            // same bubble positions.
            if (Get<Image>()!.Alpha <= 0)
            {
                visibleSeconds = 0;
                return;
            }

            visibleSeconds += Clock.Delta;
            foreach (var child in Transform.Children)
            {
                // Children of the overlay must carry a UiElement, or this fails on null.
                var item = child.Object.Get<UiElement>()!;
                // The offset is computed from the elapsed time, not added up, and is relative to
                // the bubble's anchor. A bubble of size 100 starts near -250, passes its anchor
                // after half a second and is at 250 after one second; one of size 200 covers twice
                // that distance.
                item.Position = new Vector2(0, (visibleSeconds - 0.5f) * SizesPerSecond * item.Size.X);
            }
        }
    }
}

/*
 * Build creates one screen for both net games, connects its labels and buttons to UINetThrowGame
 * and adds this component to it. From then on OnFrame polls the active game's thrower and sets the
 * animator parameters that show or hide the panels. Nothing here stores a game: each access goes
 * through activeGame, so the screen follows whichever game is running.
 */
using Driftrow.Content.Models;
using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;
using static NetThrowCharacter;

namespace Driftrow.Content.MiniGames.NetThrow;

/// <summary>Builds the net game's screen, and shows each of its displays only in the phase that needs it.</summary>
internal sealed class NetThrowScreen : Component
{
    /// <summary>
    /// Null while no game is active; OnFrame then returns early and ExpectedGesture answers None.
    /// </summary>
    private static NetThrowCharacter? Thrower => NetThrowMinigame.activeGame?.netCharacter;

    public static void Build()
    {
        var top = Column(
                Stack(Gauges(), MinigameScreens.Total("coin", out var total).Named("Total")).High(150),
                MinigameScreens.Hint("").Out(out var hint)
            )
            .Aligned(Justify.Center, Align.Center)
            .Spaced(30)
            .At(Anchors.Top, 0, -70);
        var caught = Text("", Style.Title with { Size = 120, BottomColor = Palette.Yellow }, TextAlign.Center)
            .With(static text => text.Wraps = false)
            .At(Anchors.Center, 0, 230);
        // The active game is looked up at the click, not when the screen is built, and without one
        // the click does nothing.
        var buttons = MinigameScreens.CollectButtons(static triple => NetThrowMinigame.activeGame?.collect(triple), out var video);
        // These names must equal the names of the elements, because each is also the animator
        // parameter of its panel. "CollectButton" is the default name in CollectButtons.
        var screen = MinigameScreens.Frame<UINetThrowGame>(
            "Net Throw Screen",
            [top, caught, GestureHint.Build(ExpectedGesture), buttons],
            "CollectButton",
            "Gauges",
            "Total"
        );
        screen.instructions = hint;
        screen.moneyText = caught;
        screen.totalText = total;
        screen.collectX3Button = video;
        // It must share the object with the screen and its animator, since OnFrame gets both from
        // there.
        screen.Object.Add<NetThrowScreen>();
    }

    protected override void OnFrame()
    {
        var screen = Get<UINetThrowGame>()!;
        if (!screen.isVisible || Thrower is not { } thrower)
            return;

        var animator = Get<Animator>()!;
        animator.SetBool("Gauges", thrower.state is State.THROWING or State.HAULING);
        animator.SetBool("Total", thrower.thrown);
        // The hint is no animator panel, so it is hidden through its alpha, at once and without a
        // fade.
        screen.instructions.Alpha = thrower.thrown ? 0 : 1;
        // Shows a zero amount until there is a total, and leaves a text that is already set alone.
        if (thrower.thrown && screen.totalText.Text == "")
            screen.totalText.Text = Currency.Format(0, useSymbol: true);
    }

    /// <summary>
    /// The hint to swipe appears only during the haul, while moveDelay is below 5 and the pointer
    /// is up, so it goes away as soon as the player presses.
    /// </summary>
    private static GestureHint.Gesture ExpectedGesture() =>
        Thrower switch
        {
            { state: State.IDLE, thrown: false } => GestureHint.Gesture.Tap,
            { state: State.HAULING, moveDelay: < 5 } when !Pointer.IsHeld => GestureHint.Gesture.SideToSide,
            _ => GestureHint.Gesture.None,
        };

    /// <summary>The distance bar and the load counter.</summary>
    private static UiElement Gauges()
    {
        const float BarHeight = 44;
        static Label Number(float width) => Text("", Style.Heading, TextAlign.Center).With(static text => text.Wraps = false).Wide(width);

        var fill = Make<UiElement>("Fill").WithLook(Style.BarFill).Sized(DistanceMeterUI.BarWidth, BarHeight).At(Anchors.Center);
        // The fill is as large as the track, and clipping cuts off whatever part of it lies
        // outside.
        var bar = Stack(fill).WithLook(Style.BarTrack).Sized(DistanceMeterUI.BarWidth, BarHeight).With(static track => track.Clips = true);
        var distance = Row(bar, Number(130).Out(out var metres)).WithLook(Style.Pill).Padded((30, 22, 20, 22)).Spaced(10);
        var load = Row(Picture(Icons.Of("net"), 70), Number(165).Out(out var pieces))
            .WithLook(Style.Pill)
            .Padded((22, 14, 20, 14))
            .Spaced(6);
        distance.Object.Add<DistanceMeterUI>(meter =>
        {
            meter.fillBar = fill;
            meter.distanceText = metres;
        });
        load.Object.Add<DebrisCounter>(counter => counter.text = pieces);
        return Row(distance, load).Named("Gauges").Spaced(18);
    }
}

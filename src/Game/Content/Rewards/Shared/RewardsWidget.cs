using Driftrow.Widgets;
using KyrraSDK.UI;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.Rewards;

/// <summary>The building blocks that the rewards screens share. Meant for <c>using static</c>.</summary>
internal static class RewardsWidget
{
    private const int WheelDots = 8;

    /// <summary>A ribbon panel with the dark blue background, on which yellow, orange and white text is readable.</summary>
    public static Panel DarkPanel(string title, params ReadOnlySpan<UiElement?> children) =>
        Widget.RibbonPanel(title, children).WithLook(RewardsStyle.DarkPanel);

    /// <summary>The notice that points and prizes have no real value.</summary>
    public static Label NoValueNotice(bool onDark = true) =>
        Text("Just for play: QRIX and prizes are make-believe.", onDark ? RewardsStyle.SmallTextOnDark : Style.Small, TextAlign.Center)
            .Named("Make-believe");

    public static Image Gem(float size) => Picture(Icons.Of("gem"), size).Named("Gem");

    /// <summary>One line of text, drawn smaller and then cut off when it does not fit.</summary>
    public static Label Line(string text, TextLook look, TextAlign align = TextAlign.Left) =>
        Text(text, look, align).With(static label => label.Wraps = false);

    /// <summary>Clips the element's content, so that long text from the server cannot overflow it.</summary>
    public static T Clipping<T>(this T element)
        where T : UiElement => element.With(static e => e.Clips = true);

    /// <summary>A square image for a downloaded texture.</summary>
    public static RawImage RemoteImage(float size) => Make<RawImage>("Picture").Sized(size, size);

    /// <summary>A button of reduced height, for cards.</summary>
    public static Button SmallButton(string text, ButtonLook look, Action? clicked = null, string? icon = null) =>
        Button(look, clicked, icon == null ? null : Picture(Icons.Of(icon), 60), Line(text, Style.On(look) with { Size = 44 }))
            .Named(text)
            .Padded((20, 4, 20, 4 + ButtonLook.LipHeight))
            .With(static button => button.MinHeight = 100);

    /// <summary>A green disc with a tick.</summary>
    public static UiElement Tick(float size) =>
        Stack(Picture(Icons.Of("check"), size * 0.62f)).Named("Tick").Sized(size, size).WithLook(RewardsStyle.Tick);

    /// <summary>A loading spinner: a rotating ring of dots.</summary>
    public static UiElement LoadingWheel(float size, Color color)
    {
        var ring = Stack().Named("Ring").Filling();
        for (var i = 0; i < WheelDots; i++)
        {
            var fraction = (i + 1f) / WheelDots;
            var angle = -MathF.Tau * i / WheelDots;
            var dot = size * (0.1f + (0.12f * fraction));
            ring.Put(Make<UiElement>("Dot"))
                .Sized(dot, dot)
                .WithLook(new BoxLook { Fill = color.WithAlpha(0.25f + (0.75f * fraction)), Radius = size })
                .At(Anchors.Center, 0.38f * size * MathF.Cos(angle), 0.38f * size * MathF.Sin(angle));
        }

        return Stack(ring).Named("Loading").Sized(size, size).WithAnimator(RewardsAnimations.Spinner);
    }

    /// <summary>A pill with the QRIX gem and the player's balance.</summary>
    public static UiElement BalancePill(float gemSize, TextLook look, out Image gem)
    {
        var pill = Row(Gem(gemSize).Out(out gem), Line("", look, TextAlign.Center).Growing().Out(out var label))
            .Named("Balance")
            .WithLook(Style.Pill)
            .Spaced(gemSize / 8);
        pill.Object.Add<KyrraUIBalance>(balance => balance.balanceText = label);
        return pill;
    }

    public static T WithAnimator<T>(this T element, AnimatorController controller)
        where T : UiElement => element.With(e => e.Object.Add<Animator>(animator => animator.Controller = controller));
}

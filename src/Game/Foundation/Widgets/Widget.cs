using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Widgets;

/// <summary>
/// The shared UI widgets that give all screens a consistent look. Intended for <c>using static</c>, together with <see cref="UiBuilder"/>.
/// </summary>
public static class Widget
{
    /// <summary>The layer of the raft's signs, which the overlay camera shows.</summary>
    public const string SignLayer = "Signs";

    /// <summary>The standard panel: a light background with its title on a ribbon across the top edge.</summary>
    public static Panel RibbonPanel(string title, params ReadOnlySpan<UiElement?> children)
    {
        var panel = Make<Panel>("Panel").WithLook(Style.Panel).Padded((Style.PanelPadding, 76, Style.PanelPadding, Style.PanelPadding));
        panel.Arrange = Arrangement.Column;
        panel.Gap = Style.Gap;
        panel.WithChildren(children);
        panel.Put(Ribbon(title)).At(Anchors.Top).With(r => r.AnchorPivot = new(0.5f, 0.5f));
        return panel;
    }

    public static UiElement Ribbon(string title) =>
        Row(Text(title, Style.Ribbon).Named("Title"))
            .Named("Ribbon")
            .WithLook(Style.Coral)
            .Padded((70, 12))
            .With(r => r.MinWidth = 400)
            .Aligned(Justify.Center);

    /// <summary>A small square button with an icon.</summary>
    public static Button IconButton(string icon, Action? clicked, BoxLook? look = null) =>
        Button(ButtonLook.Bare, clicked, Picture(Icons.Of(icon), 68))
            .Named(icon)
            .WithLook(look ?? Style.Tile)
            .Sized(100, 100)
            .Padded(0)
            .With(b => b.MinHeight = 0);

    /// <summary>A small previous or next button.</summary>
    public static Button ArrowButton(bool toRight, Action? clicked) =>
        Button(ButtonLook.Bare, clicked, Chevron(toRight, 60))
            .Named(toRight ? "right" : "left")
            .WithLook(Style.Tile)
            .Sized(100, 100)
            .Padded(0)
            .With(b => b.MinHeight = 0);

    /// <summary>A white chevron that points left or right.</summary>
    public static UiElement Chevron(bool toRight, float size)
    {
        var look = new BoxLook
        {
            Fill = Color.White,
            Radius = size,
            ShadowColor = Style.Shade(0.3f),
            ShadowBlur = 6,
            ShadowOffset = 4,
        };
        UiElement Bar(int side) =>
            Make<UiElement>("Bar")
                .WithLook(look)
                .Sized(0.68f * size, 0.24f * size)
                .At(Anchors.Center, 0, side * 0.155f * size)
                .With(bar => bar.Transform.LocalAngles = new Vector3(0, 0, toRight ? -45 * side : 45 * side));
        return Stack(Bar(1), Bar(-1)).Named("Chevron").Sized(size, size);
    }

    /// <summary>The round button that closes a panel, at its upper right corner.</summary>
    public static Button CloseButton(Action? clicked) =>
        IconButton("cross", clicked, Style.Coral).Named("Close").Sized(92, 92).At(Anchors.TopRight, 18, 18);

    /// <summary>A button with a label and an optional icon before it.</summary>
    public static Button TextButton(string text, ButtonLook look, Action? clicked, string? icon = null) =>
        Button(look, clicked, icon == null ? null : Picture(Icons.Of(icon), 84), Text(text, Style.On(look)).With(t => t.Wraps = false))
            .Named(text);

    /// <summary>A number in a wide pill, with an icon on the left.</summary>
    public static UiElement Counter(string icon, double value) =>
        Row(
                Text(value.ToString("N0"), Style.Number).Growing().With(t => t.Wraps = false),
                Picture(Icons.Of(icon), 112).At(Anchors.Left, -26)
            )
            .Named(icon)
            .WithLook(Style.Pill)
            .Sized(Length.Auto, 88)
            .Padded((104, 0, 44, 0))
            .With(c => c.MinWidth = 240);

    /// <summary>A compact pill with an icon and a short label.</summary>
    public static UiElement Chip(Sprite? picture, string text, out Image icon, out Label label) =>
        Row(Picture(picture, 64).Out(out icon), Text(text, Style.Heading).With(t => t.Wraps = false).Out(out label))
            .Named("Chip")
            .WithLook(Style.Pill)
            .Padded((12, 4, 22, 4))
            .Spaced(6);

    /// <summary>An animated hand that taps on the element above it.</summary>
    public static UiElement PointingHand() =>
        Picture(Icons.Of("hand"), 130)
            .Named("Hand")
            .With(static hand => hand.Object.Add<Animator>(static a => a.Controller = HudStates.Hand));

    /// <summary>A round red badge with a number or symbol, at the top right corner of its parent.</summary>
    public static UiElement Badge(string text = "!") =>
        Row(Text(text, Style.OnBadge).With(t => t.Wraps = false))
            .Named("Badge")
            .WithLook(Style.Badge)
            .Padded((14, 2))
            .With(b => b.MinWidth = 52)
            .Aligned(Justify.Center)
            .At(Anchors.TopRight, 14, 14);

    /// <summary>A world-space sign, such as one above a building. It faces the camera or lies flat on the ground.</summary>
    /// <param name="position">Position relative to the parent.</param>
    /// <param name="isOverlay">Whether an upright sign is hidden with the raft's signs during close-ups and mini-games.</param>
    public static Canvas Sign(Transform parent, Vector3 position, UiElement content, bool liesFlat = false, bool isOverlay = true)
    {
        var sign = new SceneObject("Sign", parent).Add<Canvas>();
        sign.Kind = CanvasKind.World;
        sign.FacesCamera = !liesFlat;
        if (isOverlay && !liesFlat)
        {
            sign.Object.Layer = Layers.Of(SignLayer);
            sign.Object.Add<FadeUnderHud>(f => f.Content = content);
        }

        sign.Transform.LocalPosition = position;
        sign.Transform.LocalScale = new Vector3(Style.UnitInWorld);
        if (liesFlat)
            sign.Transform.LocalAngles = new Vector3(90, 0, 0);
        sign.Put(content);
        return sign;
    }
}

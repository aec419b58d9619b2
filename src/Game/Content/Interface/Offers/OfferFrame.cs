using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;
using static Driftrow.Widgets.Widget;

namespace Driftrow.Content.Interface;

/// <summary>The layout shared by all offers: a title, a picture beside the description, and a row of buttons below.</summary>
internal static class OfferFrame
{
    private const float Width = 940;

    /// <param name="title">The text on the ribbon.</param>
    /// <param name="picture">The picture at the left.</param>
    /// <param name="content">The elements beside the picture, from top to bottom.</param>
    /// <param name="buttons">Buttons of equal width, the decline button first.</param>
    public static Panel Of(string title, UiElement picture, ReadOnlySpan<UiElement?> content, params ReadOnlySpan<Button> buttons)
    {
        foreach (var button in buttons)
            button.EqualWidth();
        return RibbonPanel(
                title,
                Row(picture, Column(content).EqualWidth().Spaced(12)).Spaced(36).Padded((12, 0)),
                Row([.. buttons]).Spaced(Style.Gap)
            )
            .Spaced(40)
            .Wide(Width);
    }

    /// <summary>Moves the panel to the bottom of the screen, so that the subject of the offer stays visible.</summary>
    public static Panel AtBottom(this Panel panel) => panel.At(Anchors.Bottom, 0, 90);

    public static Label TitleOf(UiElement panel) => panel.Find<Label>("Title")!;

    /// <summary>Builds a button that starts a rewarded video.</summary>
    public static Button VideoButton(string text, Action clicked, out Image icon)
    {
        var button = TextButton(text, Style.Blue, clicked, "video");
        icon = button.GetInChildren<Image>()!;
        return button;
    }

    public static Button DeclineButton(string text, Action clicked) => TextButton(text, Style.Red, clicked);

    public static UiElement Portrait(string icon, out Image image, float size = 240) =>
        Stack(Picture(Icons.Of(icon), size * 0.78f).Out(out image)).Sized(size, size).WithLook(Style.Card);

    public static T BuildScreen<T>(string name, Panel panel, Button? backButton, Backdrop backdrop = Backdrop.Shade)
        where T : UIBaseScreen, new()
    {
        var screen = ScreenFrame.Of<T>(name, panel, backdrop: backdrop);
        screen.backButton = backButton ?? screen.backButton;
        return screen;
    }
}

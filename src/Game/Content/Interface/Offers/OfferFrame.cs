using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;
using static Driftrow.Widgets.Widget;

namespace Driftrow.Content.Interface;

/// <summary>The common shape of all offers: a title, a picture beside what it is about, and the answers below.</summary>
internal static class OfferFrame
{
    private const float Width = 940;

    /// <param name="title">On the ribbon.</param>
    /// <param name="picture">At the left.</param>
    /// <param name="content">Beside the picture, one below the other.</param>
    /// <param name="answers">Buttons that share the width, the way out first.</param>
    public static Panel Of(string title, UiElement picture, ReadOnlySpan<UiElement?> content, params ReadOnlySpan<Button> answers)
    {
        foreach (var answer in answers)
            answer.EqualWidth();
        return Ribboned(
                title,
                Row(picture, Column(content).EqualWidth().Spaced(12)).Spaced(36).Padded((12, 0)),
                Row([.. answers]).Spaced(Style.Gap)
            )
            .Spaced(40)
            .Wide(Width);
    }

    /// <summary>Below something that the player is to look at.</summary>
    public static Panel Low(this Panel panel) => panel.At(Anchors.Bottom, 0, 90);

    public static Label TitleOf(UiElement panel) => panel.Find<Label>("Title")!;

    /// <summary>A button for something that costs a video.</summary>
    public static Button Watch(string text, Action clicked, out Image icon)
    {
        var button = TextButton(text, Style.Blue, clicked, "video");
        icon = button.GetInChildren<Image>()!;
        return button;
    }

    public static Button Decline(string text, Action clicked) => TextButton(text, Style.Red, clicked);

    public static UiElement Portrait(string icon, out Image image, float size = 240) =>
        Stack(Picture(Icons.Of(icon), size * 0.78f).Out(out image)).Sized(size, size).WithLook(Style.Card);

    public static T Named<T>(string name, Panel panel, Button? wayOut, Backdrop backdrop = Backdrop.Shade)
        where T : UIBaseScreen, new()
    {
        var screen = ScreenFrame.Of<T>(name, panel, backdrop: backdrop);
        screen.backButton = wayOut ?? screen.backButton;
        return screen;
    }
}

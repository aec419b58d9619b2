/*
 * Builds two kinds of make-believe store window: a sheet with an install button, and a notice with
 * a text and a close button. Both go through Frame, which gives them their canvas order. The
 * caller supplies the actions, and closing is left to it.
 */
using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;
using static Driftrow.Widgets.Widget;

namespace Driftrow.Content.Interface;

/// <summary>Screens that simulate the phone's app store. They are built hidden and are drawn above ads.</summary>
public static class StoreScreens
{
    /// <summary>
    /// Comes to 310, which puts these screens above an ad's 300 and keeps them there if the ad's
    /// order changes.
    /// </summary>
    private const int Order = AdScreen.Order + 10;
    private const float Width = 940;

    public static UIBaseScreen Sheet(
        Texture? icon,
        string name,
        string genre,
        string slogan,
        bool isInstalled,
        Action install,
        Action close
    )
    {
        // Declared apart from its assignment because the click handler reaches the button through
        // ShowInstalled.
        Button? button = null;
        button = TextButton(
            "Install",
            Style.Green,
            () =>
            {
                // The caller's action runs first; if it throws, the button keeps its "Install"
                // caption and can be pressed again.
                install();
                ShowInstalled();
            }
        );
        // Has to follow the assignment above, since ShowInstalled uses the button.
        if (isInstalled)
            ShowInstalled();
        var panel = RibbonPanel(
                "Store",
                Row(
                        Picture(icon == null ? Icons.Of("gift") : new Sprite(icon), 250),
                        Column(Text(name, Style.Number), Text($"Vexmoor • {genre}", Style.Small), Text(slogan, Style.Body))
                            .Spaced(6)
                            .EqualWidth()
                    )
                    .Spaced(32)
                    .WithLook(Style.Card)
                    .Padded(28),
                Row(TextButton("Close", Style.Blue, close).EqualWidth(), button.EqualWidth()).Spaced(Style.Gap),
                Text("A make-believe store: nothing is downloaded.", Style.Small, TextAlign.Center)
            )
            .Wide(Width);
        return Frame("Store Sheet", panel);

        void ShowInstalled()
        {
            // Nothing in the sheet reverts this state; a sheet that offers the install again has
            // to be built anew.
            button!.Caption = "Installed";
            button.Interactable = false;
        }
    }

    public static UIBaseScreen Notice(string title, string text, Action close) =>
        Frame(
            "Store Notice",
            RibbonPanel(title, Text(text, Style.Heading, TextAlign.Center), TextButton("Close", Style.Blue, close)).Spaced(36).Wide(Width)
        );

    private static UIBaseScreen Frame(string name, UiElement panel) =>
        ScreenFrame.Of<UIBaseScreen>(name, panel).With(static screen => screen.Get<Canvas>()!.AsSystemView(Order));
}

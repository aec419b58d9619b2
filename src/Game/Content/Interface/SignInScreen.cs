/*
 * Lays out an account card, a purpose line, a fixed notice and a row of two buttons, and frames
 * them as a screen on a system-level canvas. The component keeps no state: each button runs the
 * delegate that the caller passed in, so any reaction to the choice has to be in those delegates.
 */
using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;
using static Driftrow.Widgets.Widget;

namespace Driftrow.Content.Interface;

/// <summary>The sign-in dialog of a simulated phone service. The caller closes it.</summary>
public sealed class SignInScreen : UIBaseScreen
{
    private const int SortOrder = 190;

    /// <summary>Builds the screen, initially hidden. The back key cancels.</summary>
    public static SignInScreen Build(string service, string account, string purpose, Action confirmed, Action cancelled)
    {
        // Rich text is turned off for the account, so markup characters in it appear as typed
        // instead of styling the label.
        var accountCard = Row(
            Stack(Picture(Icons.Of("bear"), 120).At(Anchors.Center)).WithLook(Style.Tile with { Radius = 200 }).Sized(168, 168),
            Column(
                    Text("Continue as", Style.Body with { Color = Style.InkSoft }),
                    Text(account, Style.Number with { Size = 52 }).With(t => t.IsRich = false)
                )
                .EqualWidth()
                .Spaced(0)
        );
        var window = RibbonPanel(
            service,
            accountCard.WithLook(Style.Card).Padded((32, 28)).Spaced(32),
            Text(purpose, Style.Heading, TextAlign.Center),
            Text(
                "This account is make-believe.\nNothing leaves this computer.",
                Style.Body with
                {
                    Color = Style.InkSoft,
                },
                TextAlign.Center
            ),
            Row(
                    TextButton("Cancel", Style.Blue, cancelled).Named("Close").EqualWidth(),
                    TextButton("Sign in", Style.Green, confirmed).EqualWidth()
                )
                .Spaced(Style.Gap)
                .WithMargin((0, 12, 0, 0))
        );
        var screen = ScreenFrame.Of<SignInScreen>("Sign In", window.Wide(940));
        // At 190 it sorts below TestBanner at 250 and TestAd at 300.
        screen.Get<Canvas>()!.AsSystemView(SortOrder);
        return screen;
    }
}

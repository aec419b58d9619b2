/*
 * Assembles the panel for choosing a mini-game: a ribbon panel with an empty row for buttons, a
 * close button, and a template from which the buttons can be made. Build wires these into a
 * UIMinigameActivationScreen and returns it; no game is listed here, so the row has to be filled
 * later.
 */
using Driftrow.Content.Interface;
using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;
using static Driftrow.Widgets.Widget;

namespace Driftrow.Content.MiniGames;

/// <summary>
/// Builds the screen on which the player picks a mini-game. It is at the bottom of the window and does not block walking.
/// </summary>
internal static class MinigameMenu
{
    private const float ButtonWidth = 330;

    /// <summary>
    /// The icon and the texts start empty, and the badges and the pointing hand start hidden, so a
    /// new button shows nothing about a game until it is filled in. The parts carry names to tell
    /// them apart.
    /// </summary>
    private static readonly Template button = new(
        "Mini-game Button",
        static () =>
        {
            var inner = Stack(
                    Picture(null, 170).Named("Icon"),
                    Stack(Picture(Icons.Of("video"), 72))
                        .Named("RV")
                        .Sized(104, 104)
                        .WithLook(Style.Pill)
                        .At(Anchors.TopRight, 56, 46)
                        .Hidden(),
                    Row(Picture(Icons.Of("clock"), 44), Text("", Style.Body).With(static t => t.Wraps = false))
                        .Named("Wait")
                        .WithLook(Style.Pill)
                        .Padded((16, 6, 22, 6))
                        .Spaced(8)
                        .At(Anchors.Bottom, 0, -14)
                        .Hidden()
                )
                .Named("Inner")
                .Sized(ButtonWidth - 90, 210)
                .WithLook(Style.Card);
            var title = Text("", Style.On(Style.Blue) with { Size = 48 }, TextAlign.Center)
                .Named("Title")
                .With(static t => t.Wraps = false);
            // No click action is given here, hence the null.
            return Button(Style.Blue, null, inner, title, PointingHand().Named("Helper").At(Anchors.BottomRight, 44, -50).Hidden())
                .With(static b => b.Arrange = Arrangement.Column)
                .Aligned(Justify.Center, Align.Center)
                .Wide(ButtonWidth)
                .Padded((16, 36, 16, 30))
                .Object;
        }
    );

    public static UIMinigameActivationScreen Build()
    {
        // Declared before the panel because the close button's lambda captures it. The lambda
        // reads the variable only on a click, after it has been assigned below.
        UIMinigameActivationScreen? screen = null;
        var buttons = Row().Spaced(36).Aligned(Justify.Center);
        var panel = RibbonPanel("Let's play!", buttons)
            .Padded((Style.PanelPadding, 96, Style.PanelPadding, 48))
            .Wide(800)
            .At(Anchors.Bottom, 0, 70);
        panel.Object.Add<MoveAsideWhenWide>().Object.Add<ForwardDragToJoystick>();
        panel.WithChildren(CloseButton(() => screen!.Hide()));

        screen = ScreenFrame.Of<UIMinigameActivationScreen>("Mini-game Choice", panel, backdrop: Backdrop.None);
        // The screen receives the row itself, so buttons put into this object are laid out with
        // its spacing and centring.
        screen.buttonHolder = buttons.Object;
        screen.activationButtonTemplate = button;
        return screen;
    }
}

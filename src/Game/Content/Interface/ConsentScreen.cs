/*
 * Shows one of two pages in the same window and reports the player's answer through events. Build
 * makes an empty window; ShowQuestion or ShowChoices then fills and shows it, and either can
 * replace the other while the dialog is open. Choice builds the rows that the caller passes to
 * ShowChoices. The screen stores no answers itself: each switch reports to its own callback.
 */
using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;
using static Driftrow.Widgets.Widget;

namespace Driftrow.Content.Interface;

/// <summary>
/// The data consent dialog: either a single accept/decline question, or a switch for each purpose. The caller handles its events and closes
/// it.
/// </summary>
public sealed class ConsentScreen : UIBaseScreen
{
    private const int AboveScreens = 200;
    private const float WindowWidth = 940;

    private static readonly TextLook linkLook = Style.Heading with { Color = Style.Deep };

    /// <summary>
    /// The fixed outer element whose content each page replaces, so canvas and screen survive a
    /// change of page.
    /// </summary>
    private UiElement window = null!;

    public event Action? Accepted;

    public event Action? Declined;

    public event Action? CustomizeRequested;

    /// <summary>Raised when the player saves the settings of the switches.</summary>
    public event Action? ChoicesSaved;

    public event Action? BackRequested;

    /// <summary>Builds the screen, initially empty and hidden.</summary>
    public static ConsentScreen Build()
    {
        var window = Stack().Wide(WindowWidth);
        var screen = ScreenFrame.Of<ConsentScreen>("Consent", window);
        screen.Get<Canvas>()!.AsSystemView(AboveScreens);
        screen.window = window;
        return screen;
    }

    /// <summary>Builds the row with the switch for one data-use purpose.</summary>
    public static UiElement Choice(string name, string purpose, bool isOn, Action<bool> changed)
    {
        var toggle = Make<Toggle>(name)
            .EqualWidth()
            .WithChildren(Column(Text(name, Style.Heading), Text(purpose, Style.Small)).EqualWidth().Spaced(2));
        // Set before the callback is attached, so the starting value is not reported as a change
        // by the player.
        toggle.IsOn = isOn;
        toggle.Changed.AddPersistent(changed);
        return Row(toggle).WithLook(Style.Card).Padded((32, 18, 28, 24));
    }

    /// <summary>
    /// Accept, Decline and the link each raise only their event; the page stays open until the
    /// caller reacts, for example with ShowChoices after CustomizeRequested.
    /// </summary>
    public void ShowQuestion() =>
        Show(
            RibbonPanel(
                "Ahoy!",
                Seascape.Of(300),
                Text("May we use some of your data?", Style.Heading, TextAlign.Center),
                Text(
                    "It helps us improve the game and show ads that suit you. You can change this in the settings.",
                    Style.Body,
                    TextAlign.Center
                ),
                Row(
                        TextButton("Decline", Style.Blue, () => Declined?.Invoke()).EqualWidth(),
                        TextButton("Accept", Style.Green, () => Accepted?.Invoke()).EqualWidth()
                    )
                    .Spaced(Style.Gap)
                    .WithMargin((0, 12, 0, 0)),
                Button(ButtonLook.Bare, () => CustomizeRequested?.Invoke(), Text("Let me choose", linkLook))
                    .With(b =>
                    {
                        // Lifts the button's minimum height, so that the link takes only the room
                        // of its text.
                        b.MinHeight = 0;
                        b.AlignSelf = Align.Center;
                    })
            )
        );

    /// <summary>
    /// "Save" carries no values: the callbacks given to Choice have already received each change.
    /// "Accept all" raises the same event as the question page and does not move the switches.
    /// </summary>
    public void ShowChoices(IEnumerable<UiElement> choices) =>
        Show(
            RibbonPanel(
                    "Your data",
                    Column([.. choices]).Spaced(16),
                    Row(
                            TextButton("Save", Style.Blue, () => ChoicesSaved?.Invoke()).EqualWidth(),
                            TextButton("Accept all", Style.Green, () => Accepted?.Invoke()).EqualWidth()
                        )
                        .Spaced(Style.Gap)
                )
                .WithChildren(CloseButton(() => BackRequested?.Invoke()))
        );

    protected override void OnFrame()
    {
        // Covers both pages, so the back key raises BackRequested on the question too, although
        // that page has no close button.
        if (isShowing && Get<Canvas>()!.BackPressed)
            BackRequested?.Invoke();
    }

    private void Show(UiElement content)
    {
        // The window is a stack, so without clearing it the new page would lie on top of the old
        // one.
        window.Clear();
        window.Put(content.Wide(WindowWidth));
        Show();
    }
}

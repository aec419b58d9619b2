using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;
using static Driftrow.Widgets.Widget;

namespace Driftrow.Content.MiniGames;

/// <summary>The UI elements that the screens of all mini-games share.</summary>
internal static class MinigameScreens
{
    /// <summary>The sort order: above the HUD, below dialogs.</summary>
    private const int Order = 5;

    /// <summary>Builds a screen that fills the window and does not block pointer input to the game.</summary>
    /// <param name="name">Name of the screen's object.</param>
    /// <param name="content">The screen's elements, each placed by its anchors.</param>
    /// <param name="panels">Boolean animator parameters; each shows and hides the element of the same name.</param>
    public static T Frame<T>(string name, ReadOnlySpan<UiElement?> content, params string[] panels)
        where T : UIBaseScreen, new()
    {
        var screen = ScreenFrame.Of<T>(name, Stack(content).Filling(), Order, Backdrop.None);
        screen.Get<Animator>()!.Controller = MinigameScreenStates.With(panels);
        return screen;
    }

    /// <summary>Builds the two collect buttons at the bottom of the screen.</summary>
    /// <param name="collect">The click handler; receives true for the video button.</param>
    /// <param name="videoButton">The button with the video.</param>
    /// <param name="name">The element's name, which is also the animator parameter that shows it.</param>
    /// <param name="videoText">Caption of the button with the video.</param>
    /// <param name="plainText">Caption of the button without the video.</param>
    public static UiElement CollectButtons(
        Action<bool> collect,
        out Button videoButton,
        string name = "CollectButton",
        string videoText = "Collect x3",
        string plainText = "Collect"
    ) =>
        Column(
                TextButton(videoText, Style.Blue, () => collect(true), "video").High(150).Out(out videoButton),
                TextButton(plainText, Style.Green, () => collect(false))
            )
            .Named(name)
            .Wide(620)
            .Spaced(Style.Gap)
            .At(Anchors.Bottom, 0, 110)
            .With(static buttons => buttons.Object.Add<Interface.MoveAsideWhenWide>());

    /// <summary>Builds an instruction label in large outlined text.</summary>
    public static Label Hint(string text) => Text(text, Style.Title with { Size = 68 }, TextAlign.Center).With(static t => t.Wraps = false);

    /// <summary>A pill with an icon and a large number.</summary>
    public static UiElement Total(string icon, out Label number) =>
        Row(Picture(Icons.Of(icon), 110), Text("", Style.Number with { Size = 84 }).With(static t => t.Wraps = false).Out(out number))
            .WithLook(Style.Pill)
            .Padded((26, 12, 52, 12))
            .Spaced(18);
}

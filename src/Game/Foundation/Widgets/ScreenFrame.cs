using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Widgets;

/// <summary>Builds the structure common to all screens: a canvas, a backdrop over the game, and a window above it.</summary>
public static class ScreenFrame
{
    /// <summary>Builds a screen around its window, hidden until it is shown. The back key presses its close button.</summary>
    /// <param name="name">Name of the screen's object.</param>
    /// <param name="window">The screen's content, positioned by its anchors; centred by default.</param>
    /// <param name="order">The sort order; higher screens are drawn above lower ones.</param>
    /// <param name="backdrop">The backdrop between the window and the game.</param>
    public static T Of<T>(string name, UiElement window, int order = 10, Backdrop backdrop = Backdrop.Shade)
        where T : UIBaseScreen, new()
    {
        var canvas = Make<Canvas>(name);
        canvas.SortOrder = order;
        window.Object.Name = "Window";
        var panel = canvas.Put(Stack(BuildBackdrop(backdrop), window)).Named("Panel").Filling();
        canvas.Object.Add<Animator>(a => a.Controller = InterfaceStates.Screen);
        return canvas.Object.Add<T>(screen =>
        {
            screen.panel = panel.Object;
            screen.backButton = canvas.Find<Button>("Close");
            screen.coversGame = backdrop != Backdrop.None;
        });
    }

    /// <summary>Builds the backdrop, which extends beyond the canvas so that no edge is left uncovered.</summary>
    private static UiElement? BuildBackdrop(Backdrop backdrop) =>
        backdrop == Backdrop.None
            ? null
            : Make<UiElement>("Backdrop")
                .WithLook(backdrop == Backdrop.Shade ? Style.ShadeOverGame : BoxLook.None)
                .CatchingPointer()
                .Filling(-500);
}

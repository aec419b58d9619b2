using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Widgets;

/// <summary>The frame of every screen: a canvas, a shade over the game, and the window that pops up above it.</summary>
public static class ScreenFrame
{
    /// <summary>Builds a screen around its window, hidden until it is shown. The back key presses its close button.</summary>
    /// <param name="name">Name of the screen's object.</param>
    /// <param name="window">What the player sees, placed by its anchors; the middle unless it says otherwise.</param>
    /// <param name="order">Screens of a higher order lie above those of a lower one.</param>
    /// <param name="backdrop">What lies between the window and the game.</param>
    public static T Of<T>(string name, UiElement window, int order = 10, Backdrop backdrop = Backdrop.Shade)
        where T : UIBaseScreen, new()
    {
        var canvas = Make<Canvas>(name);
        canvas.SortOrder = order;
        window.Object.Name = "Window";
        var panel = canvas.Put(Stack(Behind(backdrop), window)).Named("Panel").Filling();
        canvas.Object.Add<Animator>(a => a.Controller = InterfaceStates.Screen);
        return canvas.Object.Add<T>(screen =>
        {
            screen.panel = panel.Object;
            screen.backButton = canvas.Find<Button>("Close");
            screen.coversGame = backdrop != Backdrop.None;
        });
    }

    /// <summary>It reaches beyond the window, so that no edge stays bright.</summary>
    private static UiElement? Behind(Backdrop backdrop) =>
        backdrop == Backdrop.None
            ? null
            : Make<UiElement>("Backdrop")
                .WithLook(backdrop == Backdrop.Shade ? Style.ShadeOverGame : BoxLook.None)
                .CatchingPointer()
                .Filling(-500);
}

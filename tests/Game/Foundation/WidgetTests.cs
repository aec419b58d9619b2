/*
 * Checks a framed pop-up screen over another canvas, from opening to closing. The headless app's
 * visible text and its clicks stand for what a player can see and reach.
 */
using Driftrow.Engine.Headless;
using Driftrow.Engine.Ui;
using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;
using static Driftrow.Widgets.Widget;

namespace Driftrow.Tests.Foundation;

public sealed class WidgetTests : IDisposable
{
    private readonly HeadlessApp app = new();

    public void Dispose() => app.Dispose();

    [Fact]
    public void A_framed_screen_pops_up_over_a_shade_and_closes()
    {
        var clicks = 0;
        var below = Make<Canvas>().Put(TextButton("Below", Style.Green, () => clicks++));
        // Declared first because the close button's callback captures the variable before the
        // screen exists.
        UIBaseScreen? screen = null;
        screen = ScreenFrame.Of<UIBaseScreen>(
            "Shop",
            RibbonPanel("Shop", Text("Fresh fish")).WithChildren(CloseButton(() => screen!.Hide()))
        );
        app.Step();
        Assert.Equal("[Below]", app.ScreenText);

        screen.Show();
        app.Run(0.5);
        Assert.Equal("[Below]\nFresh fish\nShop\n[Close]", app.ScreenText);
        // The button below is covered while the screen is open, so a click on it must fail and
        // clicks stays at 0.
        Assert.Throws<InvalidOperationException>(() => app.ClickOn("Below"));
        app.ClickOn("Close");
        app.Run(0.5);
        Assert.False(screen.isVisible);
        app.ClickOn("Below");
        Assert.Equal(1, clicks);
        Assert.True(below.IsUsable);
    }
}

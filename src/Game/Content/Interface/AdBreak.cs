/*
 * Puts the ad announcement on a canvas of its own and hands the number label to an AdCountdown
 * component on that canvas. The text ":03" is only the label's initial content.
 */
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.Interface;

/// <summary>The countdown at the top of the screen that announces an ad.</summary>
public static class AdBreak
{
    private const int AboveScreens = 100;

    public static void Build()
    {
        var canvas = Make<Canvas>("Ad Break");
        canvas.SortOrder = AboveScreens;
        canvas
            .Put(Row(Text("Ad break in", Style.Heading), Text(":03", Style.Number).Out(out var timer)))
            .WithLook(Style.Pill)
            .Padded((48, 10))
            .Spaced(20)
            .At(Anchors.Top, 0, -180);
        canvas.Object.Add<AdCountdown>(countdown => countdown.timer = timer);
    }
}

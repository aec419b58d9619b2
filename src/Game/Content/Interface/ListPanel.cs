using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;
using static Driftrow.Widgets.Widget;

namespace Driftrow.Content.Interface;

/// <summary>Builds a list screen at the bottom of the window. The player can keep walking while it is open.</summary>
internal static class ListPanel
{
    private const float Bottom = 20;

    public static T Screen<T>(string name, string title, out Panel panel)
        where T : UIListScreen, new()
    {
        T? screen = null;
        var rows = Make<ScrollView>("Rows").Growing();
        rows.Inside.Gap = Style.Gap;
        panel = RibbonPanel(title, rows).Padded((Style.PanelPadding, 92, Style.PanelPadding, 53)).Wide(1016).At(Anchors.Bottom, 0, Bottom);
        panel.Object.Add<MoveAsideWhenWide>().Object.Add<ForwardDragToJoystick>();
        panel.WithChildren(CloseButton(() => screen!.OnClickClose()));
        screen = ScreenFrame.Of<T>(name, panel, backdrop: Backdrop.None);
        screen.box = panel;
        screen.scroll = rows;
        return screen;
    }
}

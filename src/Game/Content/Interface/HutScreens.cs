using Driftrow.Widgets;
using static Driftrow.Engine.Ui.Building;
using static Driftrow.Widgets.Widget;

namespace Driftrow.Content.Interface;

/// <summary>The menus of the three huts: a panel below the player, with a row for each thing that can be bought.</summary>
public static partial class HutScreens
{
    private const float Bottom = 40;

    public static UISaleShopScreen Sale()
    {
        var screen = Menu<UISaleShopScreen>("Sale Screen", "Market", out var panel);
        screen.items = new ListRows<UISaleShopUpgrade>(saleRow, screen.scroll.Inside.Transform);
        screen.currentShopTitle = panel.Find<Label>("Title")!;
        var left = Neighbour("left", screen.PreviousShop, out screen.leftShop);
        var right = Neighbour("right", screen.NextShop, out screen.rightShop);
        panel.Put(Row(left, Space(), right)).At(Anchors.TopEdge, 0, 170).Out(out var swap);
        screen.UIShopSwapButtons = swap.Object;
        return screen;
    }

    public static UICraftScreen Craft()
    {
        var screen = Menu<UICraftScreen>("Craft Screen", "Workshop", out _);
        screen.items = new ListRows<UICraftUpgrade>(craftRow, screen.scroll.Inside.Transform);
        return screen;
    }

    public static UIWarehouseScreen Warehouse()
    {
        var screen = Menu<UIWarehouseScreen>("Warehouse Screen", "Warehouse", out _);
        screen.items = new ListRows<UIWarehouseUpgrade>(warehouseRow, screen.scroll.Inside.Transform);
        return screen;
    }

    private static T Menu<T>(string name, string title, out Panel panel) where T : UIHutScreen, new()
    {
        T? screen = null;
        var rows = Make<ScrollView>("Rows").Growing();
        rows.Inside.Gap = Style.Gap;
        panel = Ribboned(title, rows).Padded((Style.PanelPadding, 92, Style.PanelPadding, 53)).Wide(1016).At(Anchors.Bottom, 0, Bottom);
        panel.Filled(CloseButton(() => screen!.OnClickClose()));
        screen = ScreenFrame.Of<T>(name, panel, isShaded: false);
        (screen.box, screen.scroll) = (panel, rows);
        return screen;
    }

    private static Button Neighbour(string arrow, Action clicked, out Label name) =>
        Button(Style.Blue, clicked, Picture(Icons.Of(arrow), 60), Text("", Style.On(Style.Blue) with { Size = 40 }).With(static t => t.Wraps = false).Out(out name)).Named(arrow);
}

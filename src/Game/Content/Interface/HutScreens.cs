using static Driftrow.Engine.Ui.UiBuilder;
using static Driftrow.Widgets.Widget;

namespace Driftrow.Content.Interface;

/// <summary>The menus of the three huts: a panel at the bottom of the screen, with a row for each upgrade.</summary>
public static partial class HutScreens
{
    public static UISaleShopScreen Sale()
    {
        var screen = ListPanel.Screen<UISaleShopScreen>("Sale Screen", "Market", out var panel);
        screen.items = new ListRows<UISaleShopUpgrade>(saleRow, screen.scroll.Inside.Transform);
        screen.currentShopTitle = panel.Find<Label>("Title")!;
        var left = SwitchShopButton(toRight: false, screen.PreviousShop, out screen.leftShop);
        var right = SwitchShopButton(toRight: true, screen.NextShop, out screen.rightShop);
        panel.Put(Row(left, Space(), right)).At(Anchors.TopEdge, 0, 170).Out(out var swap);
        screen.UIShopSwapButtons = swap.Object;
        return screen;
    }

    public static UICraftScreen Craft()
    {
        var screen = ListPanel.Screen<UICraftScreen>("Craft Screen", "Workshop", out _);
        screen.items = new ListRows<UICraftUpgrade>(craftRow, screen.scroll.Inside.Transform);
        return screen;
    }

    public static UIWarehouseScreen Warehouse()
    {
        var screen = ListPanel.Screen<UIWarehouseScreen>("Warehouse Screen", "Barn", out _);
        screen.items = new ListRows<UIWarehouseUpgrade>(warehouseRow, screen.scroll.Inside.Transform);
        return screen;
    }

    /// <summary>Builds the button that switches to the previous or next shop, with an arrow on that side.</summary>
    private static Button SwitchShopButton(bool toRight, Action clicked, out Label name)
    {
        Text("", Style.On(Style.Blue) with { Size = 40 }).With(static t => t.Wraps = false).Out(out name);
        var arrow = Chevron(toRight, 44);
        return Button(Style.Blue, clicked, toRight ? [name, arrow] : [arrow, name]).Named(toRight ? "right" : "left");
    }
}

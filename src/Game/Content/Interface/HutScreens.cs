using Driftrow.Widgets;
using static Driftrow.Engine.Ui.Building;

namespace Driftrow.Content.Interface;

/// <summary>The menus of the three huts: a panel below the player, with a row for each thing that can be bought.</summary>
public static partial class HutScreens
{
    public static UISaleShopScreen Sale()
    {
        var screen = ListPanel.Screen<UISaleShopScreen>("Sale Screen", "Market", out var panel);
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
        var screen = ListPanel.Screen<UICraftScreen>("Craft Screen", "Workshop", out _);
        screen.items = new ListRows<UICraftUpgrade>(craftRow, screen.scroll.Inside.Transform);
        return screen;
    }

    public static UIWarehouseScreen Warehouse()
    {
        var screen = ListPanel.Screen<UIWarehouseScreen>("Warehouse Screen", "Warehouse", out _);
        screen.items = new ListRows<UIWarehouseUpgrade>(warehouseRow, screen.scroll.Inside.Transform);
        return screen;
    }

    private static Button Neighbour(string arrow, Action clicked, out Label name) =>
        Button(Style.Blue, clicked, Picture(Icons.Of(arrow), 60), Text("", Style.On(Style.Blue) with { Size = 40 }).With(static t => t.Wraps = false).Out(out name)).Named(arrow);
}

using Driftrow.Widgets;
using static Driftrow.Engine.Ui.Building;

namespace Driftrow.Content.World;

/// <summary>Tells above a hut what it holds.</summary>
internal static class StockSign
{
    private static readonly Template item = new("Item", static () =>
    {
        var pill = Row(Picture(null, 64).Out(out var icon), Text("", Style.Heading).With(static t => t.Wraps = false).Out(out var amount))
            .Dressed(Style.Pill).Padded((12, 4, 22, 4)).Spaced(6);
        return pill.Object.Add<UIInventoryDisplayItem>(i => (i.icon, i.amount) = (icon, amount)).Object;
    });

    public static UIInventoryDisplay Above(Transform hut, Vector3 place)
    {
        var rows = Column().Spaced(8).Aligned(Spread.End, Align.Center);
        var sign = Widget.Sign(hut, place, rows);
        sign.Pivot = new Vector2(0.5f, 0);
        return sign.Object.Add<UIInventoryDisplay>(d => d.list = new ListRows<UIInventoryDisplayItem>(item, rows.Transform));
    }
}

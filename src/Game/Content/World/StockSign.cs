using Driftrow.Content.Interface;
using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.World;

/// <summary>Builds the sign above a hut that lists its stock.</summary>
internal static class StockSign
{
    private const float ReadingDistance = 7;
    private const int AbovePrompts = 1;

    public static UIInventoryDisplay Above(Transform hut, Vector3 place)
    {
        var rows = Column().Spaced(4).Aligned(Justify.End, Align.Center);
        var sign = Widget.Sign(hut, place, rows);
        sign.Pivot = new Vector2(0.5f, 0);
        sign.SortOrder = AbovePrompts;
        sign.Object.Add<VisibleInRange>(static s =>
        {
            s.Furthest = ReadingDistance;
            s.IsForFront = true;
        });
        return sign.Object.Add<UIInventoryDisplay>(d => d.list = new ListRows<UIInventoryDisplayItem>(ItemChip.Template, rows.Transform));
    }
}

using Driftrow.Content.Interface;
using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.World;

/// <summary>Builds the sign above a hut that lists its stock.</summary>
internal static class StockSign
{
    private const float ReadingDistance = 7;

    /// <summary>Above the price tags of the tiles behind the hut.</summary>
    private const int SortOrder = 3;

    public static UIInventoryDisplay Build(Transform hut, Vector3 position)
    {
        var rows = Column().Spaced(4).Aligned(Justify.End, Align.Center);
        var sign = Widget.Sign(hut, position, rows);
        sign.Pivot = new Vector2(0.5f, 0);
        sign.SortOrder = SortOrder;
        sign.Object.Add<VisibleInRange>(static s =>
        {
            s.MaxDistance = ReadingDistance;
            s.HidesWhenPlayerBehind = true;
        });
        return sign.Object.Add<UIInventoryDisplay>(d => d.list = new ListRows<UIInventoryDisplayItem>(ItemChip.Template, rows.Transform));
    }
}

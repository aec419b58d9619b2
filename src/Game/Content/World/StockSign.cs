using Driftrow.Content.Interface;
using Driftrow.Widgets;
using static Driftrow.Engine.Ui.Building;

namespace Driftrow.Content.World;

/// <summary>Tells above a hut what it holds, to a player who is near.</summary>
internal sealed class StockSign : Component
{
    private const float ReadingDistance = 6.5f;

    private Canvas sign = null!;

    public static UIInventoryDisplay Above(Transform hut, Vector3 place)
    {
        var rows = Column().Spaced(4).Aligned(Spread.End, Align.Center);
        var sign = Widget.Sign(hut, place, rows);
        sign.Pivot = new Vector2(0.5f, 0);
        sign.Object.Add<StockSign>(s => s.sign = sign);
        return sign.Object.Add<UIInventoryDisplay>(d => d.list = new ListRows<UIInventoryDisplayItem>(ItemChip.Template, rows.Transform));
    }

    protected override void OnFrame() =>
        sign.Enabled = Player.instance is { } player && Vector3.Distance(player.Transform.Position, Transform.Parent!.Position) < ReadingDistance;
}

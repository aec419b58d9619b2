using Driftrow.Widgets;

namespace Driftrow.Content.Interface;

/// <summary>The chip that shows a resource's icon and amount in inventory lists.</summary>
internal static class ItemChip
{
    public static readonly Template Template = new(
        "Item",
        static () =>
            Widget
                .Chip(null, "", out var icon, out var amount)
                .Object.Add<UIInventoryDisplayItem>(i =>
                {
                    i.icon = icon;
                    i.amount = amount;
                })
                .Object
    );
}

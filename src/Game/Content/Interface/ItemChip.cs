using Driftrow.Widgets;

namespace Driftrow.Content.Interface;

/// <summary>A resource with its amount, as lists of goods show it.</summary>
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

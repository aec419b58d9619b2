/*
 * Watches the number of rows in the inventory list and restyles them when it changes. Up to seven
 * rows get the full size, and from the eighth on all of them switch to the compact one.
 */
namespace Driftrow.Content.Interface;

/// <summary>Shrinks the rows of the HUD's inventory list when there are many, so that all of them fit into one narrow column.</summary>
internal sealed class CompactInventoryRows : Component
{
    private const int MaxFullSizeRows = 7;

    private static readonly ChipSize full = new(64, Style.Heading, (12, 4, 22, 4), Style.Pill, 10);
    private static readonly ChipSize compact = new(
        42,
        Style.Body with
        {
            Size = 32,
        },
        (10, 1, 16, 1),
        Style.Pill with
        {
            BorderWidth = 3,
            ShadowBlur = 6,
            ShadowOffset = 3,
        },
        4
    );

    /// <summary>
    /// The row count at the last styling. It starts at 0, so an empty list needs no work and the
    /// first row triggers a pass.
    /// </summary>
    private int styledRows;

    protected override void OnLateFrame()
    {
        var rows = Get<UIInventoryDisplay>()!.list.Shown;
        if (rows.Count == styledRows)
            return;
        styledRows = rows.Count;

        var size = rows.Count > MaxFullSizeRows ? compact : full;
        Get<UiElement>()!.Gap = size.Gap;
        // Restyles every row even if the size stays the same: going from 3 to 4, the added row
        // still needs its look.
        foreach (var row in rows)
        {
            row.icon.SetSize(size.Icon, size.Icon);
            row.amount.TextLook = size.Text;
            var chip = row.Get<UiElement>()!;
            chip.Padding = size.Padding;
            chip.Look = size.Look;
        }
    }

    private sealed record ChipSize(float Icon, TextLook Text, Edges Padding, BoxLook Look, float Gap);
}

/*
 * Places the children that don't float in cells of one size, filling each row before the next.
 * ColumnsIn settles the number of columns, and Cell derives the size from it, taking CellSize
 * where set and otherwise the width or the tallest child. Height and Arrange use both helpers in
 * this order, so they agree when given the same width.
 */
using System.Numerics;

namespace Driftrow.Engine.Ui;

/// <summary>Lays out children in equal cells, row by row.</summary>
internal static class GridLayout
{
    public static float Width(UiElement box)
    {
        var count = Count(box);
        var cell = box.CellSize.X;
        // Without a set cell width, the widest child including its margins decides.
        if (cell <= 0)
        {
            foreach (var child in box.ChildElements)
            {
                if (!child.Floats)
                    cell = Math.Max(cell, child.PreferredWidth(float.PositiveInfinity) + child.Margin.Horizontal);
            }
        }

        // Counts no more columns than there are children, so empty ones take no width.
        var columns = box.Columns > 0 ? Math.Min(box.Columns, count) : count;
        // Each column brings a gap and the last one is taken off: 3 columns of 50 with gap 10 give
        // 3 * 60 - 10 = 170.
        return columns == 0 ? 0 : (columns * (cell + box.Gap)) - box.Gap;
    }

    public static float Height(UiElement box, float width)
    {
        var count = Count(box);
        if (count == 0)
            return 0;
        var columns = ColumnsIn(box, width);
        // Rounds up, so a partly filled row counts: 7 children in 3 columns give 9 / 3 = 3 rows.
        var rows = (count + columns - 1) / columns;
        return (rows * (Cell(box, width, columns).Y + RowGap(box))) - RowGap(box);
    }

    public static void Arrange(UiElement box, Vector2 available)
    {
        var columns = ColumnsIn(box, available.X);
        var cell = Cell(box, available.X, columns);
        // Covers the occupied columns only, so a single short row is aligned as a group.
        var used = (Math.Min(columns, Math.Max(1, Count(box))) * (cell.X + box.Gap)) - box.Gap;
        // The spare width is kept at 0 or more, so a grid that is too wide starts at the left and
        // runs over on the right.
        var start = RowLayout.Offset(box.AlignItems ?? Align.Center, Math.Max(0, available.X - used));
        var index = 0;
        foreach (var child in box.ChildElements)
        {
            if (child.Floats)
                continue;
            // The remainder is the column and the whole quotient the row: index 5 in 3 columns
            // lands in column 2, row 1, both counted from 0.
            var corner = new Vector2(start + (index % columns * (cell.X + box.Gap)), index / columns * (cell.Y + RowGap(box)));
            var margin = new Vector2(child.Margin.Left, child.Margin.Top);
            // The child fills its cell less its margins; its own width and alignment are not
            // consulted.
            child.SetLayoutRect(new Vector2(box.Padding.Left, box.Padding.Top) + corner + margin, cell - child.Margin.Sum, box);
            index++;
        }
    }

    private static float RowGap(UiElement box) => box.RowGap ?? box.Gap;

    private static int Count(UiElement box)
    {
        var count = 0;
        foreach (var child in box.ChildElements)
            count += child.Floats ? 0 : 1;
        return count;
    }

    private static int ColumnsIn(UiElement box, float width)
    {
        if (box.Columns > 0)
            return box.Columns;
        var cell = box.CellSize.X;
        // The extra gap makes up for the last column having none, and 0.01 keeps rounding from
        // losing a column that just fits: 180.01 / 60 gives 3. At least 1 is returned, as callers
        // divide by it.
        return cell <= 0 ? Math.Max(1, Count(box)) : Math.Max(1, (int)((width + box.Gap + 0.01f) / (cell + box.Gap)));
    }

    private static Vector2 Cell(UiElement box, float width, int columns)
    {
        // The inverse of the width sum: (170 + 10) / 3 - 10 = 50.
        var cellWidth = box.CellSize.X > 0 ? box.CellSize.X : Math.Max(0, (width + box.Gap) / columns - box.Gap);
        var cellHeight = box.CellSize.Y;
        if (cellHeight > 0)
            return new Vector2(cellWidth, cellHeight);
        foreach (var child in box.ChildElements)
        {
            if (child.Floats)
                continue;
            var height = child.PreferredHeight(cellWidth - child.Margin.Horizontal, float.PositiveInfinity);
            cellHeight = Math.Max(cellHeight, height + child.Margin.Vertical);
        }

        return new Vector2(cellWidth, cellHeight);
    }
}

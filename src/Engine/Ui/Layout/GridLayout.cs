using System.Numerics;

namespace Driftrow.Engine.Ui;

/// <summary>Lays out children in equal cells, row by row.</summary>
internal static class GridLayout
{
    public static float Width(UiElement box)
    {
        var count = Count(box);
        var cell = box.CellSize.X;
        if (cell <= 0)
        {
            foreach (var part in box.Parts)
            {
                if (!part.Floats)
                    cell = Math.Max(cell, part.WantedWidth(float.PositiveInfinity) + part.Margin.Horizontal);
            }
        }

        var columns = box.Columns > 0 ? Math.Min(box.Columns, count) : count;
        return columns == 0 ? 0 : (columns * (cell + box.Gap)) - box.Gap;
    }

    public static float Height(UiElement box, float width)
    {
        var count = Count(box);
        if (count == 0)
            return 0;
        var columns = ColumnsIn(box, width);
        var rows = (count + columns - 1) / columns;
        return (rows * (Cell(box, width, columns).Y + RowGap(box))) - RowGap(box);
    }

    public static void Arrange(UiElement box, Vector2 room)
    {
        var columns = ColumnsIn(box, room.X);
        var cell = Cell(box, room.X, columns);
        var used = (Math.Min(columns, Math.Max(1, Count(box))) * (cell.X + box.Gap)) - box.Gap;
        var start = RowLayout.Offset(box.AlignItems ?? Align.Center, Math.Max(0, room.X - used));
        var index = 0;
        foreach (var part in box.Parts)
        {
            if (part.Floats)
                continue;
            var corner = new Vector2(start + (index % columns * (cell.X + box.Gap)), index / columns * (cell.Y + RowGap(box)));
            var margin = new Vector2(part.Margin.Left, part.Margin.Top);
            part.SetLayoutRect(new Vector2(box.Padding.Left, box.Padding.Top) + corner + margin, cell - part.Margin.Sum, box);
            index++;
        }
    }

    private static float RowGap(UiElement box) => box.RowGap ?? box.Gap;

    private static int Count(UiElement box)
    {
        var count = 0;
        foreach (var part in box.Parts)
            count += part.Floats ? 0 : 1;
        return count;
    }

    private static int ColumnsIn(UiElement box, float width)
    {
        if (box.Columns > 0)
            return box.Columns;
        var cell = box.CellSize.X;
        return cell <= 0 ? Math.Max(1, Count(box)) : Math.Max(1, (int)((width + box.Gap + 0.01f) / (cell + box.Gap)));
    }

    private static Vector2 Cell(UiElement box, float width, int columns)
    {
        var across = box.CellSize.X > 0 ? box.CellSize.X : Math.Max(0, (width + box.Gap) / columns - box.Gap);
        var down = box.CellSize.Y;
        if (down > 0)
            return new Vector2(across, down);
        foreach (var part in box.Parts)
        {
            if (part.Floats)
                continue;
            var height = part.WantedHeight(across - part.Margin.Horizontal, float.PositiveInfinity);
            down = Math.Max(down, height + part.Margin.Vertical);
        }

        return new Vector2(across, down);
    }
}

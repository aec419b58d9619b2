using System.Numerics;

namespace Driftrow.Engine.Ui;

/// <summary>Lays out children from left to right.</summary>
internal static class RowLayout
{
    public static float Width(UiElement box)
    {
        var line = box.Line;
        Fill(line, box, float.PositiveInfinity);
        return line.Sum(box.Gap);
    }

    public static float Height(UiElement box, float width)
    {
        var line = box.Line;
        Fill(line, box, width);
        line.Fit(width, box.Gap, isRow: true);
        var tallest = 0f;
        for (var i = 0; i < line.Count; i++)
        {
            var part = line.Part(i);
            tallest = Math.Max(tallest, part.WantedHeight(line[i], float.PositiveInfinity) + part.Margin.Vertical);
        }

        return tallest;
    }

    public static void Arrange(UiElement box, Vector2 room)
    {
        var line = box.Line;
        Fill(line, box, room.X);
        line.Fit(room.X, box.Gap, isRow: true);
        var (x, extra) = line.Spread(box.Justify, room.X - line.Sum(box.Gap));
        for (var i = 0; i < line.Count; i++)
        {
            var part = line.Part(i);
            var width = line[i];
            var align = part.AlignSelf ?? box.AlignItems ?? Align.Center;
            var free = room.Y - part.Margin.Vertical;
            var height = align == Align.Stretch && part.Height.IsAuto ? part.ClampHeight(free) : part.WantedHeight(width, room.Y);
            var y = part.Margin.Top + Offset(align, free - height);
            part.SetLayoutRect(new Vector2(box.Padding.Left + x + part.Margin.Left, box.Padding.Top + y), new Vector2(width, height), box);
            x += width + part.Margin.Horizontal + box.Gap + extra;
        }
    }

    /// <summary>Returns the cross-axis offset for an alignment and an amount of spare space.</summary>
    public static float Offset(Align align, float left) =>
        align switch
        {
            Align.Center => left / 2,
            Align.End => left,
            _ => 0,
        };

    private static void Fill(FlexLine line, UiElement box, float room)
    {
        line.Clear();
        foreach (var part in box.Parts)
        {
            if (!part.Floats)
                line.Add(part, part.WantedWidth(room), part.Margin.Horizontal, part.Width);
        }
    }
}

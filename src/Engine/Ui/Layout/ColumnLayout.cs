using System.Numerics;

namespace Driftrow.Engine.Ui;

/// <summary>Lays out children from top to bottom.</summary>
internal static class ColumnLayout
{
    public static float Height(UiElement box, float width)
    {
        var line = box.Line;
        Fill(line, box, new Vector2(width, float.PositiveInfinity));
        return line.Sum(box.Gap);
    }

    public static void Arrange(UiElement box, Vector2 room)
    {
        var line = box.Line;
        Fill(line, box, room);
        line.Fit(room.Y, box.Gap, isRow: false);
        var (y, extra) = line.Spread(box.Justify, room.Y - line.Sum(box.Gap));
        for (var i = 0; i < line.Count; i++)
        {
            var part = line.Part(i);
            var height = line[i];
            var width = Across(part, box, room.X);
            var x = part.Margin.Left + RowLayout.Offset(AlignOf(part, box), room.X - part.Margin.Horizontal - width);
            part.SetLayoutRect(new Vector2(box.Padding.Left + x, box.Padding.Top + y + part.Margin.Top), new Vector2(width, height), box);
            y += height + part.Margin.Vertical + box.Gap + extra;
        }
    }

    private static Align AlignOf(UiElement part, UiElement box) => part.AlignSelf ?? box.AlignItems ?? Align.Stretch;

    private static float Across(UiElement part, UiElement box, float room) =>
        AlignOf(part, box) == Align.Stretch && part.Width.IsAuto && part.Aspect == 0
            ? part.ClampWidth(room - part.Margin.Horizontal)
            : ChildLayout.Fitting(part, room);

    private static void Fill(FlexLine line, UiElement box, Vector2 room)
    {
        line.Clear();
        foreach (var part in box.Parts)
        {
            if (part.Floats)
                continue;
            var height = part.WantedHeight(Across(part, box, room.X), room.Y);
            line.Add(part, height, part.Margin.Vertical, part.Height);
        }
    }
}

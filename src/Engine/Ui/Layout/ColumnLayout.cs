/*
 * Stacks the children that don't float, using the element's FlexLine to share out the height. Fill
 * measures each child at the width it will be given, Fit then grows or shrinks the heights, and
 * JustifyOffsets spreads what is left. Each pass refills box.Line, so its contents hold only until
 * the next measurement of the same element.
 */
using System.Numerics;

namespace Driftrow.Engine.Ui;

/// <summary>Lays out children from top to bottom.</summary>
internal static class ColumnLayout
{
    public static float Height(UiElement box, float width)
    {
        var line = box.Line;
        // With unlimited height there is nothing to share out, so the wanted heights are summed
        // without Fit.
        Fill(line, box, new Vector2(width, float.PositiveInfinity));
        return line.TotalLength(box.Gap);
    }

    public static void Arrange(UiElement box, Vector2 available)
    {
        var line = box.Line;
        Fill(line, box, available);
        line.Fit(available.Y, box.Gap, isRow: false);
        // Must follow Fit, as the remainder depends on the final heights. Two fixed children of 20
        // with gap 10 in 100 leave 50; with Between the second starts at 20 + 10 + 50 = 80.
        var (y, extra) = line.JustifyOffsets(box.Justify, available.Y - line.TotalLength(box.Gap));
        for (var i = 0; i < line.Count; i++)
        {
            var child = line.Part(i);
            var height = line[i];
            var width = ChildWidth(child, box, available.X);
            var x = child.Margin.Left + RowLayout.Offset(AlignOf(child, box), available.X - child.Margin.Horizontal - width);
            child.SetLayoutRect(new Vector2(box.Padding.Left + x, box.Padding.Top + y + child.Margin.Top), new Vector2(width, height), box);
            y += height + child.Margin.Vertical + box.Gap + extra;
        }
    }

    private static Align AlignOf(UiElement child, UiElement box) => child.AlignSelf ?? box.AlignItems ?? Align.Stretch;

    /// <summary>
    /// Stretch only widens an automatic width without an aspect; other children keep their fitted
    /// width. Fill and Arrange share this rule, so heights are measured at the width finally set.
    /// </summary>
    private static float ChildWidth(UiElement child, UiElement box, float available) =>
        AlignOf(child, box) == Align.Stretch && child.Width.IsAuto && child.Aspect == 0
            ? child.ClampWidth(available - child.Margin.Horizontal)
            : ChildLayout.FittedWidth(child, available);

    private static void Fill(FlexLine line, UiElement box, Vector2 available)
    {
        line.Clear();
        foreach (var child in box.ChildElements)
        {
            if (child.Floats)
                continue;
            var height = child.PreferredHeight(ChildWidth(child, box, available.X), available.Y);
            line.Add(child, height, child.Margin.Vertical, child.Height);
        }
    }
}

/*
 * Places the children that don't float side by side, using the element's FlexLine to share out the
 * width. Height and Arrange both fill and fit the line the same way, so a child's height is
 * measured at the width it is later given. Each method refills box.Line and thereby discards what
 * an earlier call left there.
 */
using System.Numerics;

namespace Driftrow.Engine.Ui;

/// <summary>Lays out children from left to right.</summary>
internal static class RowLayout
{
    public static float Width(UiElement box)
    {
        var line = box.Line;
        // Unlimited width yields the wanted widths, so neither growing nor shrinking applies.
        Fill(line, box, float.PositiveInfinity);
        return line.TotalLength(box.Gap);
    }

    public static float Height(UiElement box, float width)
    {
        var line = box.Line;
        Fill(line, box, width);
        line.Fit(width, box.Gap, isRow: true);
        var tallest = 0f;
        for (var i = 0; i < line.Count; i++)
        {
            var child = line.Part(i);
            tallest = Math.Max(tallest, child.PreferredHeight(line[i], float.PositiveInfinity) + child.Margin.Vertical);
        }

        return tallest;
    }

    public static void Arrange(UiElement box, Vector2 available)
    {
        var line = box.Line;
        Fill(line, box, available.X);
        line.Fit(available.X, box.Gap, isRow: true);
        // Read after Fit, so only space that no child took up is left to justify.
        var (x, extra) = line.JustifyOffsets(box.Justify, available.X - line.TotalLength(box.Gap));
        for (var i = 0; i < line.Count; i++)
        {
            var child = line.Part(i);
            var width = line[i];
            // The child's own choice goes first, then the element's; the fallback is Center,
            // whereas a column falls back to Stretch.
            var align = child.AlignSelf ?? box.AlignItems ?? Align.Center;
            var free = available.Y - child.Margin.Vertical;
            var height =
                align == Align.Stretch && child.Height.IsAuto ? child.ClampHeight(free) : child.PreferredHeight(width, available.Y);
            // The spare height may be negative: with 40 free and a height of 60, Center gives -10,
            // and the child sticks out equally above and below.
            var y = child.Margin.Top + Offset(align, free - height);
            child.SetLayoutRect(
                new Vector2(box.Padding.Left + x + child.Margin.Left, box.Padding.Top + y),
                new Vector2(width, height),
                box
            );
            // Steps over the whole child with both margins; the left one was added only to the
            // position.
            x += width + child.Margin.Horizontal + box.Gap + extra;
        }
    }

    /// <summary>Returns the cross-axis offset for an alignment and an amount of spare space.</summary>
    public static float Offset(Align align, float spare) =>
        align switch
        {
            Align.Center => spare / 2,
            Align.End => spare,
            _ => 0,
        };

    private static void Fill(FlexLine line, UiElement box, float available)
    {
        line.Clear();
        foreach (var child in box.ChildElements)
        {
            if (!child.Floats)
                line.Add(child, child.PreferredWidth(available), child.Margin.Horizontal, child.Width);
        }
    }
}

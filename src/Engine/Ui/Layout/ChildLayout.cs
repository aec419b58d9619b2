/*
 * Routes measuring and placing to the row, column or grid layout by the element's arrangement, and
 * places free and floating children itself by their anchors. Sizes are settled width first, then
 * height at that width, then positions. Height and Arrange both ask ArrangementAt whether a narrow
 * row stacks into a column, so they agree only if given the same width, measured inside the
 * padding.
 */
using System.Numerics;

namespace Driftrow.Engine.Ui;

/// <summary>Measures and positions an element's children according to its <see cref="Arrangement"/>.</summary>
internal static class ChildLayout
{
    /// <summary>
    /// Uses the declared arrangement, as there is no width yet to test for stacking; a row that may
    /// stack therefore reports its unstacked width.
    /// </summary>
    public static float Width(UiElement box) =>
        box.Arrange switch
        {
            Arrangement.Row => RowLayout.Width(box),
            Arrangement.Column => MaxChildWidth(box, includeFloating: false),
            Arrangement.Grid => GridLayout.Width(box),
            _ => MaxChildWidth(box, includeFloating: true),
        };

    public static float Height(UiElement box, float width) =>
        ArrangementAt(box, width) switch
        {
            Arrangement.Row => RowLayout.Height(box, width),
            Arrangement.Column => ColumnLayout.Height(box, width),
            Arrangement.Grid => GridLayout.Height(box, width),
            _ => MaxChildHeight(box, width),
        };

    public static void Arrange(UiElement box, Vector2 size)
    {
        // From here on sizes are those inside the padding; the layouts add the padding's left and
        // top back when they set positions.
        var available = size - box.Padding.Sum;
        switch (ArrangementAt(box, available.X))
        {
            case Arrangement.Row:
                RowLayout.Arrange(box, available);
                break;
            case Arrangement.Column:
                ColumnLayout.Arrange(box, available);
                break;
            case Arrangement.Grid:
                GridLayout.Arrange(box, available);
                break;
        }

        foreach (var child in box.ChildElements)
        {
            // Row, column and grid skip floating children, so these are placed here. In a free
            // arrangement no layout ran above, and all children are placed here.
            if (child.Floats || box.Arrange == Arrangement.Free)
                ArrangeAnchored(child, box, available);
        }
    }

    public static void ArrangeAnchored(UiElement child, UiElement box, Vector2 available)
    {
        var anchors = child.Anchors;
        var margin = child.Margin;
        // Padding only applies to children in the flow; a floating child may reach the parent's edges.
        var padding = child.Floats && box.Arrange != Arrangement.Free ? default : box.Padding;
        // Gives a floating child the padding back as room; for the others both sums are equal and
        // nothing changes.
        available += box.Padding.Sum - padding.Sum;
        var span = (anchors.Max - anchors.Min) * available;
        var pivot = child.AnchorPivot ?? anchors.Middle;
        // Anchors that are apart stretch an automatic width over their span, less the margins.
        // With anchors together the span is 0 and the child takes its fitted width.
        var width = child.Width.IsAuto && span.X > 0 ? child.ClampWidth(span.X - margin.Horizontal) : FittedWidth(child, available.X);
        var height =
            child.Height.IsAuto && span.Y > 0 ? child.ClampHeight(span.Y - margin.Vertical) : child.PreferredHeight(width, available.Y);
        // The pivot shares out what the width leaves of the span. With 200 available, both anchors
        // at 0.5, no margins, width 50 and pivot 0.5, left is 100 + (0 - 50) * 0.5 = 75.
        var left = (anchors.Min.X * available.X) + margin.Left + ((span.X - margin.Horizontal - width) * pivot.X);
        // Anchors and pivot count upwards but the offset counts down from the top, hence both are
        // subtracted from 1.
        var top = ((1 - anchors.Max.Y) * available.Y) + margin.Top + ((span.Y - margin.Vertical - height) * (1 - pivot.Y));
        child.SetLayoutRect(new Vector2(padding.Left + left, padding.Top + top), new Vector2(width, height), box);
    }

    /// <summary>Returns a child's preferred width, limited to the available width if its width is automatic.</summary>
    public static float FittedWidth(UiElement child, float available)
    {
        // The clamp comes after the limit, so a minimum width can still exceed the available
        // width. With 100 available and margins of 20, a wanted 120 becomes 80 before clamping.
        var wanted = child.PreferredWidth(available);
        return child.Width.IsAuto ? child.ClampWidth(Math.Min(wanted, Math.Max(0, available - child.Margin.Horizontal))) : wanted;
    }

    /// <summary>
    /// The half unit of tolerance keeps rounding from stacking a row that just fits.
    /// RowLayout.Width refills box.Line, so this must run before a layout fills that line for its
    /// own use.
    /// </summary>
    private static Arrangement ArrangementAt(UiElement box, float width) =>
        box is { StacksWhenNarrow: true, Arrange: Arrangement.Row } && RowLayout.Width(box) > width + 0.5f
            ? Arrangement.Column
            : box.Arrange;

    private static float MaxChildWidth(UiElement box, bool includeFloating)
    {
        var widest = 0f;
        foreach (var child in box.ChildElements)
        {
            if (child.Floats && !includeFloating)
                continue;
            widest = Math.Max(widest, child.PreferredWidth(float.PositiveInfinity) + child.Margin.Horizontal);
        }

        return widest;
    }

    private static float MaxChildHeight(UiElement box, float width)
    {
        var tallest = 0f;
        foreach (var child in box.ChildElements)
        {
            // The height can depend on the width, so the width is settled first.
            var height = child.PreferredHeight(FittedWidth(child, width), float.PositiveInfinity);
            tallest = Math.Max(tallest, height + child.Margin.Vertical);
        }

        return tallest;
    }
}

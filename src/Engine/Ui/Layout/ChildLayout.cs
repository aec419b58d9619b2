using System.Numerics;

namespace Driftrow.Engine.Ui;

/// <summary>Measures and positions an element's children according to its <see cref="Arrangement"/>.</summary>
internal static class ChildLayout
{
    public static float Width(UiElement box) =>
        box.Arrange switch
        {
            Arrangement.Row => RowLayout.Width(box),
            Arrangement.Column => Widest(box, freely: false),
            Arrangement.Grid => GridLayout.Width(box),
            _ => Widest(box, freely: true),
        };

    public static float Height(UiElement box, float width) =>
        ArrangementAt(box, width) switch
        {
            Arrangement.Row => RowLayout.Height(box, width),
            Arrangement.Column => ColumnLayout.Height(box, width),
            Arrangement.Grid => GridLayout.Height(box, width),
            _ => Tallest(box, width),
        };

    public static void Arrange(UiElement box, Vector2 size)
    {
        var room = size - box.Padding.Sum;
        switch (ArrangementAt(box, room.X))
        {
            case Arrangement.Row:
                RowLayout.Arrange(box, room);
                break;
            case Arrangement.Column:
                ColumnLayout.Arrange(box, room);
                break;
            case Arrangement.Grid:
                GridLayout.Arrange(box, room);
                break;
        }

        foreach (var part in box.Parts)
        {
            if (part.Floats || box.Arrange == Arrangement.Free)
                ArrangeAnchored(part, box, room);
        }
    }

    public static void ArrangeAnchored(UiElement part, UiElement box, Vector2 room)
    {
        var anchors = part.Anchors;
        var margin = part.Margin;
        // Padding only applies to children in the flow; a floating child may reach the parent's edges.
        var padding = part.Floats && box.Arrange != Arrangement.Free ? default : box.Padding;
        room += box.Padding.Sum - padding.Sum;
        var span = (anchors.Max - anchors.Min) * room;
        var grip = part.AnchorPivot ?? anchors.Middle;
        var width = part.Width.IsAuto && span.X > 0 ? part.ClampWidth(span.X - margin.Horizontal) : Fitting(part, room.X);
        var height = part.Height.IsAuto && span.Y > 0 ? part.ClampHeight(span.Y - margin.Vertical) : part.WantedHeight(width, room.Y);
        var left = (anchors.Min.X * room.X) + margin.Left + ((span.X - margin.Horizontal - width) * grip.X);
        var top = ((1 - anchors.Max.Y) * room.Y) + margin.Top + ((span.Y - margin.Vertical - height) * (1 - grip.Y));
        part.SetLayoutRect(new Vector2(padding.Left + left, padding.Top + top), new Vector2(width, height), box);
    }

    /// <summary>Returns a child's preferred width, limited to the available width if its width is automatic.</summary>
    public static float Fitting(UiElement part, float room)
    {
        var wanted = part.WantedWidth(room);
        return part.Width.IsAuto ? part.ClampWidth(Math.Min(wanted, Math.Max(0, room - part.Margin.Horizontal))) : wanted;
    }

    private static Arrangement ArrangementAt(UiElement box, float width) =>
        box is { StacksWhenNarrow: true, Arrange: Arrangement.Row } && RowLayout.Width(box) > width + 0.5f
            ? Arrangement.Column
            : box.Arrange;

    private static float Widest(UiElement box, bool freely)
    {
        var widest = 0f;
        foreach (var part in box.Parts)
        {
            if (part.Floats && !freely)
                continue;
            widest = Math.Max(widest, part.WantedWidth(float.PositiveInfinity) + part.Margin.Horizontal);
        }

        return widest;
    }

    private static float Tallest(UiElement box, float width)
    {
        var tallest = 0f;
        foreach (var part in box.Parts)
        {
            var own = part.WantedHeight(Fitting(part, width), float.PositiveInfinity);
            tallest = Math.Max(tallest, own + part.Margin.Vertical);
        }

        return tallest;
    }
}

/*
 * Chooses the row, column or grid rules by the element's arrangement, and seats free and floating
 * parts by their anchors. Width is asked for first, Height then takes a width, and Arrange finally
 * sets the positions within the given size. The arrangement is used as declared, whatever the
 * width.
 */
using System.Numerics;

namespace Driftrow.Engine.Ui;

/// <summary>Measures and places the children of an element, each arrangement by its own rules.</summary>
internal static class Flow
{
    /// <summary>
    /// A column leaves floating parts out of its width; a free arrangement counts them.
    /// </summary>
    public static float Width(UiElement box) => box.Arrange switch
    {
        Arrangement.Row => RowLine.Width(box),
        Arrangement.Column => Widest(box, freely: false),
        Arrangement.Grid => Grid.Width(box),
        _ => Widest(box, freely: true),
    };

    public static float Height(UiElement box, float width) => box.Arrange switch
    {
        Arrangement.Row => RowLine.Height(box, width),
        Arrangement.Column => ColumnLine.Height(box, width),
        Arrangement.Grid => Grid.Height(box, width),
        _ => Tallest(box, width),
    };

    public static void Arrange(UiElement box, Vector2 size)
    {
        // The size includes the padding, the room does not.
        var room = size - box.Padding.Sum;
        switch (box.Arrange)
        {
            case Arrangement.Row:
                RowLine.Arrange(box, room);
                break;
            case Arrangement.Column:
                ColumnLine.Arrange(box, room);
                break;
            case Arrangement.Grid:
                Grid.Arrange(box, room);
                break;
        }

        foreach (var part in box.Parts)
        {
            // Runs after the switch, which has no case for Free: there all parts are seated here,
            // otherwise only the floating ones.
            if (part.Floats || box.Arrange == Arrangement.Free) SeatFreely(part, box, room);
        }
    }

    public static void SeatFreely(UiElement part, UiElement box, Vector2 room)
    {
        var (anchors, margin) = (part.Anchors, part.Margin);
        // What floats above a row or column may reach its edges; the padding is for those in line.
        var padding = part.Floats && box.Arrange != Arrangement.Free ? default : box.Padding;
        // Without padding of its own to respect, a floating part gets the element's full size as
        // room; for the others this adds zero.
        room += box.Padding.Sum - padding.Sum;
        var span = (anchors.Max - anchors.Min) * room;
        var grip = part.Grip ?? anchors.Middle;
        // An automatic width fills the span between separate anchors, less the margins. If the
        // anchors coincide, the span is 0 and the part's own wish decides.
        var width = part.Width.IsAuto && span.X > 0
            ? part.ClampWidth(span.X - margin.Horizontal)
            : Fitting(part, room.X);
        var height = part.Height.IsAuto && span.Y > 0
            ? part.ClampHeight(span.Y - margin.Vertical)
            : part.WantedHeight(width, room.Y);
        // When the width fills the span, the last term is 0 and the grip has no effect. Otherwise
        // the grip divides the difference: a span of 100, width 60 and grip 1 move the part 40 to
        // the right.
        var left = (anchors.Min.X * room.X) + margin.Left + ((span.X - margin.Horizontal - width) * grip.X);
        // Turns upward anchors into an offset from the top: with anchors.Max.Y and grip.Y both 1,
        // only the top margin remains.
        var top = ((1 - anchors.Max.Y) * room.Y) + margin.Top + ((span.Y - margin.Vertical - height) * (1 - grip.Y));
        part.Seat(new Vector2(padding.Left + left, padding.Top + top), new Vector2(width, height), box);
    }

    /// <summary>The width a child asks for, but no more than there is when its content can give way.</summary>
    public static float Fitting(UiElement part, float room)
    {
        // A width that isn't automatic is returned as wanted, even if it exceeds the room. An
        // automatic one is limited first and clamped last, so its minimum wins over the room.
        var wanted = part.WantedWidth(room);
        return part.Width.IsAuto ? part.ClampWidth(Math.Min(wanted, Math.Max(0, room - part.Margin.Horizontal))) : wanted;
    }

    private static float Widest(UiElement box, bool freely)
    {
        var widest = 0f;
        foreach (var part in box.Parts)
        {
            if (part.Floats && !freely) continue;
            // Infinity asks for the width without a limit from the parent.
            widest = Math.Max(widest, part.WantedWidth(float.PositiveInfinity) + part.Margin.Horizontal);
        }

        return widest;
    }

    private static float Tallest(UiElement box, float width)
    {
        var tallest = 0f;
        foreach (var part in box.Parts)
        {
            // Measured at the fitted width, since a narrower part may need more height.
            var own = part.WantedHeight(Fitting(part, width), float.PositiveInfinity);
            tallest = Math.Max(tallest, own + part.Margin.Vertical);
        }

        return tallest;
    }
}

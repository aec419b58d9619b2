/*
 * Draws a thumb for each scrollable axis from the parent view's current range and offset, and
 * keeps no state of its own.
 */
namespace Driftrow.Engine.Ui;

/// <summary>Draws the scroll bars over a scroll view. They can't be dragged.</summary>
internal sealed class ScrollBars : UiElement
{
    private const float MinThumbLength = 60;

    protected internal override void Draw(UiPainter painter)
    {
        if (ParentElement is not ScrollView { ShowsBars: true } view)
            return;
        var range = view.Range;
        var area = Area;
        var thickness = view.BarThickness;
        if (view.Vertical && range.Y > 1)
        {
            // The thumb covers the visible share of the content: a view 400 high with a range of
            // 1200 gives 400 * 400 / 1600 = 100.
            var length = Math.Max(MinThumbLength, area.Height * area.Height / (area.Height + range.Y));
            // Clamped, so that the thumb stays within the track while the content is pulled past
            // an end.
            var down = (area.Height - length) * Math.Clamp(view.Offset.Y / range.Y, 0, 1);
            painter.Box(new UiRect(area.Right - thickness, area.Top - down - length, thickness, length), view.BarLook);
        }

        if (view.Horizontal && range.X > 1)
        {
            var length = Math.Max(MinThumbLength, area.Width * area.Width / (area.Width + range.X));
            var right = (area.Width - length) * Math.Clamp(view.Offset.X / range.X, 0, 1);
            painter.Box(new UiRect(area.X + right, area.Y, length, thickness), view.BarLook);
        }
    }
}

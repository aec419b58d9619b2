namespace Driftrow.Engine.Ui;

/// <summary>Draws the scroll bars over a scroll view. They can't be dragged.</summary>
internal sealed class ScrollBars : UiElement
{
    private const float Shortest = 60;

    protected internal override void Draw(UiPainter painter)
    {
        if (ParentElement is not ScrollView { ShowsBars: true } view)
            return;
        var range = view.Range;
        var room = Area;
        var thickness = view.BarThickness;
        if (view.Vertical && range.Y > 1)
        {
            var length = Math.Max(Shortest, room.Height * room.Height / (room.Height + range.Y));
            var down = (room.Height - length) * Math.Clamp(view.Offset.Y / range.Y, 0, 1);
            painter.Box(new UiRect(room.Right - thickness, room.Top - down - length, thickness, length), view.BarLook);
        }

        if (view.Horizontal && range.X > 1)
        {
            var length = Math.Max(Shortest, room.Width * room.Width / (room.Width + range.X));
            var right = (room.Width - length) * Math.Clamp(view.Offset.X / range.X, 0, 1);
            painter.Box(new UiRect(room.X + right, room.Y, length, thickness), view.BarLook);
        }
    }
}

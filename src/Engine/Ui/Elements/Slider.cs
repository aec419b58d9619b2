using System.Numerics;

namespace Driftrow.Engine.Ui;

/// <summary>A number between two ends, set by dragging a knob. What is put in stands in a line above the track.</summary>
public sealed class Slider : ValueElement<float>, IPointerListener, IDragListener
{
    private const float KnobSize = 56;
    private const float TrackHeight = 22;

    public Slider()
    {
        CatchesPointer = true;
        Arrange = Arrangement.Row;
        Justify = Justify.Between;
        MinHeight = KnobSize;
        MinWidth = KnobSize * 4;
        Padding = (0, 0, 0, KnobSize);
    }

    public float Low { get; set => Limit(ref field, value); }

    public float High { get; set => Limit(ref field, value); } = 1;

    /// <summary>Whether only whole numbers are taken.</summary>
    public bool IsWhole { get; set => Limit(ref field, value); }

    /// <summary>The line above the track is for reading; who scrolls by it must not change the value.</summary>
    protected internal override UiRect CatchArea => Area with { Height = KnobSize };

    private float Share => High > Low ? (Value - Low) / (High - Low) : 0;

    protected internal override void Draw(UiPainter painter)
    {
        var (area, look) = (Area, Style.BarFill);
        var track = new UiRect(area.X, area.Y + ((KnobSize - TrackHeight) / 2), area.Width, TrackHeight);
        var knob = area.X + (Share * (area.Width - KnobSize));
        painter.Box(track, Style.BarTrack);
        painter.Box(track with { Width = knob + (KnobSize / 2) - area.X }, look);
        painter.Box(new UiRect(knob, area.Y, KnobSize, KnobSize), Style.Knob);
    }

    protected override float Admit(float wanted)
    {
        var inside = Math.Max(Low, Math.Min(wanted, High));
        return IsWhole ? MathF.Round(inside) : inside;
    }

    void IPointerListener.OnPointerDown(PointerEvent pointer) => Follow(pointer.Position);

    void IDragListener.OnDrag(PointerEvent pointer) => Follow(pointer.Position);

    private void Follow(Vector2 screen)
    {
        if (!IsUsable || Locate(screen) is not { } place) return;
        var share = (place.X - Area.X - (KnobSize / 2)) / Math.Max(1, Area.Width - KnobSize);
        Value = Low + (Math.Clamp(share, 0, 1) * (High - Low));
    }

    private void Limit<T>(ref T kept, T value)
    {
        kept = value;
        Value = Value;
    }
}

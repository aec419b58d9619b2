using System.Globalization;
using System.Numerics;

namespace Driftrow.Engine.Ui;

/// <summary>Selects a number in a range by dragging a knob. Added children form a row above the track.</summary>
public sealed class Slider : ValueElement<float>, IPointerListener, IDragListener
{
    private float low;
    private float high = 1;

    public Slider()
    {
        CatchesPointer = true;
        Arrange = Arrangement.Row;
        Justify = Justify.Between;
        KnobSize = 56;
        MinWidth = KnobSize * 4;
    }

    /// <summary>The knob's diameter, which is also the height of the strip that holds the track.</summary>
    public float KnobSize
    {
        get;
        set
        {
            field = value;
            MinHeight = value;
            Padding = Padding with { Bottom = value };
        }
    }

    public float TrackHeight { get; set; } = 22;

    public BoxLook TrackLook { get; set; } = Style.BarTrack;

    public BoxLook FillLook { get; set; } = Style.BarFill;

    public BoxLook KnobLook { get; set; } = Style.Knob;

    /// <summary>A label that always shows the value, also one that was set silently.</summary>
    public Label? ValueLabel
    {
        get;
        set
        {
            field = value;
            OnValueChanged();
        }
    }

    /// <summary>The value at the left end; it may be greater than <see cref="High"/>.</summary>
    public float Low
    {
        get => low;
        set => SetAndReclamp(ref low, value);
    }

    public float High
    {
        get => high;
        set => SetAndReclamp(ref high, value);
    }

    /// <summary>Whether values are rounded to whole numbers.</summary>
    public bool WholeNumbers
    {
        get;
        set => SetAndReclamp(ref field, value);
    }

    /// <summary>Only the track's strip takes presses, so that scrolling by dragging the caption doesn't change the value.</summary>
    protected internal override UiRect HitArea => Area with { Height = KnobSize };

    private float Fraction => High != Low ? (Value - Low) / (High - Low) : 0;

    /// <summary>Sets the range and the value without raising the change event.</summary>
    public void SetRangeSilently(float lowEnd, float highEnd, float value)
    {
        (low, high) = (lowEnd, highEnd);
        SetSilently(value);
    }

    protected override void OnValueChanged() => ValueLabel?.Text = Value.ToString("R", CultureInfo.InvariantCulture);

    protected internal override void Draw(UiPainter painter)
    {
        var area = Area;
        var look = FillLook;
        var track = new UiRect(area.X, area.Y + ((KnobSize - TrackHeight) / 2), area.Width, TrackHeight);
        var knob = area.X + (Fraction * (area.Width - KnobSize));
        painter.Box(track, TrackLook);
        painter.Box(track with { Width = knob + (KnobSize / 2) - area.X }, look);
        painter.Box(new UiRect(knob, area.Y, KnobSize, KnobSize), KnobLook);
    }

    protected override float Coerce(float wanted)
    {
        var clamped = Math.Clamp(wanted, Math.Min(Low, High), Math.Max(Low, High));
        return WholeNumbers ? MathF.Round(clamped) : clamped;
    }

    void IPointerListener.OnPointerDown(PointerEvent pointer) => SetValueFromPointer(pointer.Position);

    void IDragListener.OnDrag(PointerEvent pointer) => SetValueFromPointer(pointer.Position);

    private void SetValueFromPointer(Vector2 screen)
    {
        if (!IsUsable || ScreenToLocal(screen) is not { } local)
            return;
        var fraction = (local.X - Area.X - (KnobSize / 2)) / Math.Max(1, Area.Width - KnobSize);
        Value = Low + (Math.Clamp(fraction, 0, 1) * (High - Low));
    }

    private void SetAndReclamp<T>(ref T backingField, T value)
    {
        backingField = value;
        Value = Value;
    }
}

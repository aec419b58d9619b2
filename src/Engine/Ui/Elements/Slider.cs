using System.Globalization;
using System.Numerics;

namespace Driftrow.Engine.Ui;

/// <summary>A number between two ends, set by dragging a knob. What is put in stands in a line above the track.</summary>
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

    /// <summary>The knob's diameter; the strip below the caption is as high.</summary>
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
            OnValueTaken();
        }
    }

    /// <summary>The value at the left end; it may lie above <see cref="High"/>.</summary>
    public float Low
    {
        get => low;
        set => Limit(ref low, value);
    }

    public float High
    {
        get => high;
        set => Limit(ref high, value);
    }

    /// <summary>Whether only whole numbers are taken.</summary>
    public bool IsWhole
    {
        get;
        set => Limit(ref field, value);
    }

    /// <summary>The line above the track is for reading; who scrolls by it must not change the value.</summary>
    protected internal override UiRect CatchArea => Area with { Height = KnobSize };

    private float Share => High != Low ? (Value - Low) / (High - Low) : 0;

    /// <summary>Sets both ends and the value without telling the listeners.</summary>
    public void SetRangeSilently(float lowEnd, float highEnd, float value)
    {
        (low, high) = (lowEnd, highEnd);
        SetSilently(value);
    }

    protected override void OnValueTaken() => ValueLabel?.Text = Value.ToString("R", CultureInfo.InvariantCulture);

    protected internal override void Draw(UiPainter painter)
    {
        var area = Area;
        var look = FillLook;
        var track = new UiRect(area.X, area.Y + ((KnobSize - TrackHeight) / 2), area.Width, TrackHeight);
        var knob = area.X + (Share * (area.Width - KnobSize));
        painter.Box(track, TrackLook);
        painter.Box(track with { Width = knob + (KnobSize / 2) - area.X }, look);
        painter.Box(new UiRect(knob, area.Y, KnobSize, KnobSize), KnobLook);
    }

    protected override float Admit(float wanted)
    {
        var inside = Math.Clamp(wanted, Math.Min(Low, High), Math.Max(Low, High));
        return IsWhole ? MathF.Round(inside) : inside;
    }

    void IPointerListener.OnPointerDown(PointerEvent pointer) => Follow(pointer.Position);

    void IDragListener.OnDrag(PointerEvent pointer) => Follow(pointer.Position);

    private void Follow(Vector2 screen)
    {
        if (!IsUsable || Locate(screen) is not { } place)
            return;
        var share = (place.X - Area.X - (KnobSize / 2)) / Math.Max(1, Area.Width - KnobSize);
        Value = Low + (Math.Clamp(share, 0, 1) * (High - Low));
    }

    private void Limit<T>(ref T kept, T value)
    {
        kept = value;
        Value = Value;
    }
}

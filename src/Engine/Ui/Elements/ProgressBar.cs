namespace Driftrow.Engine.Ui;

/// <summary>A bar that fills from 0 to 1.</summary>
public sealed class ProgressBar : ValueElement<float>
{
    public ProgressBar()
    {
        Look = Style.BarTrack;
        Height = Style.BarHeight;
    }

    public BoxLook FillLook { get; set; } = Style.BarFill;

    /// <summary>Fills from the right.</summary>
    public bool IsReversed { get; set; }

    protected override float Coerce(float wanted) => float.IsFinite(wanted) ? Math.Clamp(wanted, 0, 1) : 0;

    protected internal override void Draw(UiPainter painter)
    {
        if (Value <= 0)
            return;
        var area = Area;
        // The fill is at least as wide as it is high, so that small values still have round ends.
        var width = Math.Max(Math.Min(area.Height, area.Width), area.Width * Value);
        painter.Box(new UiRect(IsReversed ? area.Right - width : area.X, area.Y, width, area.Height), FillLook);
    }
}

namespace Driftrow.Engine.Ui;

/// <summary>A bar that fills from 0 to 1.</summary>
public sealed partial class ProgressBar : ValueElement<float>
{
    public BoxLook FillLook { get; set; } = Style.BarFill;

    /// <summary>Fills from the right.</summary>
    public bool IsReversed { get; set; }

    protected override float Admit(float wanted) => float.IsFinite(wanted) ? Math.Clamp(wanted, 0, 1) : 0;
}

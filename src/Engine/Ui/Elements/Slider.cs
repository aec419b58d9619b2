namespace Driftrow.Engine.Ui;

/// <summary>A number between two ends, set by dragging a knob.</summary>
public sealed partial class Slider : ValueElement<float>
{
    public float Low { get; set => Limit(ref field, value); }

    public float High { get; set => Limit(ref field, value); } = 1;

    /// <summary>Whether only whole numbers are taken.</summary>
    public bool IsWhole { get; set => Limit(ref field, value); }

    protected override float Admit(float wanted)
    {
        var inside = Math.Max(Low, Math.Min(wanted, High));
        return IsWhole ? MathF.Round(inside) : inside;
    }

    private void Limit<T>(ref T kept, T value)
    {
        kept = value;
        Value = Value;
    }
}

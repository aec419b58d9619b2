namespace Driftrow.Engine.Ui;

/// <summary>A width or height: fixed units, a share of the parent, or as much as the content needs.</summary>
public readonly record struct Length(LengthKind Kind, float Value)
{
    public static readonly Length Auto = default;

    public static Length Percent(float percent) => new(LengthKind.Percent, percent);

    public static implicit operator Length(float units) => new(LengthKind.Units, units);

    public bool IsAuto => Kind == LengthKind.Auto;

    /// <summary>The length in units, or null where the content decides.</summary>
    internal float? In(float whole) =>
        Kind switch
        {
            LengthKind.Units => Value,
            LengthKind.Percent when !float.IsInfinity(whole) => whole * Value / 100,
            _ => null,
        };
}

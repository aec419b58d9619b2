namespace Driftrow.Engine.Ui;

/// <summary>A width or height: fixed units, a percentage of the parent, or automatic (sized to the content).</summary>
public readonly record struct Length(LengthKind Kind, float Value)
{
    public static readonly Length Auto = default;

    public static Length Percent(float percent) => new(LengthKind.Percent, percent);

    public static implicit operator Length(float units) => new(LengthKind.Units, units);

    public bool IsAuto => Kind == LengthKind.Auto;

    /// <summary>Returns the length in units, or null if it depends on the content.</summary>
    internal float? Resolve(float parentLength) =>
        Kind switch
        {
            LengthKind.Units => Value,
            LengthKind.Percent when !float.IsInfinity(parentLength) => parentLength * Value / 100,
            _ => null,
        };
}

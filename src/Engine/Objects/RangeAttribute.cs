namespace Driftrow.Engine;

/// <summary>The sensible values of a component's number field, for the sliders of inspectors. It limits nothing.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class RangeAttribute(float min, float max) : Attribute
{
    public float Min { get; } = min;

    public float Max { get; } = max;
}

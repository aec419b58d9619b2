namespace Driftrow.Engine;

/// <summary>The slider range of a numeric field in inspectors. It is not enforced.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class RangeAttribute(float min, float max) : Attribute
{
    public float Min { get; } = min;

    public float Max { get; } = max;
}

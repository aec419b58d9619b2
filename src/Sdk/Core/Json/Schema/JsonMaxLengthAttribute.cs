namespace Norvella.Serialization.JsonSchema;

/// <summary>The greatest length.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class JsonMaxLengthAttribute(int maxLength) : JsonTextAttribute
{
    public int MaxLength { get; } = maxLength;
}

namespace Norvella.Serialization.JsonSchema;

/// <summary>The maximum length of a string setting.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class JsonMaxLengthAttribute(int maxLength) : JsonTextAttribute
{
    public int MaxLength { get; } = maxLength;
}

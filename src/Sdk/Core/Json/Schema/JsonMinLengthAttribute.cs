namespace Norvella.Serialization.JsonSchema;

/// <summary>The minimum length of a string setting.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class JsonMinLengthAttribute(int minLength) : JsonTextAttribute
{
    public int MinLength { get; } = minLength;
}

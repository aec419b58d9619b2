namespace Norvella.Serialization.JsonSchema;

/// <summary>The least length.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class JsonMinLengthAttribute(int minLength) : JsonTextAttribute
{
    public int MinLength { get; } = minLength;
}

namespace Norvella.Serialization.JsonSchema;

/// <summary>The minimum value of a numeric setting.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class JsonMinimumAttribute(float value, bool exclusive = false) : JsonLimitAttribute(value, exclusive)
{
    public override string SchemaKey => Exclusive ? "exclusiveMinimum" : "minimum";
}

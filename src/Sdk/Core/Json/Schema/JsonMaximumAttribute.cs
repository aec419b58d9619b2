namespace Norvella.Serialization.JsonSchema;

/// <summary>The maximum value of a numeric setting.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class JsonMaximumAttribute(float value, bool exclusive = false) : JsonLimitAttribute(value, exclusive)
{
    public override string SchemaKey => Exclusive ? "exclusiveMaximum" : "maximum";
}

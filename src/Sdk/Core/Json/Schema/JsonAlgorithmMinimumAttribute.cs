namespace Norvella.Serialization.JsonSchema;

/// <summary>The minimum value that automatic tuning may try.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class JsonAlgorithmMinimumAttribute(float value, bool exclusive = false) : JsonLimitAttribute(value, exclusive)
{
    public override string SchemaKey => Exclusive ? "algorithmExclusiveMinimum" : "algorithmMinimum";
}

namespace Norvella.Serialization.JsonSchema;

/// <summary>The maximum value that automatic tuning may try.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class JsonAlgorithmMaximumAttribute(float value, bool exclusive = false) : JsonLimitAttribute(value, exclusive)
{
    public override string SchemaKey => Exclusive ? "algorithmExclusiveMaximum" : "algorithmMaximum";
}

namespace Norvella.Serialization.JsonSchema;

/// <summary>The maximum deviation from the value that automatic tuning may try.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class JsonAlgorithmDeviationAttribute(float value) : JsonNumberAttribute(value);

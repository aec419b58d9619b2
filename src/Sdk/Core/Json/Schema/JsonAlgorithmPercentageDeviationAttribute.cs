namespace Norvella.Serialization.JsonSchema;

/// <summary>The maximum deviation from the value, in percent, that automatic tuning may try.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class JsonAlgorithmPercentageDeviationAttribute(float value) : JsonNumberAttribute(value);

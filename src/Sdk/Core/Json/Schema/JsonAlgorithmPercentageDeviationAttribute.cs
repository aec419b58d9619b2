namespace Norvella.Serialization.JsonSchema;

/// <summary>How far tuning may go from the value, in percent of it.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class JsonAlgorithmPercentageDeviationAttribute(float value) : JsonNumberAttribute(value);

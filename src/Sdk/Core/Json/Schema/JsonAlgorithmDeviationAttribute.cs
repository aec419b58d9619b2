namespace Norvella.Serialization.JsonSchema;

/// <summary>How far tuning may go from the value.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class JsonAlgorithmDeviationAttribute(float value) : JsonNumberAttribute(value);

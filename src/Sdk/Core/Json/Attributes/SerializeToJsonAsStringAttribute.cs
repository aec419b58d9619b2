namespace Norvella.Serialization.Json;

/// <summary>The value is written between quotes, an enumeration's by name.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Enum)]
public sealed class SerializeToJsonAsStringAttribute : Attribute;

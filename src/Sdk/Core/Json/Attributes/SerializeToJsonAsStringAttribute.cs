namespace Norvella.Serialization.Json;

/// <summary>The value is serialized as a JSON string; an enum value is serialized by name.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Enum)]
public sealed class SerializeToJsonAsStringAttribute : Attribute;

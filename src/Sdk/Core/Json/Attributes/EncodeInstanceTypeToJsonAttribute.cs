namespace Norvella.Serialization.Json;

/// <summary>The value's runtime type name is serialized along with it.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Class | AttributeTargets.Struct)]
public sealed class EncodeInstanceTypeToJsonAttribute : Attribute;

namespace Norvella.Serialization.Json;

/// <summary>Serializes a collection type's fields instead of its elements.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct)]
public sealed class SerializeToJsonDirectlyAttribute : Attribute;

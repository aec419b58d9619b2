namespace Norvella.Serialization.Json;

/// <summary>A collection is written by its fields instead of its elements.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct)]
public sealed class SerializeToJsonDirectlyAttribute : Attribute;

namespace Norvella.Serialization.Json;

/// <summary>Serializes the field even if it is non-public or marked as non-serialized.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SerializeToJsonAttribute : Attribute;

namespace Norvella.Serialization.Json;

/// <summary>The field is written although it is not public, or marked as not serialized.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SerializeToJsonAttribute : Attribute;

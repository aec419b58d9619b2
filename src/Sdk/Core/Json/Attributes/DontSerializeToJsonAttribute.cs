namespace Norvella.Serialization.Json;

/// <summary>The field is neither written to JSON nor read from it.</summary>
[AttributeUsage(AttributeTargets.Field)]
public class DontSerializeToJsonAttribute : Attribute;

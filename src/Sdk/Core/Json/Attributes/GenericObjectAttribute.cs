namespace Norvella.Serialization.Json;

/// <summary>The field is written as the data that <see cref="IGenericDataProvider"/> gives for its value.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class GenericObjectAttribute : Attribute;

namespace Norvella.Serialization.JsonSchema;

/// <summary>The schema of a configuration type: its fields, and the definitions of all types they use.</summary>
public sealed record Schema(IReadOnlyList<FieldDefinition> Fields, IReadOnlyDictionary<string, TypeDefinition> Types);

namespace Norvella.Serialization.JsonSchema;

/// <summary>What a configuration type may hold: its fields, and the types they lead to.</summary>
public sealed record Schema(IReadOnlyList<FieldDefinition> Fields, IReadOnlyDictionary<string, TypeDefinition> Types);

namespace Norvella.Serialization.JsonSchema;

/// <param name="Key">The field's key in JSON.</param>
/// <param name="Title">The field's display name.</param>
/// <param name="PossibleTypes">Names of the types that its value may have.</param>
/// <param name="IsHidden">Whether editors hide the field.</param>
/// <param name="IsGeneric">Whether the field can hold data of any type.</param>
/// <param name="Annotations">The field's schema attributes.</param>
public sealed record FieldDefinition(
    string Key,
    string Title,
    IReadOnlyList<string> PossibleTypes,
    bool IsHidden,
    bool IsGeneric,
    IReadOnlyList<JsonSchemaAttribute> Annotations
);

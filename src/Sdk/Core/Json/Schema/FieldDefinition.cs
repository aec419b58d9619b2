namespace Norvella.Serialization.JsonSchema;

/// <param name="Key">The field's key in JSON.</param>
/// <param name="Title">What the field is called.</param>
/// <param name="PossibleTypes">Names of the types that its value may have.</param>
/// <param name="IsHidden">Whether editors leave it out.</param>
/// <param name="IsGeneric">Whether it holds data of any shape.</param>
/// <param name="Annotations">What else is said of it.</param>
public sealed record FieldDefinition(
    string Key,
    string Title,
    IReadOnlyList<string> PossibleTypes,
    bool IsHidden,
    bool IsGeneric,
    IReadOnlyList<JsonSchemaAttribute> Annotations
);

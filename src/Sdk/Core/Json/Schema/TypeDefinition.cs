namespace Norvella.Serialization.JsonSchema;

/// <summary>The description of one type in a schema.</summary>
/// <param name="Kind">"object", "array", "enumeration" or the name of a simple type.</param>
public sealed record TypeDefinition(string Kind)
{
    /// <summary>An object's fields.</summary>
    public IReadOnlyList<FieldDefinition> Properties { get; init; } = [];

    /// <summary>Name of the type of an array's elements.</summary>
    public string? Element { get; init; }

    /// <summary>An enumeration's values by name.</summary>
    public IReadOnlyDictionary<string, long> Values { get; init; } = new Dictionary<string, long>();
}

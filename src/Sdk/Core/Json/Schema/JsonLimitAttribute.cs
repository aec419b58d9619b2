namespace Norvella.Serialization.JsonSchema;

/// <summary>The end of a range of numbers.</summary>
public abstract class JsonLimitAttribute(float value, bool exclusive) : JsonNumberAttribute(value)
{
    /// <summary>Whether the value itself lies outside.</summary>
    public bool Exclusive { get; } = exclusive;

    /// <summary>The limit's key in a schema.</summary>
    public abstract string SchemaKey { get; }
}

namespace Norvella.Serialization.JsonSchema;

/// <summary>Base class of the schema attributes that set a lower or upper bound.</summary>
public abstract class JsonLimitAttribute(float value, bool exclusive) : JsonNumberAttribute(value)
{
    /// <summary>Whether the bound itself is excluded from the range.</summary>
    public bool Exclusive { get; } = exclusive;

    /// <summary>The limit's key in a schema.</summary>
    public abstract string SchemaKey { get; }
}

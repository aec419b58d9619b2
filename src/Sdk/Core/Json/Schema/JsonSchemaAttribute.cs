namespace Norvella.Serialization.JsonSchema;

/// <summary>Base class of the attributes that describe a setting for configuration editors. They don't affect serialization.</summary>
public abstract class JsonSchemaAttribute : Attribute
{
    /// <summary>Whether the attribute applies to a field of this type.</summary>
    public virtual bool Accepts(Type type) => true;
}

namespace Norvella.Serialization.JsonSchema;

/// <summary>
/// Says something about a setting for whoever edits it. Values are read and written the same without it.
/// </summary>
public abstract class JsonSchemaAttribute : Attribute
{
    /// <summary>Whether the annotation makes sense on a field of this type.</summary>
    public virtual bool Accepts(Type type) => true;
}

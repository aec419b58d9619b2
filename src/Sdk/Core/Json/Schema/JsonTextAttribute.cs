namespace Norvella.Serialization.JsonSchema;

/// <summary>Base class of the schema attributes for string fields.</summary>
public abstract class JsonTextAttribute : JsonSchemaAttribute
{
    public override bool Accepts(Type type) => type == typeof(string);
}

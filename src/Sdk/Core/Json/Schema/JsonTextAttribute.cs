namespace Norvella.Serialization.JsonSchema;

/// <summary>An annotation for texts.</summary>
public abstract class JsonTextAttribute : JsonSchemaAttribute
{
    public override bool Accepts(Type type) => type == typeof(string);
}

namespace Norvella.Serialization.JsonSchema;

/// <summary>The setting's description in the schema.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class JsonDescriptionAttribute(string description) : JsonSchemaAttribute
{
    public string Description { get; } = description;
}

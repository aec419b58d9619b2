namespace Norvella.Serialization.JsonSchema;

/// <summary>The setting's display name in the schema.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class JsonTitleAttribute(string title) : JsonSchemaAttribute
{
    public string Title { get; } = title;
}

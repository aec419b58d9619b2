namespace Norvella.Serialization.JsonSchema;

/// <summary>What the setting is called.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class JsonTitleAttribute(string title) : JsonSchemaAttribute
{
    public string Title { get; } = title;
}

namespace Norvella.Serialization.JsonSchema;

/// <summary>What the setting does.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class JsonDescriptionAttribute(string description) : JsonSchemaAttribute
{
    public string Description { get; } = description;
}

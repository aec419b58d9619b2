namespace Norvella.Serialization.JsonSchema;

/// <summary>The editor's detail level at which the setting is shown.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class JsonDisplayFidelityAttribute(DisplayFidelityLevel value) : JsonSchemaAttribute
{
    public DisplayFidelityLevel Value { get; } = value;
}

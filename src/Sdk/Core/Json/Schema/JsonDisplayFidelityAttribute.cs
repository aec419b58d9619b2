namespace Norvella.Serialization.JsonSchema;

/// <summary>How much detail an editor must show for the setting to appear.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class JsonDisplayFidelityAttribute(DisplayFidelityLevel value) : JsonSchemaAttribute
{
    public DisplayFidelityLevel Value { get; } = value;
}

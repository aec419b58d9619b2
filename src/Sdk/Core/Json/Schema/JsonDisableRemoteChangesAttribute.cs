namespace Norvella.Serialization.JsonSchema;

/// <summary>The setting may not be changed from afar.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class JsonDisableRemoteChangesAttribute : JsonSchemaAttribute;

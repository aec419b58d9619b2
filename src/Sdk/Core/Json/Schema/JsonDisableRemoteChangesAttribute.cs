namespace Norvella.Serialization.JsonSchema;

/// <summary>Configuration patches may not change the setting.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class JsonDisableRemoteChangesAttribute : JsonSchemaAttribute;

namespace Norvella.Serialization.JsonSchema;

/// <summary>The text is edited on several lines.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class JsonTextAreaAttribute : JsonTextAttribute;

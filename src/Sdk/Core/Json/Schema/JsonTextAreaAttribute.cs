namespace Norvella.Serialization.JsonSchema;

/// <summary>Editors show a multi-line text area for the setting.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class JsonTextAreaAttribute : JsonTextAttribute;

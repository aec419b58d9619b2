namespace Norvella.Serialization.JsonSchema;

/// <summary>A regular expression that a string setting must match.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class JsonPatternAttribute(string pattern) : JsonTextAttribute
{
    public string Pattern { get; } = pattern;
}

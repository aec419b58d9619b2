namespace Norvella.Serialization.JsonSchema;

/// <summary>A regular expression that the text matches.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class JsonPatternAttribute(string pattern) : JsonTextAttribute
{
    public string Pattern { get; } = pattern;
}

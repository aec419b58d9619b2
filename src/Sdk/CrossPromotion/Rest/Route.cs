using System.Text.RegularExpressions;

namespace Norvella.CrossPromo.WaterfallSource;

/// <summary>A path with placeholders in braces. The keys of the parameters include the braces.</summary>
public sealed partial class Route(string pattern, Dictionary<string, string> parameters)
{
    public Route(string pattern)
        : this(pattern, []) { }

    public string Pattern { get; } = pattern;

    public Dictionary<string, string> Parameters { get; } = parameters;

    /// <exception cref="KeyNotFoundException">A placeholder has no value.</exception>
    public string Build() => Placeholder().Replace(Pattern, match => Parameters[match.Value]);

    public override string ToString() => Build();

    [GeneratedRegex(@"\{\w+\}")]
    private static partial Regex Placeholder();
}

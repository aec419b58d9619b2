namespace Norvella.TesterGUI;

/// <summary>Accepts messages that contain any of the filter texts or, when inverted, none of them.</summary>
public sealed class ConsoleMessageFilter
{
    /// <summary>Whether messages are lower-cased before the test; the caller lower-cases the texts.</summary>
    public bool ignoreCase;

    private string?[] filterStrings = [];
    private bool invert;

    public void SetFilters(IEnumerable<string?> texts, bool inverted)
    {
        filterStrings = [.. texts];
        invert = inverted;
    }

    public bool ShouldDisplayMessage(ConsoleMessage message)
    {
        var text = ignoreCase ? message.message.ToLowerInvariant() : message.message;
        foreach (var wanted in filterStrings)
        {
            if (!string.IsNullOrEmpty(wanted) && text.Contains(wanted, StringComparison.Ordinal))
                return !invert;
        }

        return invert;
    }

    public override string ToString() => string.Join(", ", filterStrings);
}

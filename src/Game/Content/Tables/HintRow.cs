namespace Driftrow.Content.Tables;

/// <summary>A row of hints.csv: a thought that the player shows on first meeting a feature.</summary>
public sealed class HintRow : TableRow
{
    public string Hint { get; set; } = "";

    public string Text { get; set; } = "";

    internal override object Key => (Hint, Text);
}

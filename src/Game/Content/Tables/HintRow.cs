namespace Driftrow.Content.Tables;

/// <summary>A line that the player thinks when something is met for the first time.</summary>
public sealed class HintRow : TableRow
{
    public string Hint { get; set; } = "";

    public string Text { get; set; } = "";

    internal override object Key => (Hint, Text);
}

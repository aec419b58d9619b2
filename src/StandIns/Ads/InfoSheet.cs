namespace Driftrow.StandIns.Ads;

/// <summary>The debugging screen of an ads SDK: a title and named values.</summary>
public sealed record InfoSheet(string Title, IReadOnlyList<(string Name, string Value)> Rows)
{
    /// <summary>The view calls this when the tester closes the sheet.</summary>
    public Action Closed { get; init; } = static () => { };

    public override string ToString() => $"{Title}: {string.Join(", ", Rows.Select(row => $"{row.Name} {row.Value}"))}";
}

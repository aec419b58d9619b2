namespace Driftrow.Content.Tables;

/// <summary>A line of a table, which knows where it stands.</summary>
public abstract class TableRow
{
    internal string Table { get; init; } = "";

    internal int Line { get; init; }

    /// <summary>What tells the row from the others.</summary>
    internal abstract object Key { get; }

    internal TableException Error(string problem) => new(Table, Line, problem);
}

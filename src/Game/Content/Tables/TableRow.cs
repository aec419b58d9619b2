namespace Driftrow.Content.Tables;

/// <summary>The base class of table rows. It records the file and line for error messages.</summary>
public abstract class TableRow
{
    internal string Table { get; init; } = "";

    internal int Line { get; init; }

    /// <summary>The row's key, which must be unique in its table.</summary>
    internal abstract object Key { get; }

    /// <summary>What is wrong with the row's own values.</summary>
    internal virtual IEnumerable<string> Problems => [];
}

namespace Driftrow.Content.Tables;

/// <summary>Collects the errors of all tables, so that one message lists them all.</summary>
internal sealed class TableErrors
{
    private readonly List<string> errors = [];
    private readonly HashSet<string> unreadTables = [];

    /// <summary>The words in cells that were not read, although the rest of their table was.</summary>
    private readonly HashSet<(string Table, string Word)> unreadWords = [];

    public void Add(string table, int line, string problem) => errors.Add($"assets/world/{table}.csv:{line}: {problem}.");

    public void Add(TableRow row, string problem) => Add(row.Table, row.Line, problem);

    /// <summary>Adds an error because of which the table, or the rest of it, is not read.</summary>
    public void AddUnread(string table, int line, string problem)
    {
        unreadTables.Add(table);
        Add(table, line, problem);
    }

    /// <summary>Adds an error because of which these cells are not read.</summary>
    public void AddUnread(string table, int line, string problem, string[] cells)
    {
        unreadWords.UnionWith(cells.Concat(cells.SelectMany(static cell => cell.Split(' '))).Select(word => (table, word)));
        Add(table, line, problem);
    }

    /// <summary>Adds an error about a name that is in none of some tables, unless another error has kept it from being read there.</summary>
    public void AddMissing(string table, int line, string problem, string name, params ReadOnlySpan<string> expectedIn)
    {
        foreach (var other in expectedIn)
        {
            if (unreadTables.Contains(other) || unreadWords.Contains((other, name)))
                return;
        }

        Add(table, line, problem);
    }

    public void AddMissing(TableRow row, string problem, string name, params ReadOnlySpan<string> expectedIn) =>
        AddMissing(row.Table, row.Line, problem, name, expectedIn);

    /// <exception cref="TableException">There are errors.</exception>
    public void ThrowIfAny()
    {
        if (errors.Count > 0)
            throw new TableException([.. errors.Distinct()]);
    }
}

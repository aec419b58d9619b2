namespace Driftrow.Content.Tables;

/// <summary>Thrown when a table in assets/world is invalid.</summary>
public sealed class TableException(string table, int line, string problem) : Exception($"assets/world/{table}.csv:{line}: {problem}.");

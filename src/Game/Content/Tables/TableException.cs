namespace Driftrow.Content.Tables;

/// <summary>A designer's table holds something that the game can't use.</summary>
public sealed class TableException(string table, int line, string problem) : Exception($"assets/world/{table}.csv:{line}: {problem}.");

using System.Globalization;
using System.Reflection;
using nietras.SeparatedValues;

namespace Driftrow.Content.Tables;

/// <summary>
/// Reads a CSV file in assets/world. The first line names the columns, which are the properties of the row type; lines that begin with #
/// are comments. Invalid content throws a <see cref="TableException"/> with the file and line.
/// </summary>
internal static class Table
{
    public static List<T> Read<T>(string name)
        where T : TableRow, new()
    {
        var lines = ReadLines(name);
        if (lines.Count == 0)
            throw new TableException(name, 1, "there are no columns");
        var columns = MapColumns(typeof(T), name, (lines[0].Number, WithoutPadding(lines[0].Cells, 0)));
        var rows = new List<T>();
        foreach (var (number, padded) in lines.Skip(1))
        {
            var cells = WithoutPadding(padded, columns.Length);
            if (cells.Length != columns.Length)
                throw new TableException(name, number, $"{cells.Length} cells, where {columns.Length} belong");
            var row = new T { Table = name, Line = number };
            for (var i = 0; i < columns.Length; i++)
                columns[i].SetValue(row, ParseCell(cells[i], columns[i].PropertyType, row));
            if (row.Problem is { } problem)
                throw row.Error(problem);
            rows.Add(row);
        }

        foreach (var duplicates in rows.GroupBy(static row => row.Key).Where(static group => group.Count() > 1))
        {
            throw duplicates.Last().Error($"\"{duplicates.Key}\" is there twice");
        }

        return rows;
    }

    /// <summary>Returns the cells and line number of every line that is neither empty nor a comment.</summary>
    public static List<(int Number, string[] Cells)> ReadLines(string name)
    {
        var text = ResourceStore.Text($"world/{name}") ?? throw new TableException(name, 1, "the file is missing");
        // Blank the comments first, since an unmatched quotation mark in one would swallow the following lines.
        var withoutComments = string.Join('\n', text.Split('\n').Select(static line => line.StartsWith('#') ? "" : line));
        using var reader = Sep.New(',')
            .Reader(static o => o with { HasHeader = false, Unescape = true, Trim = SepTrim.Outer, DisableColCountCheck = true })
            .FromText(withoutComments);
        var lines = new List<(int, string[])>();
        foreach (var row in reader)
        {
            var cells = row[..].ToStringsArray();
            if (row.LineNumberToExcl > row.LineNumberFrom + 1)
                throw new TableException(name, row.LineNumberFrom, "a quotation mark is not closed");
            // Spreadsheet programs quote comments that contain commas, and pad empty lines with commas.
            if (!cells[0].StartsWith('#') && Array.Exists(cells, static cell => cell != ""))
                lines.Add((row.LineNumberFrom, cells));
        }

        return lines;
    }

    /// <summary>Removes the trailing empty cells with which spreadsheet programs pad every line to the same width.</summary>
    private static string[] WithoutPadding(string[] cells, int columns) =>
        cells[..Math.Max(Math.Min(columns, cells.Length), Array.FindLastIndex(cells, static cell => cell != "") + 1)];

    private static PropertyInfo[] MapColumns(Type type, string name, (int Number, string[] Cells) header)
    {
        var properties = type.GetProperties(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly)
            .Where(static p => p.SetMethod is { IsPublic: true })
            .ToList();
        if (properties.Find(p => !header.Cells.Contains(p.Name, StringComparer.OrdinalIgnoreCase)) is { } missing)
        {
            throw new TableException(name, header.Number, $"the column \"{missing.Name}\" is missing");
        }

        return
        [
            .. header.Cells.Select(cell =>
                properties.Find(p => p.Name.Equals(cell, StringComparison.OrdinalIgnoreCase))
                ?? throw new TableException(name, header.Number, $"unknown column \"{cell}\"")
            ),
        ];
    }

    private static object ParseCell(string cell, Type type, TableRow row)
    {
        try
        {
            if (type.IsArray)
                return ParseArray(cell.Split(' ', StringSplitOptions.RemoveEmptyEntries), type.GetElementType()!, row);
            // Enum.Parse accepts any number, so require a name.
            if (type.IsEnum)
                return char.IsLetter(cell.FirstOrDefault()) ? Enum.Parse(type, cell) : throw new FormatException();
            var value = Convert.ChangeType(cell, type, CultureInfo.InvariantCulture);
            return value is float.NaN or float.PositiveInfinity or float.NegativeInfinity ? throw new FormatException() : value;
        }
        catch (Exception e) when (e is FormatException or ArgumentException or OverflowException)
        {
            throw row.Error($"\"{cell}\" is no {type.Name}");
        }
    }

    private static Array ParseArray(string[] cells, Type type, TableRow row)
    {
        var values = Array.CreateInstance(type, cells.Length);
        for (var i = 0; i < cells.Length; i++)
            values.SetValue(ParseCell(cells[i], type, row), i);
        return values;
    }
}

using System.Globalization;
using System.Reflection;
using nietras.SeparatedValues;

namespace Driftrow.Content.Tables;

/// <summary>
/// Reads a CSV file in assets/world. The first line names the columns, which are the properties of the row type; lines that begin with #
/// are comments. A row that can't be read is reported and left out.
/// </summary>
internal static class Table
{
    public static List<T> Read<T>(string name, TableErrors errors)
        where T : TableRow, new()
    {
        var lines = ReadLines(name, errors);
        if (lines.Count == 0 || MapColumns(typeof(T), name, lines[0], errors) is not { } columns)
            return [];
        var rows = new List<T>();
        var keys = new HashSet<object>();
        foreach (var (number, cells) in lines.Skip(1))
        {
            var row = new T { Table = name, Line = number };
            var problems = Fill(row, columns, WithoutPadding(cells, columns.Length));
            if (problems.Count == 0 && !keys.Add(row.Key))
                problems.Add($"\"{row.Key}\" is there twice");
            foreach (var problem in problems)
                errors.AddUnread(name, number, problem, cells);
            if (problems.Count > 0)
                continue;
            foreach (var problem in row.Problems)
                errors.Add(row, problem);
            rows.Add(row);
        }

        return rows;
    }

    /// <summary>Returns the cells and line number of every line that is neither empty nor a comment.</summary>
    public static List<(int Number, string[] Cells)> ReadLines(string name, TableErrors errors)
    {
        if (ResourceStore.Text($"world/{name}") is not { } text)
        {
            errors.AddUnread(name, 1, "the file is missing");
            return [];
        }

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
            {
                // From here on, text inside and outside quotation marks can't be told apart.
                errors.AddUnread(name, row.LineNumberFrom, "a quotation mark is not closed");
                return lines;
            }

            // Spreadsheet programs quote comments that contain commas, and pad empty lines with commas.
            if (!cells[0].StartsWith('#') && Array.Exists(cells, static cell => cell != ""))
                lines.Add((row.LineNumberFrom, cells));
        }

        if (lines.Count == 0)
            errors.AddUnread(name, 1, "there are no columns");
        return lines;
    }

    /// <summary>Removes the trailing empty cells with which spreadsheet programs pad every line to the same width.</summary>
    private static string[] WithoutPadding(string[] cells, int columns) =>
        cells[..Math.Max(Math.Min(columns, cells.Length), Array.FindLastIndex(cells, static cell => cell != "") + 1)];

    /// <summary>Returns the property of each column, or null if the columns are not those of the row type.</summary>
    private static PropertyInfo[]? MapColumns(Type type, string name, (int Number, string[] Cells) header, TableErrors errors)
    {
        var properties = type.GetProperties(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly)
            .Where(static p => p.SetMethod is { IsPublic: true })
            .ToList();
        var cells = WithoutPadding(header.Cells, 0);
        var columns = cells.Select(cell => properties.Find(p => Names(cell, p))).OfType<PropertyInfo>().ToArray();
        var problems = properties.Except(columns).Select(static missing => $"the column \"{missing.Name}\" is missing").ToList();
        problems.AddRange(cells.Where(cell => !properties.Exists(p => Names(cell, p))).Select(static cell => $"unknown column \"{cell}\""));
        foreach (var problem in problems)
            errors.AddUnread(name, header.Number, problem);
        return problems.Count == 0 ? columns : null;

        static bool Names(string cell, PropertyInfo property) => property.Name.Equals(cell, StringComparison.OrdinalIgnoreCase);
    }

    /// <summary>Sets the row's properties from its cells, and returns what is wrong with the cells.</summary>
    private static List<string> Fill(TableRow row, PropertyInfo[] columns, string[] cells)
    {
        if (cells.Length != columns.Length)
            return [$"{cells.Length} cells, where {columns.Length} belong"];
        var problems = new List<string>();
        for (var i = 0; i < columns.Length; i++)
            columns[i].SetValue(row, ParseCell(cells[i], columns[i].PropertyType, problems));
        return problems;
    }

    /// <summary>Returns the cell's value, or null and a problem if it has none of this type.</summary>
    private static object? ParseCell(string cell, Type type, List<string> problems)
    {
        try
        {
            if (type.IsArray)
                return ParseArray(cell.Split(' ', StringSplitOptions.RemoveEmptyEntries), type.GetElementType()!, problems);
            // Enum.Parse accepts any number, so require a name.
            if (type.IsEnum)
                return char.IsLetter(cell.FirstOrDefault()) ? Enum.Parse(type, cell) : throw new FormatException();
            var value = Convert.ChangeType(cell, type, CultureInfo.InvariantCulture);
            return value is float.NaN or float.PositiveInfinity or float.NegativeInfinity ? throw new FormatException() : value;
        }
        catch (Exception e) when (e is FormatException or ArgumentException or OverflowException)
        {
            problems.Add($"\"{cell}\" is no {type.Name}");
            return null;
        }
    }

    private static Array ParseArray(string[] cells, Type type, List<string> problems)
    {
        var values = Array.CreateInstance(type, cells.Length);
        for (var i = 0; i < cells.Length; i++)
            values.SetValue(ParseCell(cells[i], type, problems), i);
        return values;
    }
}

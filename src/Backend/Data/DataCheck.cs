namespace Driftrow.Backend.Data;

/// <summary>Checks the content of a data file, and reports a problem with its line.</summary>
public sealed class DataCheck(string fileName, string text)
{
    /// <param name="condition">The condition that valid data meets.</param>
    /// <param name="problem">The error message if the condition is false.</param>
    /// <param name="near">A key or string value in the file; the line of its last occurrence is reported.</param>
    public void Require(bool condition, string problem, string near)
    {
        if (condition)
            return;
        var offset = Math.Max(0, text.LastIndexOf($"\"{near}\"", StringComparison.Ordinal));
        throw new InvalidDataException($"{fileName}:{text.AsSpan(0, offset).Count('\n') + 1}: {problem}");
    }

    public void RequireUnique(IEnumerable<string> ids)
    {
        var seen = new HashSet<string>();
        foreach (var id in ids)
            Require(seen.Add(id), $"duplicate id '{id}'", id);
    }
}

using System.Threading;

namespace Driftrow.Engine;

/// <summary>Suppresses a repeated line: after its first ten occurrences only the 100th, the 1000th and so on are written.</summary>
internal sealed class RepeatFilter
{
    private const int SuppressionThreshold = 10;
    private const int MaxTrackedLines = 1000;

    private readonly Lock syncRoot = new();
    private readonly Dictionary<string, long> counts = [];

    /// <summary>The line to write, with its count once it repeats; null when it is left out.</summary>
    public string? Apply(string line)
    {
        var count = Count(line);
        if (count < SuppressionThreshold)
            return line;
        return double.IsInteger(Math.Log10(count)) ? $"{line}\n   ({count} times so far; shown again at {count * 10})" : null;
    }

    private long Count(string line)
    {
        lock (syncRoot)
        {
            var count = counts.GetValueOrDefault(line) + 1;
            if (count == 1 && counts.Count == MaxTrackedLines)
                counts.Clear();
            return counts[line] = count;
        }
    }
}

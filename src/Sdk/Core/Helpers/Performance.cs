/*
 * Keeps one stopwatch per name in a dictionary held through PerHost, so a start and its later stop
 * or reading meet through the same name. StartExecution comes first; EndExecution stops the watch
 * but leaves it in the dictionary, where the TryGet methods can still read it. Unknown names are
 * logged rather than thrown.
 */
using System.Diagnostics;
using System.Diagnostics.CodeAnalysis;
using Driftrow.Engine;

namespace Norvella.Diagnostics;

/// <summary>Named stopwatches that measure and log execution times.</summary>
public static class Performance
{
    private static readonly PerHost<Dictionary<string, Stopwatch>> watches = new(() => []);

    /// <summary>
    /// Assigning through the indexer replaces a watch of the same name, so a second start measures
    /// from zero again.
    /// </summary>
    public static void StartExecution(string name) => watches.Value[name] = Stopwatch.StartNew();

    public static void EndExecution(string name)
    {
        if (!watches.Value.TryGetValue(name, out var watch))
        {
            Log.InfoFormat("Performance: The key \"{0}\" not being currently measured. ignoring", name);
            return;
        }

        watch.Stop();
        Log.InfoFormat("Performance: Execution of \"{0}\" took {1} ms ({2} ticks)", name, watch.ElapsedMilliseconds, watch.Elapsed.Ticks);
    }

    public static bool TryGetExecutionTimeTicks(string name, out long ticks)
    {
        var isKnown = TryGet(name, out var watch);
        // Elapsed.Ticks counts units of 100 ns, so 1 ms is 10,000 ticks. An unknown name gives 0.
        ticks = watch?.Elapsed.Ticks ?? 0;
        return isKnown;
    }

    public static bool TryGetExecutionTimeSeconds(string name, out double seconds)
    {
        var isKnown = TryGet(name, out var watch);
        seconds = watch?.Elapsed.TotalSeconds ?? 0;
        return isKnown;
    }

    private static bool TryGet(string name, [NotNullWhen(true)] out Stopwatch? watch)
    {
        if (watches.Value.TryGetValue(name, out watch))
            return true;
        Log.InfoFormat("Performance: The key \"{0}\" has not been measured", name);
        return false;
    }
}

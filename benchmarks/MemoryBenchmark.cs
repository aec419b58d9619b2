using Driftrow.Playtest;
using Driftrow.Playtest.Scripted;

namespace Driftrow.Benchmarks;

/// <summary>
/// Runs the scripted player for eight game hours from the six-hour saved game. Memory must not grow after the first hour.
/// </summary>
internal static class MemoryBenchmark
{
    private const int Hours = 8;
    private const double MaxGrowthPercent = 5;

    public static void Print()
    {
        using var app = SavedGame.Load(SavedGame.SixHours).Open().StartGame();
        // Stay on this raft: the next one would load more meshes.
        var player = new ScriptedPlayer(app, static _ => { }) { TilesPerRaft = int.MaxValue };
        var first = (Heap: 0.0, Process: 0.0);
        for (var hour = 1; hour <= Hours; hour++)
        {
            player.Play(3600);
            var now = Measure();
            if (hour == 1)
                first = now;
            Console.WriteLine(
                $"hour {hour}: managed heap {now.Heap:F1} MB ({FormatGrowth(first.Heap, now.Heap)}), "
                    + $"process {now.Process:F0} MB ({FormatGrowth(first.Process, now.Process)})"
            );
        }
    }

    private static (double Heap, double Process) Measure()
    {
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        return (GC.GetTotalMemory(false) / 1e6, Environment.WorkingSet / 1e6);
    }

    private static string FormatGrowth(double first, double now)
    {
        var percent = ((now / first) - 1) * 100;
        return $"{percent:+0.0;-0.0} %, {(percent <= MaxGrowthPercent ? "within" : "OVER")} {MaxGrowthPercent}";
    }
}

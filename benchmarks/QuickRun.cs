using System.Diagnostics;

namespace Driftrow.Benchmarks;

/// <summary>Runs frames of a busy raft and tells how long they took and what they allocated.</summary>
internal static class QuickRun
{
    private const int WarmUpFrames = 1200;
    private const int Frames = 6000;

    public static void Print()
    {
        using var raft = new BusyRaft();
        raft.App.Step(WarmUpFrames);
        var times = new double[Frames];
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < Frames; i++)
        {
            var start = Stopwatch.GetTimestamp();
            raft.App.Step();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }

        bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
        Array.Sort(times);
        Console.WriteLine($"{BusyRaft.Tiles} tiles, {BusyRaft.Walkers} walkers, {BusyRaft.Producers} animated producers, {Frames} frames");
        Show("median", times[Frames / 2], 1, "ms");
        Show("p99", times[Frames * 99 / 100], 5, "ms");
        Show("allocated", bytes / (double)Frames, 1024, "bytes a frame");
        Console.WriteLine($"slowest    {times[^1]:F3} ms");
        TimeRays(raft);
    }

    private static void TimeRays(BusyRaft raft)
    {
        const int Rounds = 200;
        raft.ProbeNeighbours();
        var start = Stopwatch.GetTimestamp();
        for (var i = 0; i < Rounds; i++) raft.ProbeNeighbours();
        var microseconds = Stopwatch.GetElapsedTime(start).TotalMicroseconds / Rounds;
        Console.WriteLine($"rays       {microseconds / (BusyRaft.Tiles * 4):F3} µs each, {microseconds / 1000:F3} ms for all tiles");
    }

    private static void Show(string name, double value, double limit, string unit) =>
        Console.WriteLine($"{name,-10} {value:F3} {unit} ({(value <= limit ? "within" : "OVER")} {limit})");
}

/*
 * Prints frame times, allocations and ray costs for a busy raft, an island of real game components
 * and a six-hour saved game, in that order. Measure does the same for all three: warm-up steps,
 * then individually timed ticks whose sorted times give the median and p99. Only the saved game is
 * measured without an allocation limit. Show formats the figures that have a limit and marks them
 * within or OVER, without stopping the run.
 */
using System.Diagnostics;
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Playtest;

namespace Driftrow.Benchmarks;

/// <summary>Measures frame times and allocations on late-game rafts.</summary>
internal static class QuickRun
{
    private const int WarmUpFrames = 1200;
    private const int Frames = 6000;
    private const int MostBytes = 1024;

    public static void Print()
    {
        using (var raft = new BusyRaft())
        {
            Console.WriteLine(
                $"{BusyRaft.Tiles} tiles, {BusyRaft.Walkers} walkers, {BusyRaft.Producers} animated producers, {Frames} frames"
            );
            Measure(raft.App);
            TimeRays(raft);
        }

        using var island = new IslandWorld();
        Console.WriteLine(
            $"Real game components: {IslandWorld.TileCount} tiles, {IslandWorld.Animals} animals at work, {IslandWorld.Producers} producers"
        );
        Measure(island.App);
        // An untimed first change takes the one-time costs, such as JIT compilation; only the
        // second is printed.
        IslandWorld.TimeWorldChange();
        Show("change", IslandWorld.TimeWorldChange(), 5, "ms");
        // Ends the island before the saved game opens; the later dispose by the using declaration
        // comes on top of this one.
        island.Dispose();

        using var game = SavedGame.Load(SavedGame.SixHours).Open().StartGame();
        game.Run(3);
        // Hiding one screen can leave another on top, so this repeats until none is left.
        while (Host.Current.Get<OpenScreens>().Top is { } welcome)
            welcome.HideInstant();
        Console.WriteLine("The whole game, from the saved game of six hours");
        // Every harvest hit creates effects and labels, so allocations are reported here without a limit.
        Measure(game, limitsGarbage: false);
    }

    private static void Measure(HeadlessApp app, bool limitsGarbage = true)
    {
        // These 1200 steps run before the clock and the allocation counter are read, so start-up
        // work stays out of both.
        app.Step(WarmUpFrames);
        var times = new double[Frames];
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < Frames; i++)
        {
            // Tick, unlike Step, does not wait for background disk writes.
            app.Time.Advance(1.0 / app.Host.Clock.TargetRate);
            var start = Stopwatch.GetTimestamp();
            app.Host.Tick();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }

        bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
        Array.Sort(times);
        Show("median", times[Frames / 2], 1, "ms");
        Show("p99", times[Frames * 99 / 100], 5, "ms");
        if (limitsGarbage)
            Show("allocated", bytes / (double)Frames, MostBytes, "bytes a frame");
        else
            Console.WriteLine($"allocated  {bytes / Frames} bytes a frame");
        Console.WriteLine($"slowest    {times[^1]:F3} ms");
    }

    private static void TimeRays(BusyRaft raft)
    {
        const int Rounds = 200;
        // One untimed round first, for the same reason as the warm-up steps.
        raft.ProbeNeighbours();
        var start = Stopwatch.GetTimestamp();
        for (var i = 0; i < Rounds; i++)
            raft.ProbeNeighbours();
        var microseconds = Stopwatch.GetElapsedTime(start).TotalMicroseconds / Rounds;
        Console.WriteLine($"rays       {microseconds / (BusyRaft.Tiles * 4):F3} µs each, {microseconds / 1000:F3} ms for all tiles");
    }

    /// <summary>
    /// A value equal to the limit still counts as within.
    /// </summary>
    internal static void Show(string name, double value, double limit, string unit) =>
        Console.WriteLine($"{name, -10} {value:F3} {unit} ({(value <= limit ? "within" : "OVER")} {limit})");
}

/*
 * Ticks three headless worlds in turn and prints each figure with its limit: a busy raft, a world
 * of real game components and a saved game. Each goes through Measure, which warms it up, then
 * times single ticks and counts the bytes they allocate. A world is disposed before the next one
 * opens, so they do not burden each other's figures. An exceeded limit only prints OVER; nothing
 * throws.
 */
using System.Diagnostics;
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Playtest;

namespace Driftrow.Benchmarks;

/// <summary>Measures frame times and allocations on late-game rafts.</summary>
internal static class QuickBenchmark
{
    private const int WarmUpFrames = 1200;
    private const int Frames = 6000;
    private const int MaxBytesPerFrame = 1024;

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

        using var world = new LateGameWorld();
        Console.WriteLine(
            $"Real game components: {LateGameWorld.TileCount} tiles, {LateGameWorld.Animals} animals at work, "
                + $"{LateGameWorld.Producers} producers"
        );
        Measure(world.App);
        // The first result is dropped, so JIT compilation does not count in the printed second
        // call.
        LateGameWorld.TimeWorldChange();
        PrintResult("change", LateGameWorld.TimeWorldChange(), 5, "ms");
        // The using declaration alone would keep this world alive until the method ends, beside
        // the saved game.
        world.Dispose();

        using var game = SavedGame.Load(SavedGame.SixHours).Open().StartGame();
        game.Run(3);
        while (Host.Current.Get<OpenScreens>().Top is { } welcome)
            welcome.HideInstant();
        Console.WriteLine("The whole game, from the saved game of six hours");
        // Every harvest hit creates effects and labels, so allocations are reported here without a limit.
        Measure(game, checkAllocations: false);
    }

    private static void Measure(HeadlessApp app, bool checkAllocations = true)
    {
        app.Step(WarmUpFrames);
        var times = new double[Frames];
        // Read after the times array is allocated, so the array is not counted. Allocations on
        // other threads do not show.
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
        PrintResult("median", times[Frames / 2], 1, "ms");
        // Index 6000 * 99 / 100 = 5940 of the sorted times, with 59 frames after it.
        PrintResult("p99", times[Frames * 99 / 100], 5, "ms");
        if (checkAllocations)
            PrintResult("allocated", bytes / (double)Frames, MaxBytesPerFrame, "bytes a frame");
        else
            Console.WriteLine($"allocated  {bytes / Frames} bytes a frame");
        Console.WriteLine($"slowest    {times[^1]:F3} ms");
    }

    private static void TimeRays(BusyRaft raft)
    {
        const int Rounds = 200;
        raft.ProbeNeighbours();
        var start = Stopwatch.GetTimestamp();
        for (var i = 0; i < Rounds; i++)
            raft.ProbeNeighbours();
        var microseconds = Stopwatch.GetElapsedTime(start).TotalMicroseconds / Rounds;
        // A round is taken as four rays per tile, hence the division by Tiles * 4.
        Console.WriteLine($"rays       {microseconds / (BusyRaft.Tiles * 4):F3} µs each, {microseconds / 1000:F3} ms for all tiles");
    }

    internal static void PrintResult(string name, double value, double limit, string unit) =>
        Console.WriteLine($"{name, -10} {value:F3} {unit} ({(value <= limit ? "within" : "OVER")} {limit})");
}

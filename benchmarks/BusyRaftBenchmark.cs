using BenchmarkDotNet.Attributes;

namespace Driftrow.Benchmarks;

/// <summary>Benchmarks a frame and the neighbour raycasts on a <see cref="BusyRaft"/>.</summary>
[MemoryDiagnoser]
public class BusyRaftBenchmark
{
    private BusyRaft raft = null!;

    [GlobalSetup]
    public void SetUp()
    {
        raft = new BusyRaft();
        raft.App.Step(300);
    }

    [GlobalCleanup]
    public void CleanUp() => raft.Dispose();

    [Benchmark]
    public void Frame() => raft.App.Step();

    /// <summary>Four rays for each tile, as after every change of the raft.</summary>
    [Benchmark]
    public int NeighboursOfAllTiles() => raft.ProbeNeighbours();
}

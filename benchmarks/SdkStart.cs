using BenchmarkDotNet.Attributes;
using Driftrow.Engine.Headless;
using Norvella;

namespace Driftrow.Benchmarks;

/// <summary>A fresh app up to the moment when all services of the SDK have started. The player waits for it, so it must stay far below 150 ms.</summary>
public class SdkStart
{
    [Benchmark]
    public bool Start()
    {
        using var app = new HeadlessApp();
        AppStart.Run(AppOptions.Unattended with { FirstScene = null });
        return Core.IsInitialized;
    }
}

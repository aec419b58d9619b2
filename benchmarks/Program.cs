/*
 * Runs the benchmark named by the first argument. An empty list, or one that starts with no known
 * word, goes unchanged to BenchmarkDotNet's switcher, which looks for benchmark classes in this
 * assembly. Only picture reads further arguments, and it takes them in any order.
 */
using BenchmarkDotNet.Running;

namespace Driftrow.Benchmarks;

/// <summary>Runs the named benchmark (see docs/measured.md). Any other arguments go to BenchmarkDotNet.</summary>
internal static class Program
{
    private static void Main(string[] args)
    {
        // The patterns need at least one argument and compare it exactly, so Quick with a capital
        // falls through to the last branch.
        if (args is ["quick", ..])
            QuickBenchmark.Print();
        else if (args is ["picture", ..])
            RenderBenchmark.Print(
                isWide: args.Contains("wide"),
                screenshot: args.FirstOrDefault(static a => a.EndsWith(".png", StringComparison.Ordinal))
            );
        else if (args is ["start", ..])
            StartupBenchmark.Print();
        else if (args is ["promo", ..])
            PromoBenchmark.Print();
        else if (args is ["tester", ..])
            TesterPanelBenchmark.Print();
        else if (args is ["minigames", ..])
            MinigameBenchmark.PrintSteps();
        else if (args is ["minigame-pictures", ..])
            MinigameBenchmark.PrintFrames();
        else if (args is ["rewards", ..])
            RewardsBenchmark.Print();
        else if (args is ["painter", ..])
            MinigameBenchmark.PrintPainter();
        else if (args is ["memory", ..])
            MemoryBenchmark.Print();
        else if (args is ["json", ..])
            JsonBenchmark.Print();
        else
            BenchmarkSwitcher.FromAssembly(typeof(Program).Assembly).Run(args);
    }
}

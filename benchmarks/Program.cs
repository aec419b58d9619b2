using BenchmarkDotNet.Running;

namespace Driftrow.Benchmarks;

/// <summary>Runs the named benchmark (see docs/measured.md). Any other arguments go to BenchmarkDotNet.</summary>
internal static class Program
{
    private static void Main(string[] args)
    {
        if (args is ["quick", ..])
            QuickRun.Print();
        else if (args is ["picture", ..])
            PictureRun.Print(
                isWide: args.Contains("wide"),
                screenshot: args.FirstOrDefault(static a => a.EndsWith(".png", StringComparison.Ordinal))
            );
        else if (args is ["start", ..])
            StartRun.Print();
        else if (args is ["promo", ..])
            PromoRun.Print();
        else if (args is ["tester", ..])
            TesterPanelRun.Print();
        else if (args is ["minigames", ..])
            MinigameRun.PrintSteps();
        else if (args is ["minigame-pictures", ..])
            MinigameRun.PrintPictures();
        else if (args is ["rewards", ..])
            RewardsRun.Print();
        else if (args is ["painter", ..])
            MinigameRun.PrintPainter();
        else if (args is ["memory", ..])
            MemoryRun.Print();
        else if (args is ["json", ..])
            JsonRun.Print();
        else
            BenchmarkSwitcher.FromAssembly(typeof(Program).Assembly).Run(args);
    }
}

using BenchmarkDotNet.Running;

namespace Driftrow.Benchmarks;

/// <summary>"quick" prints the cost of whole frames in a few seconds, "picture" that of drawing them, "start" the way to a player who can walk, "promo" the cost of cross-promotion ads, "minigames" and "minigame-pictures" the cost of the mini-games, "painter" that of the texture painter; anything else goes to the benchmark runner.</summary>
internal static class Program
{
    private static void Main(string[] args)
    {
        if (args is ["quick", ..]) QuickRun.Print();
        else if (args is ["picture", ..]) PictureRun.Print(isWide: args.Contains("wide"));
        else if (args is ["start", ..]) StartRun.Print();
        else if (args is ["promo", ..]) PromoRun.Print();
        else if (args is ["tester", ..]) TesterPanelRun.Print();
        else if (args is ["minigames", ..]) MinigameRun.PrintSteps();
        else if (args is ["minigame-pictures", ..]) MinigameRun.PrintPictures();
        else if (args is ["rewards", ..]) RewardsRun.Print();
        else if (args is ["painter", ..]) MinigameRun.PrintPainter();
        else BenchmarkSwitcher.FromAssembly(typeof(Program).Assembly).Run(args);
    }
}

using System.Diagnostics;
using Driftrow.Content.Interface;
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.StandIns;
using Norvella;
using Norvella.CrossPromo;

namespace Driftrow.Benchmarks;

/// <summary>
/// Measures step times while a promo video plays over the game, and checks ads and the "More games" screen for memory leaks.
/// </summary>
internal static class PromoBenchmark
{
    private const int Steps = 900;

    /// <summary>The working set grows for about this many rounds and then levels off; the managed heap does not grow.</summary>
    private const int WarmUpRounds = 75;
    private const int Rounds = 50;

    public static void Print()
    {
        using var app = new HeadlessApp().StartGame();
        var service = Core.GetService<CrossPromoService>()!;
        if (!app.RunUntil(() => service.IsAdAvailable(AdUnit.Rewarded)))
            throw new TimeoutException("No cross-promotion ad arrived.");
        for (var i = 0; i < WarmUpRounds; i++)
            ShowAdAndMoreGames(app, service);
        var before = MeasureMemory();
        for (var i = 0; i < Rounds; i++)
            ShowAdAndMoreGames(app, service);
        var after = MeasureMemory();
        QuickBenchmark.PrintResult("heap", 100.0 * (after.Heap - before.Heap) / before.Heap, 5, $"% more than {before.Heap >> 20} MB");
        QuickBenchmark.PrintResult(
            "process",
            100.0 * (after.Process - before.Process) / before.Process,
            5,
            $"% more than {before.Process >> 20} MB"
        );
        MoreGamesScreen.Open();
        TimeSteps(app);
    }

    private static void ShowAdAndMoreGames(HeadlessApp app, CrossPromoService service)
    {
        service.GetAd(AdUnit.Rewarded)!.Show();
        app.Run(0.7);
        Phone.Current.WebViews.Fullscreen!.Close();
        MoreGamesScreen.Open();
        app.Run(0.7);
        Scenes.FindFirst<UIMoreGamesScreen>()!.Hide();
        app.Run(0.5);
    }

    private static (long Heap, long Process) MeasureMemory()
    {
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        return (GC.GetTotalMemory(forceFullCollection: false), Environment.WorkingSet);
    }

    private static void TimeSteps(HeadlessApp app)
    {
        app.Run(2);
        var times = new double[Steps];
        for (var i = 0; i < Steps; i++)
        {
            // The decoder works between two steps, as it does in the window; only the step is timed.
            app.WaitForBackgroundWork();
            app.Time.Advance(1.0 / app.Host.Clock.TargetRate);
            var start = Stopwatch.GetTimestamp();
            app.Host.Tick();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }

        Array.Sort(times);
        QuickBenchmark.PrintResult("median", times[Steps / 2], 1, "ms");
        QuickBenchmark.PrintResult("p99", times[Steps * 99 / 100], 5, "ms");
    }
}

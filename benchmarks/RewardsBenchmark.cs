using System.Diagnostics;
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Input;
using Driftrow.Playtest;
using KyrraSDK;
using KyrraSDK.UI;

namespace Driftrow.Benchmarks;

/// <summary>Compares late-game frame times with and without the rewards tile and screens, while the dashboard is closed.</summary>
internal static class RewardsBenchmark
{
    private const int Rounds = 3;
    private const int WarmUpFrames = 900;
    private const int Frames = 3000;
    private const double LimitPercent = 3;

    public static void Print()
    {
        var rounds = Enumerable
            .Range(0, Rounds)
            .Select(static _ => (Without: MedianFrame(withRewards: false), With: MedianFrame(withRewards: true)))
            .ToList();
        var without = rounds.Min(static round => round.Without);
        var with = rounds.Min(static round => round.With);
        var percent = ((with / without) - 1) * 100;
        Console.WriteLine(
            $"median frame {without:F3} ms without rewards, {with:F3} ms with: "
                + $"{percent:+0.0;-0.0} % ({(percent <= LimitPercent ? "within" : "OVER")} {LimitPercent})"
        );
    }

    private static double MedianFrame(bool withRewards)
    {
        using var app = SavedGame.Load(SavedGame.SixHours).Open().StartGame();
        app.Run(3);
        // Close the offline earnings screen, which pauses the clock.
        app.PressKey(Key.Escape);
        var tile = Scenes.FindFirst<KyrraUIHUD>()!.panel;
        if (!tile.IsActive || Clock.Scale == 0)
            throw new InvalidOperationException("The game is not running with the rewards tile showing.");
        // The play-time counter and the probe keep running, but in at most one frame in thirty, so they do not affect the median.
        tile.SetActive(withRewards);
        Scenes.FindFirst<KyrraStarter>()!.Object.SetActive(withRewards);
        app.Step(WarmUpFrames);
        return Enumerable.Range(0, Frames).Select(_ => TimeFrame(app)).Order().ElementAt(Frames / 2);
    }

    private static double TimeFrame(HeadlessApp app)
    {
        app.Time.Advance(1.0 / app.Host.Clock.TargetRate);
        var start = Stopwatch.GetTimestamp();
        app.Host.Tick();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}

using System.Diagnostics;
using Driftrow.Content.Kits;
using Driftrow.Engine;
using Driftrow.Engine.Desktop;
using Driftrow.Engine.Desktop.Ui;
using Driftrow.Engine.Desktop.Window;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Input;
using Driftrow.Playtest;
using Driftrow.Playtest.Scripted;

namespace Driftrow.Benchmarks;

/// <summary>Measures the heaviest phase of each mini-game on the six-hour saved game, and the texture painter.</summary>
internal static class MinigameBenchmark
{
    private const int Frames = 300;
    private const double StartLimit = 100,
        StepLimit = 5,
        FrameLimit = 33;

    /// <summary>The mini-games, each with the action that advances it to the measured phase.</summary>
    private static readonly (string Name, RaftMinigame.ID Id, Action<HeadlessApp> Advance)[] cases =
    [
        ("dive", RaftMinigame.ID.DIVING, GoUnderWater),
        ("fishing", RaftMinigame.ID.FISHING, GoUnderWater),
        ("net", RaftMinigame.ID.NET_THROW, HaulAfterFiveMinutes),
        ("kitchen", RaftMinigame.ID.COOKING, FillThePot),
        ("shark", RaftMinigame.ID.SHARK_ATTACK, static app => app.Run(1)),
        ("tree", RaftMinigame.ID.TREE_SHAKE, static app => app.Run(1)),
    ];

    /// <summary>Prints each game's start time and step times.</summary>
    public static void PrintSteps()
    {
        foreach (var (name, id, advance) in cases)
        {
            using var app = StartApp(null);
            var start = Time(() =>
            {
                Start(id);
                app.Host.Tick();
            });
            advance(app);
            var steps = Measure(app);
            Console.WriteLine(
                $"{name, -10} start {FormatWithLimit(start, StartLimit)}, "
                    + $"step median {steps[Frames / 2]:F2} ms, p99 {FormatWithLimit(steps[Frames * 99 / 100], StepLimit)}"
            );
        }
    }

    /// <summary>Prints each game's frame times, including rendering at 540 x 960. Needs a real or virtual display.</summary>
    public static void PrintFrames()
    {
        if (!Display.IsAvailable())
        {
            Console.WriteLine("There is no display here. Run it under xvfb-run.");
            return;
        }

        using var window = new DesktopWindow("Driftrow benchmark", size: (540, 960));
        var graphics = new DesktopGraphicsDevice { Overlays = { new UiOverlay() } };
        foreach (var (name, id, advance) in cases)
        {
            graphics.DrawsOnlyScreenshots = true;
            using var app = StartApp(new HostPlatform { Graphics = graphics });
            app.Window.Size = window.Size;
            Start(id);
            advance(app);
            graphics.DrawsOnlyScreenshots = false;
            var frameTimes = Measure(app);
            Console.WriteLine(
                $"{name, -10} median {FormatWithLimit(frameTimes[Frames / 2], FrameLimit)}, p99 {frameTimes[Frames * 99 / 100]:F1} ms, "
                    + $"{graphics.DrawStats.Triangles} triangles"
            );
        }
    }

    /// <summary>
    /// Measures the texture painter with the brush held on an object: start and step times without graphics, then frame times with all GPU
    /// passes.
    /// </summary>
    public static void PrintPainter()
    {
        // Warm-up run for the JIT compiler.
        MeasurePainter(new HostPlatform());
        var (start, steps) = MeasurePainter(new HostPlatform());
        Console.WriteLine(
            $"painter    start {FormatWithLimit(start, StartLimit)}, "
                + $"step median {steps[Frames / 2]:F2} ms, p99 {FormatWithLimit(steps[Frames * 99 / 100], StepLimit)}"
        );
        if (!Display.IsAvailable())
        {
            Console.WriteLine("There is no display here for the picture. Run it under xvfb-run.");
            return;
        }

        using var window = new DesktopWindow("Driftrow benchmark", size: (540, 960));
        var (_, frameTimes) = MeasurePainter(new HostPlatform { Graphics = new DesktopGraphicsDevice { Overlays = { new UiOverlay() } } });
        Console.WriteLine(
            $"painter    picture median {FormatWithLimit(frameTimes[Frames / 2], FrameLimit)}, p99 {frameTimes[Frames * 99 / 100]:F1} ms"
        );
    }

    private static HeadlessApp StartApp(HostPlatform? platform)
    {
        var app = SavedGame.Load(SavedGame.SixHours).Open(platform: platform).StartGame();
        app.Run(3);

        // Close the offline earnings screen, which pauses the clock.
        app.PressKey(Key.Escape);
        app.Run(1);
        return app;
    }

    private static void Start(RaftMinigame.ID id)
    {
        var minigame = RaftMinigameManager.GameForID(id)!;
        minigame.cooldownMinutes = 0;
        RaftMinigameManager.StartMinigame(minigame);
    }

    /// <summary>Starts the dive or cast with a click and waits for the transition to end.</summary>
    private static void GoUnderWater(HeadlessApp app)
    {
        app.Click(app.Window.Size / 2);
        app.Run(3);
        if (Camera.Main!.Transform.Position.Y > 0)
            throw new InvalidOperationException($"The game did not go under water. The screen reads:\n{app.ScreenText}");
    }

    /// <summary>Lets debris accumulate for five minutes, then throws the net.</summary>
    private static void HaulAfterFiveMinutes(HeadlessApp app)
    {
        app.Run(300);
        app.Click(app.Window.Size / 2);
        app.Run(2);
    }

    /// <summary>Cooks up to the boil step, which has the most bodies and particles, and holds the pointer down.</summary>
    private static void FillThePot(HeadlessApp app)
    {
        for (var end = Clock.Time + 60; CookingBuilding.activeGame!.currentStep!.miniGameType != MealManager.Meals.miniGameTypes.BOIL; )
        {
            if (Clock.Time > end)
                throw new InvalidOperationException($"The meal did not get to the pot. The screen reads:\n{app.ScreenText}");
            if (!DeckGameMoves.FollowInstruction(app))
                app.Step();
        }

        app.Press(app.Window.Size / 2);
    }

    private static (double Start, double[] Frames) MeasurePainter(HostPlatform platform)
    {
        using var app = new HeadlessApp(platform: platform);
        app.Window.Size = new(540, 960);
        KitCatalog.Register();
        Scenes.Load(KitCatalog.Painter);
        var start = Time(() => app.Step(2));

        var position = TexturePainterCamera.viewCamera!.WorldToScreen(PaintableObject.objects[^1].Transform.Position);
        app.Press(new(position.X, position.Y));
        app.Run(1);
        return (start, Measure(app));
    }

    /// <returns>The milliseconds of each frame, sorted.</returns>
    private static double[] Measure(HeadlessApp app) =>
        [
            .. Enumerable
                .Range(0, Frames)
                .Select(_ =>
                {
                    app.Time.Advance(1.0 / app.Host.Clock.TargetRate);
                    return Time(() => app.Host.Tick());
                })
                .Order(),
        ];

    private static double Time(Action work)
    {
        var start = Stopwatch.GetTimestamp();
        work();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    private static string FormatWithLimit(double milliseconds, double limit) =>
        $"{milliseconds:F2} ms ({(milliseconds <= limit ? "within" : "OVER")} {limit})";
}

/*
 * Draws two saved games in one real window and compares them, so the late game is judged by its
 * ratio to the empty raft as well as by fixed limits. Open prepares a game without measuring it,
 * FindBusiestPosition chooses where the player stands, and Measure returns sorted frame times from
 * which Print takes the median and p99. The graphics device and window are shared by both games,
 * and the empty one is disposed before the late one opens. The late game is measured standing and
 * then walking.
 */
using System.Diagnostics;
using System.Numerics;
using Driftrow.Engine;
using Driftrow.Engine.Desktop;
using Driftrow.Engine.Desktop.Ui;
using Driftrow.Engine.Desktop.Window;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Input;
using Driftrow.Playtest;

namespace Driftrow.Benchmarks;

/// <summary>
/// Measures frame times in a window at full resolution, on the empty raft and at the busiest position of the six-hour saved game. Needs a
/// real or virtual display.
/// </summary>
internal static class RenderBenchmark
{
    private const int WarmUpFrames = 60;
    private const int Frames = 300;
    private const int FramesPerDirection = 50;
    private const double MaxRatioToEmptyRaft = 1.75;

    /// <summary>
    /// Opposite directions follow each other, so the player walks back towards the measured
    /// position instead of leaving it. With 300 frames and 50 per direction, a run uses Left,
    /// Right, Down, Up, Left, Right.
    /// </summary>
    private static readonly Key[] walkKeys = [Key.Left, Key.Right, Key.Down, Key.Up];

    /// <param name="isWide">1280 x 720 instead of 540 x 960.</param>
    /// <param name="screenshot">Optional path for a screenshot of the measured position.</param>
    public static void Print(bool isWide, string? screenshot)
    {
        if (!Display.IsAvailable())
        {
            Console.WriteLine("There is no display here. Run it under xvfb-run.");
            return;
        }

        using var window = new DesktopWindow("Driftrow benchmark", size: isWide ? (1280, 720) : (540, 960));
        var graphics = new DesktopGraphicsDevice { Overlays = { new UiOverlay() } };
        double empty;
        // Measured first because its median is the divisor for both late-game ratios.
        using (var app = Open(SavedGame.Empty, graphics, window))
            empty = Measure(app, graphics, "empty raft", walks: false)[Frames / 2];
        using var lateGame = Open(SavedGame.SixHours, graphics, window);
        foreach (var walks in new[] { false, true })
        {
            // Repeated for each run, so both begin at a position chosen from the scene as it is
            // then.
            Player.instance!.Teleport(FindBusiestPosition());
            var times = Measure(lateGame, graphics, walks ? "six hours, walking" : "six hours, standing", walks);
            // The limits depend on the window's shape: 40 ms for the wide median, 28 ms for the
            // tall one. The p99 limit is checked only for the tall window.
            Console.WriteLine(
                $"  {FormatWithLimit("median", times[Frames / 2], isWide ? 40 : 28)}; "
                    + $"{FormatWithLimit("against the empty raft", times[Frames / 2] / empty, MaxRatioToEmptyRaft)}"
                    + (isWide ? "" : $"; {FormatWithLimit("p99", times[Frames * 99 / 100], 45)}")
            );
        }

        if (screenshot == null)
            return;
        // The walking run has moved the player, so the position is chosen again before the
        // picture.
        Player.instance!.Teleport(FindBusiestPosition());
        lateGame.Run(2);
        // Only requests the picture; the step after it produces the frame.
        graphics.SaveNextFrame(screenshot);
        lateGame.Step();
    }

    private static string FormatWithLimit(string name, double value, double limit) =>
        $"{name} {value:0.00} ({(value <= limit ? "within" : "OVER")} {limit})";

    private static HeadlessApp Open(string save, DesktopGraphicsDevice graphics, DesktopWindow window)
    {
        // Set during the 23 seconds of preparation and cleared before returning, because the
        // measured frames must be drawn.
        graphics.DrawsOnlyScreenshots = true;
        var app = SavedGame.Load(save).Open(platform: new HostPlatform { Graphics = graphics });
        app.Window.Size = window.Size;
        app.StartGame().Run(3);
        while (Host.Current.Get<OpenScreens>().Top is { } welcome)
            welcome.HideInstant();
        // The helpers leave their barns and spread out.
        app.Run(20);
        graphics.DrawsOnlyScreenshots = false;
        return app;
    }

    /// <summary>Returns the position of the empty tile with the most triangles around it.</summary>
    private static Vector3 FindBusiestPosition()
    {
        // Collected once into a list, since the search below goes through all meshes for each
        // tile. A renderer without a mesh counts as 0 triangles.
        var meshes = RenderScene
            .Current.Renderers.OfType<MeshRenderer>()
            .Select(static r => (r.Transform.Position, Triangles: r.Mesh?.TriangleCount ?? 0))
            .ToList();
        // A mesh counts when its position lies within 14 units of a point 3 units along z from the
        // tile; its size plays no part. There must be at least one owned tile without a building,
        // or MaxBy throws.
        return BaseWorldSegment
            .objects.Where(static tile => tile.isOwned && !tile.hasBuilding)
            .Select(static tile => tile.Transform.Position)
            .MaxBy(position =>
                meshes
                    .Where(mesh => Vector3.Distance(mesh.Position, position + new Vector3(0, 0, 3)) < 14)
                    .Sum(static mesh => mesh.Triangles)
            );
    }

    /// <summary>Returns the frames' times in milliseconds, sorted.</summary>
    private static List<double> Measure(HeadlessApp app, DesktopGraphicsDevice graphics, string name, bool walks)
    {
        var times = new List<double>();
        var cpuTime = TimeSpan.Zero;
        // Negative numbers are the 60 warm-up frames; they tick like the others but are not
        // recorded.
        for (var i = -WarmUpFrames; i < Frames; i++)
        {
            // Sampled after the warm-up, so the later division by Frames covers just the recorded
            // frames.
            if (i == 0)
                cpuTime = Environment.CpuUsage.TotalTime;
            if (walks && i >= 0 && i % FramesPerDirection == 0)
                ChangeDirection(app, i / FramesPerDirection);
            app.Time.Advance(1.0 / app.Host.Clock.TargetRate);
            var start = Stopwatch.GetTimestamp();
            app.Host.Tick();
            if (i >= 0)
                times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }

        // Unlike elapsed time, CPU time hardly depends on the machine's load.
        cpuTime = (Environment.CpuUsage.TotalTime - cpuTime) / Frames;
        times.Sort();
        Console.WriteLine(
            $"{name, -20} median {times[Frames / 2]:F1} ms, p99 {times[Frames * 99 / 100]:F1} ms; "
                + $"{cpuTime.TotalMilliseconds:F0} ms of CPU time; "
                + $"{graphics.DrawStats.Triangles} triangles in {graphics.DrawStats.Calls} calls"
        );
        return times;
    }

    private static void ChangeDirection(HeadlessApp app, int index)
    {
        // All keys are released first, so that only one direction is held at a time.
        Array.ForEach(walkKeys, app.KeyUp);
        app.KeyDown(walkKeys[index % walkKeys.Length]);
    }
}

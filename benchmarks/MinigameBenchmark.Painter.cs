/*
 * Times the texture painter and prints the results against their limits. PrintPainter calls
 * MeasurePainter twice without graphics and discards the first result, then once more in a window
 * if there is a display. Each call builds its own app, so no run inherits the scene of another.
 */
using Driftrow.Content.Kits;
using Driftrow.Engine;
using Driftrow.Engine.Desktop;
using Driftrow.Engine.Desktop.Ui;
using Driftrow.Engine.Desktop.Window;
using Driftrow.Engine.Headless;

namespace Driftrow.Benchmarks;

internal static partial class MinigameBenchmark
{
    /// <summary>
    /// Measures the texture painter with the brush held on an object: start and step times without graphics, then frame times with all GPU
    /// passes.
    /// </summary>
    public static void PrintPainter()
    {
        // Warm-up run for the JIT compiler.
        MeasurePainter(new HostPlatform());
        // The times come back sorted, so with 300 frames index 150 is the median and index 297 has
        // only two slower frames after it.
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

    private static (double Start, double[] Frames) MeasurePainter(HostPlatform platform)
    {
        using var app = new HeadlessApp(platform: platform);
        app.Window.Size = new(540, 960);
        KitCatalog.Register();
        Scenes.Load(KitCatalog.Painter);
        // Times the first two steps only; the Load call before it is not included. The camera and
        // objects read below are looked up after these steps.
        var start = Time(() => app.Step(2));

        var position = TexturePainterCamera.viewCamera!.WorldToScreen(PaintableObject.objects[^1].Transform.Position);
        // The pointer is not released, so the brush stays down through the settling second and all
        // measured frames.
        app.Press(new(position.X, position.Y));
        app.Run(1);
        return (start, Measure(app));
    }
}

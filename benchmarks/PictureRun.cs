/*
 * Runs the game in a desktop window under manual time and scripted input, and prints frame and
 * processor times. Print builds the host before AppStart.Run, then has Measure tick it twice:
 * first without input, then with a key held.
 */
using System.Diagnostics;
using Driftrow.Content.Scenes;
using Driftrow.Engine;
using Driftrow.Engine.Desktop;
using Driftrow.Engine.Desktop.Ui;
using Driftrow.Engine.Desktop.Window;
using Driftrow.Engine.Input;

namespace Driftrow.Benchmarks;

/// <summary>Draws the game in a window and tells what a picture costs. Needs a display; a virtual one will do.</summary>
internal static class PictureRun
{
    private const int WarmUp = 60;
    private const int Pictures = 200;
    private const double Limit = 33;

    public static void Print()
    {
        if (!Display.IsAvailable())
        {
            Console.WriteLine("There is no display here. Run it under xvfb-run.");
            return;
        }

        using var window = new DesktopWindow("Driftrow benchmark", size: (540, 960));
        var picture = new DesktopGraphicsDevice { Overlays = { new UiOverlay() } };
        var (time, input) = (new ManualTime(), new ScriptedInput());
        var host = new Host(new HostPlatform { Input = input, Graphics = picture, Time = time, Window = window });
        AppStart.Run(AppOptions.Unattended with { FirstScene = SceneCatalog.Game });
        Measure(host, time, "standing");
        // No key-up follows, so the key stays down for the warm-up and all pictures of the second
        // run.
        input.Enqueue(InputEvent.KeyDown(Key.Left));
        Measure(host, time, "walking");
        // Read after the walking run and before the host quits.
        var (triangles, calls) = picture.Load;
        Console.WriteLine($"{triangles} triangles in {calls} calls");
        host.Quit();
    }

    private static void Measure(Host host, ManualTime time, string name)
    {
        var times = new List<double>();
        var work = TimeSpan.Zero;
        for (var i = 0; i < WarmUp + Pictures; i++)
        {
            // Taken after 60 unrecorded ticks, so the processor time covers the same 200 ticks as
            // the list. It sums all threads and can therefore exceed the elapsed time.
            if (i == WarmUp) work = Environment.CpuUsage.TotalTime;
            // Moves game time by one target frame however long drawing takes; at a rate of 60 that
            // is 1/60 second.
            time.Advance(1.0 / host.Clock.TargetRate);
            var start = Stopwatch.GetTimestamp();
            host.Tick();
            if (i >= WarmUp) times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }

        // Unlike the time on the wall, this hardly depends on what else the machine does.
        work = (Environment.CpuUsage.TotalTime - work) / Pictures;
        times.Sort();
        var median = times[Pictures / 2];
        Console.WriteLine($"{name,-10} {median:F1} ms ({(median <= Limit ? "within" : "OVER")} {Limit}), slowest {times[^1]:F1} ms; {work.TotalMilliseconds:F0} ms of all processors");
    }
}

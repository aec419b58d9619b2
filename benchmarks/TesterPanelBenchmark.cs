/*
 * Finds the panel's cost by subtraction: an app without the panel's assembly gives a baseline
 * median, which is taken from the medians of an app that has it. The second app is measured
 * closed, then open with a full console, and is finally used to count what repeated showing leaves
 * behind. That order matters, because the closed figure must come before the first Show. Measure
 * supplies the step figures and ShowAndHide the leak counts.
 */
using System.Diagnostics;
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Ui;
using Norvella;
using Norvella.TesterGUI;
using Norvella.Utility;

namespace Driftrow.Benchmarks;

/// <summary>Measures the tester panel's cost per step, closed and open, and its opening time.</summary>
internal static class TesterPanelBenchmark
{
    private const int Steps = 3000;
    private const int ConsoleLines = 3100;
    private const int LinesPerSecond = 100;
    private const int ShowCount = 100;

    public static void Print()
    {
        PrintResult("opening", MeasureFirstOpening(), 100, "ms");
        var without = MeasureWithoutPanel();
        using var app = Start();
        var closed = Measure(app, static _ => { });
        PrintResult("closed", closed.Milliseconds - without.Milliseconds, 0.02, "ms a step");
        // The limit is 0, so a single extra byte in the median step is reported as OVER.
        PrintResult("allocated", closed.Bytes - without.Bytes, 0, "bytes a step");

        var service = TesterGUIService.Current!;
        for (var i = 0; i < ConsoleLines; i++)
            EngineLog.Info(Line(i));
        // UI elements are not repainted until the UI has been drawn once.
        app.Host.Get<UiSystem>().Draw(0);
        service.Show();
        // Lets the work of opening happen before the timed steps begin.
        app.Step(2);

        var open = Measure(
            app,
            static step =>
            {
                // Integer division spreads 100 lines over 30 steps: steps 0 and 1 write three
                // lines each and step 2 writes four (6 to 9), so three steps write ten.
                for (var line = step * LinesPerSecond / 30; line < (step + 1) * LinesPerSecond / 30; line++)
                    EngineLog.Info(Line(line));
            }
        );
        PrintResult("open", open.Milliseconds - without.Milliseconds, 2, "ms a step");

        // One show sets the starting count, so things created once and kept are not taken for
        // leaks. Only growth over the next 100 shows is reported.
        var before = ShowAndHide(app, service, 1);
        PrintResult("leaked", ShowAndHide(app, service, ShowCount) - before, 0, $"elements and subscriptions after {ShowCount} shows");
    }

    private static string Line(int number) =>
        $"[Advertisements:Benchmark] Line {number} is as long as the lines that the services write, and takes three rows.";

    private static HeadlessApp Start(bool withPanel = true)
    {
        var app = new HeadlessApp();
        AppStart.Run(AppOptions.Unattended with { FirstScene = null, Prepare = static _ => Application.IsTesterBuild = true });
        // Leaves the panel's types out of the list before the services are used, which gives the
        // baseline app.
        if (!withPanel)
            ReflectionUtility.UseTypes(ReflectionUtility.Types.Where(static type => type.Assembly != typeof(TesterGUIService).Assembly));
        _ = Core.IsInitialized;
        // A minute of app time passes first, so that start-up work does not fall into the measured
        // steps.
        app.Run(60);
        return app;
    }

    /// <summary>
    /// Times the first opening in the running game, with a full console. Must run first, so that JIT compilation is included.
    /// </summary>
    private static double MeasureFirstOpening()
    {
        using var app = new HeadlessApp().StartGame(AppOptions.Unattended with { Prepare = static _ => Application.IsTesterBuild = true });
        app.Host.Get<UiSystem>().Draw(0);
        app.Run(5);
        for (var i = 0; i < ConsoleLines; i++)
            EngineLog.Info(Line(i));
        var time = Stopwatch.StartNew();
        TesterGUIService.Current!.Show();
        // The time includes these two steps, not just the call to Show.
        app.Step(2);
        return time.Elapsed.TotalMilliseconds;
    }

    private static (double Milliseconds, long Bytes) MeasureWithoutPanel()
    {
        using var app = Start(withPanel: false);
        return Measure(app, static _ => { });
    }

    /// <summary>The median time and allocation of a step.</summary>
    private static (double Milliseconds, long Bytes) Measure(HeadlessApp app, Action<int> beforeStep)
    {
        var times = new double[Steps];
        var bytes = new long[Steps];
        for (var step = 0; step < Steps; step++)
        {
            app.Time.Advance(1.0 / Clock.TargetRate);
            var allocated = GC.GetAllocatedBytesForCurrentThread();
            var start = Stopwatch.GetTimestamp();
            // Runs inside the timed and counted span, so writing the log lines is part of the open
            // panel's figure.
            beforeStep(step);
            app.Host.Tick();
            times[step] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            bytes[step] = GC.GetAllocatedBytesForCurrentThread() - allocated;
        }

        // The two medians are taken separately and may come from different steps. Allocations that
        // occur in fewer than half of the steps do not show.
        return (times.Order().ElementAt(Steps / 2), bytes.Order().ElementAt(Steps / 2));
    }

    private static int ShowAndHide(HeadlessApp app, TesterGUIService service, int times)
    {
        service.ConfigNode.GeneralConfiguration.fillContentMoment = FillContentMoment.OnTesterGUIOpened;
        for (var i = 0; i < times; i++)
        {
            service.Hide();
            service.Show();
            app.Step(2);
        }

        // Counting always happens with the panel hidden, so two calls can be compared.
        service.Hide();
        app.Step();
        // Inactive elements are included because the panel is hidden. Console lines are left out,
        // as their number follows the log.
        var elements = Scenes.FindAll<UiElement>(includeInactive: true).Count(static element => !element.HasClass(UIStyles.consoleLine));
        // Hidden may have no subscribers, but OnVisibilityChanged must have at least one here.
        return elements + (service.Hidden?.GetInvocationList().Length ?? 0) + service.OnVisibilityChanged!.GetInvocationList().Length;
    }

    private static void PrintResult(string name, double value, double limit, string unit) =>
        Console.WriteLine($"{name, -10} {value:F3} {unit} ({(value <= limit ? "within" : "OVER")} {limit})");
}

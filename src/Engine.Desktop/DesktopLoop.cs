using Driftrow.Engine.Desktop.Window;
using Raylib_cs;

namespace Driftrow.Engine.Desktop;

/// <summary>Runs a host in a window until it quits.</summary>
public static class DesktopLoop
{
    private const double RestSeconds = 0.1;
    private const int LowestJudgedLimit = 25;

    public static void Run(Host host, DesktopWindow window)
    {
        host.Use(new WindowKeys(window));
        var pace = new FrameLimiter();
        var balance = new DynamicResolution(host.Platform.Graphics);
        // So that the first picture has a scene to show.
        host.Step(0);
        while (!host.HasQuit)
        {
            host.Tick();
            pace.Check();
            if (host.IsInBackground)
                Rest();
            // Frames that are slow on purpose say nothing about the machine.
            else if (FrameRate.Limit is 0 or >= LowestJudgedLimit)
                balance.Check(window.Size, Raylib.GetTime());
        }
    }

    /// <summary>In the background nothing is drawn, so nothing else would wait or listen to the window.</summary>
    private static void Rest()
    {
        Raylib.WaitTime(RestSeconds);
        Raylib.PollInputEvents();
    }
}

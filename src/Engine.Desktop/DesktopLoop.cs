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
        // Run one step, so that the first frame has a scene to draw.
        host.Step(0);
        while (!host.HasQuit)
        {
            host.Tick();
            pace.Check();
            if (host.IsInBackground)
                Rest();
            // Under a low frame rate limit, frame times don't reflect the machine's speed.
            else if (FrameRate.Limit is 0 or >= LowestJudgedLimit)
                balance.Check(window.Size, Raylib.GetTime());
        }
    }

    /// <summary>Sleeps and polls window events. Drawing normally does both, but nothing is drawn in the background.</summary>
    private static void Rest()
    {
        Raylib.WaitTime(RestSeconds);
        Raylib.PollInputEvents();
    }
}

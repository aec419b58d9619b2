using Driftrow.Engine.Desktop.Window;
using Raylib_cs;

namespace Driftrow.Engine.Desktop;

/// <summary>Runs a host in a window until it quits.</summary>
public static class DesktopLoop
{
    private const double BackgroundSleepSeconds = 0.1;

    /// <summary>Short, so that the game reacts at once when the focus returns.</summary>
    private const double UnfocusedSleepSeconds = 0.005;

    private const int MinFpsLimitForScaling = 25;

    public static void Run(Host host, DesktopWindow window)
    {
        host.Use(new WindowKeys(window));
        var limiter = new FrameLimiter();
        var resolution = new DynamicResolution(host.Platform.Graphics);
        // Run one step, so that the first frame has a scene to draw.
        host.Step(0);
        while (!host.HasQuit)
        {
            if (!host.Tick())
            {
                SleepAndPoll(host.IsInBackground ? BackgroundSleepSeconds : UnfocusedSleepSeconds);
                continue;
            }

            limiter.Update(window.HasFocus);
            // Under a low frame rate limit, frame times don't reflect the machine's speed.
            if (FrameRate.Limit is 0 or >= MinFpsLimitForScaling)
                resolution.Update(window.Size, Raylib.GetTime());
        }
    }

    /// <summary>Sleeps and polls window events. Drawing does both, but not every tick draws.</summary>
    private static void SleepAndPoll(double seconds)
    {
        Raylib.WaitTime(seconds);
        Raylib.PollInputEvents();
    }
}

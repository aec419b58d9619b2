using Raylib_cs;

namespace Driftrow.Engine.Desktop.Window;

/// <summary>
/// Caps the frame rate at the monitor's refresh rate if the driver ignores vsync, which would otherwise mean thousands of frames a second.
/// <see cref="FrameRate.Limit"/> can lower the cap.
/// </summary>
internal sealed class FrameLimiter
{
    private const int PicturesToJudge = 30;

    private readonly double start = Raylib.GetTime();
    private int pictures;
    private int displayLimit;
    private int applied;

    public void Check()
    {
        if (++pictures == PicturesToJudge)
            JudgeDisplay();
        var asked = FrameRate.Limit;
        var limit = asked > 0 && (displayLimit == 0 || asked < displayLimit) ? asked : displayLimit;
        if (limit != applied)
            Raylib.SetTargetFPS(applied = limit);
    }

    private void JudgeDisplay()
    {
        var rate = Raylib.GetMonitorRefreshRate(Raylib.GetCurrentMonitor());
        if (rate <= 0)
            rate = 60;
        var measured = pictures / (Raylib.GetTime() - start);
        if (measured > rate * 1.2)
            displayLimit = rate;
    }
}

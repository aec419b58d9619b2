using Raylib_cs;

namespace Driftrow.Engine.Desktop.Window;

/// <summary>
/// Drawing waits for the display. Some drivers ignore that wish; then the game would draw thousands of pictures a
/// second, and a limit is set instead. <see cref="FrameRate.Limit"/> can lower it.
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

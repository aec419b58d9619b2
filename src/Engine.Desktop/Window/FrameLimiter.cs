using Raylib_cs;

namespace Driftrow.Engine.Desktop.Window;

/// <summary>
/// Drawing waits for the display. Some drivers ignore that wish; then the game would draw thousands of pictures a
/// second, and a limit is set instead.
/// </summary>
internal sealed class FrameLimiter
{
    private const int PicturesToJudge = 30;

    private readonly double start = Raylib.GetTime();
    private int pictures;

    public void Check()
    {
        if (++pictures != PicturesToJudge) return;
        var rate = Raylib.GetMonitorRefreshRate(Raylib.GetCurrentMonitor());
        if (rate <= 0) rate = 60;
        var measured = pictures / (Raylib.GetTime() - start);
        if (measured > rate * 1.2) Raylib.SetTargetFPS(rate);
    }
}

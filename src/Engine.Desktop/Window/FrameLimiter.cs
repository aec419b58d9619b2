using Raylib_cs;

namespace Driftrow.Engine.Desktop.Window;

/// <summary>
/// Caps the frame rate at the monitor's refresh rate if the driver ignores vsync, which would otherwise mean thousands of frames a second.
/// <see cref="FrameRate.Limit"/> can lower the cap.
/// </summary>
internal sealed class FrameLimiter
{
    private const int FramesToMeasure = 30;

    private readonly double start = Raylib.GetTime();
    private int frames;
    private int displayLimit;
    private int appliedLimit;

    public void Update()
    {
        if (++frames == FramesToMeasure)
            DetectMissingVsync();
        var requested = FrameRate.Limit;
        var limit = requested > 0 && (displayLimit == 0 || requested < displayLimit) ? requested : displayLimit;
        if (limit != appliedLimit)
            Raylib.SetTargetFPS(appliedLimit = limit);
    }

    private void DetectMissingVsync()
    {
        var rate = Raylib.GetMonitorRefreshRate(Raylib.GetCurrentMonitor());
        if (rate <= 0)
            rate = 60;
        var measured = frames / (Raylib.GetTime() - start);
        if (measured > rate * 1.2)
            displayLimit = rate;
    }
}

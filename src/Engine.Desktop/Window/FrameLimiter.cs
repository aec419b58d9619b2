using Raylib_cs;

namespace Driftrow.Engine.Desktop.Window;

/// <summary>
/// Caps the frame rate at the monitor's refresh rate if the driver ignores vsync, which would otherwise mean thousands of frames a second.
/// <see cref="FrameRate.Limit"/> can lower the cap.
/// </summary>
internal sealed class FrameLimiter
{
    private const int FramesToMeasure = 30;

    private double start = Raylib.GetTime();
    private int frames;
    private int displayLimit;
    private int appliedLimit;

    /// <summary>Call it after each drawn frame.</summary>
    /// <param name="hasFocus">Whether the window is drawn at its full rate.</param>
    public void Update(bool hasFocus)
    {
        if (frames < FramesToMeasure)
            Measure(hasFocus);
        var requested = FrameRate.Limit;
        var limit = requested > 0 && (displayLimit == 0 || requested < displayLimit) ? requested : displayLimit;
        if (limit != appliedLimit)
            Raylib.SetTargetFPS(appliedLimit = limit);
    }

    private void Measure(bool hasFocus)
    {
        frames++;
        // The lower rate without the focus would hide that vsync is missing.
        if (!hasFocus)
            (frames, start) = (0, Raylib.GetTime());
        else if (frames == FramesToMeasure)
            DetectMissingVsync();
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

using System.Numerics;

namespace Driftrow.Engine.Desktop.Window;

/// <summary>
/// Lowers the world's render scale when frames are slow; the UI stays at full resolution. After a delay it tries a higher scale again,
/// since the machine may only have been busy, and each reduction doubles that delay. Resizing the window resets it.
/// </summary>
public sealed class DynamicResolution(IGraphicsDevice graphics)
{
    private const int FramesPerSample = 60;
    private const int SlowFrameThreshold = 45;
    private const double SlowFrameSeconds = 0.045;
    private const double InitialRetrySeconds = 10;
    private const float ScaleStep = 0.25f;
    private const float MinScale = 0.5f;

    private readonly float preferredScale = graphics.Quality.RenderScale;
    private Vector2 size;
    private double lastFrameTime;
    private double lastChangeTime;
    private double retrySeconds;
    private int frames;
    private int slowFrames;

    private float Scale
    {
        get => graphics.Quality.RenderScale;
        set =>
            graphics.Quality = graphics.Quality with
            {
                RenderScale = Math.Clamp(value, Math.Min(MinScale, preferredScale), preferredScale),
            };
    }

    /// <summary>Records a frame and adjusts the scale. Call it after each frame.</summary>
    /// <param name="windowSize">The window's size in pixels.</param>
    /// <param name="now">Real time in seconds, from any fixed origin.</param>
    public void Update(Vector2 windowSize, double now)
    {
        if (windowSize != size)
        {
            size = windowSize;
            lastChangeTime = now;
            retrySeconds = InitialRetrySeconds;
            frames = 0;
            slowFrames = 0;
            Scale = preferredScale;
        }
        else if (now - lastFrameTime > SlowFrameSeconds)
            slowFrames++;

        lastFrameTime = now;
        if (++frames < FramesPerSample)
            return;
        if (slowFrames >= SlowFrameThreshold)
            ReduceScale(now);
        else if (Scale < preferredScale && now - lastChangeTime > retrySeconds)
        {
            Scale = Scale + ScaleStep;
            lastChangeTime = now;
        }
        frames = 0;
        slowFrames = 0;
    }

    private void ReduceScale(double now)
    {
        var before = Scale;
        Scale -= ScaleStep;
        if (Scale < before)
            retrySeconds *= 2;
        lastChangeTime = now;
    }
}

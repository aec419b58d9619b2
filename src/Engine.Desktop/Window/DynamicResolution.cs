using System.Numerics;

namespace Driftrow.Engine.Desktop.Window;

/// <summary>
/// Lowers the world's render scale when frames are slow; the UI stays at full resolution. After a delay it tries a higher scale again,
/// since the machine may only have been busy, and each reduction doubles that delay. Resizing the window resets it.
/// </summary>
public sealed class DynamicResolution(IGraphicsDevice picture)
{
    private const int PicturesToJudge = 60;
    private const int SlowOnesToAct = 45;
    private const double SlowPicture = 0.045;
    private const double FirstPatience = 10;
    private const float Step = 0.25f;
    private const float Coarsest = 0.5f;

    private readonly float wanted = picture.Quality.RenderScale;
    private Vector2 size;
    private double last;
    private double changed;
    private double patience;
    private int pictures;
    private int slowOnes;

    private float Scale
    {
        get => picture.Quality.RenderScale;
        set => picture.Quality = picture.Quality with { RenderScale = Math.Clamp(value, Math.Min(Coarsest, wanted), wanted) };
    }

    /// <summary>Records a frame and adjusts the scale. Call it after each frame.</summary>
    /// <param name="windowSize">The window's size in pixels.</param>
    /// <param name="now">Real time in seconds, from any fixed origin.</param>
    public void Check(Vector2 windowSize, double now)
    {
        if (windowSize != size)
        {
            size = windowSize;
            changed = now;
            patience = FirstPatience;
            pictures = 0;
            slowOnes = 0;
            Scale = wanted;
        }
        else if (now - last > SlowPicture)
            slowOnes++;

        last = now;
        if (++pictures < PicturesToJudge)
            return;
        if (slowOnes >= SlowOnesToAct)
            BeCoarser(now);
        else if (Scale < wanted && now - changed > patience)
        {
            Scale = Scale + Step;
            changed = now;
        }
        pictures = 0;
        slowOnes = 0;
    }

    private void BeCoarser(double now)
    {
        var before = Scale;
        Scale -= Step;
        if (Scale < before)
            patience *= 2;
        changed = now;
    }
}

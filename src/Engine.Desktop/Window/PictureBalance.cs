using System.Numerics;
using Raylib_cs;

namespace Driftrow.Engine.Desktop.Window;

/// <summary>
/// Draws the world coarser where the machine can't keep up; the interface stays sharp. A window of another size gets a
/// new chance.
/// </summary>
internal sealed class PictureBalance(IPicture picture)
{
    private const int PicturesToJudge = 60;
    private const int SlowOnesToAct = 45;
    private const double SlowPicture = 0.045;
    private const float Step = 0.25f;
    private const float Coarsest = 0.5f;

    private readonly float wanted = picture.Quality.RenderScale;
    private Vector2 size;
    private double last;
    private int pictures;
    private int slowOnes;

    /// <summary>To be called after each picture.</summary>
    public void Check(Vector2 windowSize)
    {
        var now = Raylib.GetTime();
        if (windowSize != size) Start(windowSize);
        else if (now - last > SlowPicture) slowOnes++;
        last = now;
        if (++pictures < PicturesToJudge) return;
        var isTooSlow = slowOnes >= SlowOnesToAct;
        (pictures, slowOnes) = (0, 0);
        if (isTooSlow) Scale(MathF.Max(Coarsest, picture.Quality.RenderScale - Step));
    }

    private void Start(Vector2 windowSize)
    {
        size = windowSize;
        (pictures, slowOnes) = (0, 0);
        Scale(wanted);
    }

    private void Scale(float scale) => picture.Quality = picture.Quality with { RenderScale = scale };
}

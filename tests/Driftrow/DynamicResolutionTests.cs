/*
 * Feeds DynamicResolution an invented clock and checks the render scale that it sets on a device
 * without a picture. Draw makes each frame as long as the test says for the current scale, so
 * coarser drawing can pay off. Time runs on from one Draw to the next within a test.
 */
using System.Numerics;
using Driftrow.Engine;
using Driftrow.Engine.Desktop.Window;

namespace Driftrow.Tests;

public sealed class DynamicResolutionTests
{
    private readonly NullGraphicsDevice picture = new();
    private readonly DynamicResolution balance;
    private double now;

    public DynamicResolutionTests() => balance = new DynamicResolution(picture);

    /// <summary>Draws for some seconds, and answers the scale that the world is drawn at then.</summary>
    private float Draw(double seconds, Func<float, double> lengthAt, int width = 540)
    {
        for (var end = now + seconds; now < end; now += lengthAt(picture.Quality.RenderScale))
            balance.Update(new Vector2(width, 960), now);
        return picture.Quality.RenderScale;
    }

    [Fact]
    public void TheWorldGetsCoarserOnlyWhileTheMachineIsBusy()
    {
        Assert.Equal(1, Draw(10, static _ => 0.03));
        Assert.Equal(0.5f, Draw(20, static _ => 0.08));
        Assert.Equal(1, Draw(120, static _ => 0.03));
    }

    [Fact]
    public void ASlowMachineIsSeldomAskedAgain()
    {
        // Full scale costs 0.06 seconds a frame, and 0.75 or less costs 0.03, so each return to
        // full scale is slow again.
        static double Length(float scale) => scale > 0.75f ? 0.06 : 0.03;
        Draw(60, Length);
        var fine = 0;
        for (var second = 0; second < 3600; second++)
            fine += Draw(1, Length) == 1 ? 1 : 0;
        // Counts the seconds that end at full scale: at least one proves that it is tried again,
        // at most 60 of 3600 that this is rare.
        Assert.InRange(fine, 1, 60);
        // The span of 0.01 is shorter than one frame, so a single update with the new width must
        // restore full scale.
        Assert.Equal(1, Draw(0.01, Length, width: 600));
    }
}

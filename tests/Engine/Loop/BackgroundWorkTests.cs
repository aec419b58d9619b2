/*
 * Checks how the headless app's pushed time and background work wait for each other, using a job
 * nested in a job, and that a job which throws does not stop the app.
 */
using Driftrow.Engine;
using Driftrow.Engine.Headless;

namespace Driftrow.Tests.Loop;

public sealed class BackgroundWorkTests
{
    [Fact]
    [ExpectsError("Only logged")]
    public void Pushed_time_waits_for_work_but_not_for_work_that_waits_for_time()
    {
        using var app = new HeadlessApp();
        var heard = new List<string>();
        Background.Run(async () =>
        {
            await Background.Run(async () =>
            {
                // A second is 30 frames, so this resumes in frame 31 only if time stood still
                // until the delay had been asked for.
                await Clock.Delay(1000);
                heard.Add($"inner {Clock.Frame}");
            });
            heard.Add($"outer {Clock.Frame} {MainThread.IsCurrent}");
        });
        app.Run(10);
        Assert.Equal(["inner 31", "outer 31 False"], heard);
        Background.Run(() => throw new InvalidOperationException("Only logged"));
        app.Step();
    }
}

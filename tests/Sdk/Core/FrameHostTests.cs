/*
 * Checks when callbacks, delayed calls and routines run in relation to frames. Each test starts an
 * SdkApp, registers work that writes to steps, moves time on with Step or Run, and compares the
 * order. xUnit makes a new instance for each test, so steps starts empty.
 */
using Driftrow.Engine;
using Norvella;
using Norvella.Utility;

namespace Driftrow.Tests.Sdk;

[ExpectsError("Remote Config failed", "Remote configuration has not been started", "OnFetchFailed")]
public sealed class FrameHostTests
{
    private readonly List<string> steps = [];

    [Fact]
    [ExpectsError("broken")]
    public void Callbacks_from_other_threads_run_after_the_frames_handlers()
    {
        using var app = new SdkApp();
        Core.FrameHost!.FrameUpdate += () => steps.Add("frame");
        Background.Run(() =>
        {
            // The failing callback comes first, so "called" also shows that an exception doesn't
            // stop those queued behind it.
            ThreadUtility.ExecuteOnMainThread(() => throw new InvalidOperationException("broken"));
            ThreadUtility.ExecuteOnMainThread(() => steps.Add("called"));
            // Queued again while the queue is being worked off, so "later" belongs to the second
            // frame.
            ThreadUtility.ExecuteOnMainThread(() => Background.Run(() => ThreadUtility.ExecuteOnMainThread(() => steps.Add("later"))));
        });

        app.Step(2);
        Assert.Equal(["frame", "called", "frame", "later"], steps);

        // Already on the main thread, so it runs inside the call, without a step.
        ThreadUtility.ExecuteOnMainThread(() => steps.Add("at once"));
        Assert.Equal("at once", steps[^1]);
    }

    [Fact]
    public void Delayed_calls_follow_their_clock()
    {
        using var app = new SdkApp();
        var host = Core.FrameHost!;
        // Game time stands still, so only real time can bring a call due until the scale is 1
        // again.
        Clock.Scale = 0;
        host.InvokeAfter(1, () => steps.Add("game"));
        host.InvokeAfter(0, () => steps.Add("next"));
        host.InvokeAfterRealtime(1, () => steps.Add("real"));
        Action cancelled = () => steps.Add("never");
        host.InvokeAfterRealtime(0.5f, cancelled);
        host.CancelInvokeAfter(cancelled);
        Assert.Empty(steps);

        app.Step();
        Assert.Equal(["next"], steps);
        app.Run(1.1);
        Assert.Equal(["next", "real"], steps);
        Clock.Scale = 1;
        app.Run(1.1);
        Assert.Equal(["next", "real", "game"], steps);
    }

    [Fact]
    public void A_routine_tells_its_end_unless_it_was_stopped()
    {
        using var app = new SdkApp();
        var done = Count();
        var stopped = Count();
        Core.FrameHost!.StartRoutine(done, r => steps.Add(ReferenceEquals(r, done) ? "done" : "other"));
        Core.FrameHost.StartRoutine(stopped, _ => steps.Add("stopped"));
        Core.FrameHost.StopRoutine(stopped);

        app.Step(4);

        // Both routines write "0" inside StartRoutine, before StopRoutine is called. Only the
        // first goes on to "1" and its end.
        Assert.Equal(["0", "0", "1", "done"], steps);

        System.Collections.IEnumerator Count()
        {
            for (var i = 0; i < 2; i++)
            {
                steps.Add($"{i}");
                yield return null;
            }
        }
    }
}

/*
 * Checks when a routine goes on after a wait, what ends it together with its owner, and that a
 * failure stays within it. Two tables feed the theories: Waits pairs something to yield with a
 * number of frames, and Endings pairs an action with whether the routine survives it. Routines
 * belong to the nested Actor, which can also run one call inside its next frame. Lines written by
 * the routines go to the shared log, which a test clears when it wants only what follows.
 */
using System.Collections;
using Driftrow.Engine;
using Driftrow.Engine.Headless;

namespace Driftrow.Tests.Loop;

public sealed class RoutineTests : IDisposable
{
    private readonly HeadlessApp app = new();
    private readonly Actor actor;
    private readonly List<string> log = [];

    public RoutineTests()
    {
        actor = new SceneObject("actor").Add<Actor>();
        app.Step(2);
    }

    public void Dispose() => app.Dispose();

    /// <summary>What is waited for, and after how many frames the routine goes on.</summary>
    public static TheoryData<string, Func<RoutineTests, object?>, int> Waits =>
        new()
        {
            { "a frame", _ => null, 1 },
            { "the end of the frame", _ => Wait.EndOfFrame, 0 },
            { "game seconds at half speed", _ => Wait.Seconds(0.2f), 12 },
            { "real seconds", _ => Wait.RealSeconds(0.2f), 6 },
            { "no time at all", _ => Wait.Seconds(0), 1 },
            { "a condition", t => Wait.Until(() => Clock.Frame >= t.startFrame + 4), 4 },
            { "a condition that holds already", _ => Wait.Until(() => true), 1 },
            { "a task", _ => Wait.Until(Clock.Delay(100)), 3 },
            { "steps within", t => t.Frames(3), 3 },
            { "another routine", t => t.actor.StartRoutine(t.Frames(3)), 3 },
        };

    /// <summary>
    /// A field rather than a local, because the condition in Waits reads it. It is set before the
    /// wait is made.
    /// </summary>
    private long startFrame;

    private IEnumerator Frames(int count)
    {
        for (var i = 0; i < count; i++)
            yield return null;
    }

    [Theory]
    [MemberData(nameof(Waits))]
    public void It_goes_on_when_its_wait_is_over(string what, Func<RoutineTests, object?> wait, int frames)
    {
        Clock.Scale = 0.5f;
        long? end = null;
        IEnumerator Steps()
        {
            startFrame = Clock.Frame;
            // The wait is made inside the routine, so timers and inner routines begin in the frame
            // that is counted from.
            yield return wait(this);
            end = Clock.Frame;
        }

        // Starting from within a frame step makes the first part of the routine run in that frame,
        // which the count of 0 for the end of the frame depends on.
        actor.InNextFrame = () => actor.StartRoutine(Steps());
        app.Step(20);
        // If the routine never went on, end is null, the comparison is false and the test fails.
        Assert.True(end - startFrame == frames, $"{what}: {end - startFrame} frames");
    }

    public static TheoryData<string, Action<RoutineTests, Routine>, bool> Endings =>
        new()
        {
            { "stopped", (_, r) => r.Stop(), false },
            { "all stopped", (t, _) => t.actor.StopAllRoutines(), false },
            { "component switched off", (t, _) => t.actor.Enabled = false, true },
            { "object hidden", (t, _) => t.actor.Object.SetActive(false), false },
            {
                "hidden after the component was switched off",
                (t, _) =>
                {
                    // The routine outlives the switched-off component but not the hiding of its
                    // object, and showing the object again does not bring it back.
                    t.actor.Enabled = false;
                    t.actor.Object.SetActive(false);
                    t.actor.Object.SetActive(true);
                },
                false
            },
            { "component destroyed", (t, _) => Scenes.Destroy(t.actor), false },
            { "object destroyed", (t, _) => Scenes.Destroy(t.actor.Object), false },
        };

    [Theory]
    [MemberData(nameof(Endings))]
    public void It_ends_with_its_owner_and_cleans_up(string what, Action<RoutineTests, Routine> end, bool goesOn)
    {
        IEnumerator Steps()
        {
            try
            {
                while (true)
                {
                    log.Add("step");
                    yield return null;
                }
            }
            finally
            {
                log.Add("cleaned up");
            }
        }

        var routine = actor.StartRoutine(Steps());
        // The routine must be waiting inside its try block before it is ended, since finally runs
        // only for a block that was entered.
        app.Step();
        log.Clear();
        end(this, routine);
        app.Step(2);
        // A survivor writes one line for each of the two steps. An ended one writes just the line
        // from finally, so it got no further step, not even when its owner was only marked for
        // destruction.
        Assert.True(goesOn ? log is ["step", "step"] : log is ["cleaned up"], $"{what}: {string.Join(", ", log)}");
        Assert.Equal(!goesOn, routine.IsDone);
    }

    [Fact]
    [ExpectsError("bad")]
    public void A_failing_routine_ends_alone()
    {
        IEnumerator Bad()
        {
            yield return null;
            throw new InvalidOperationException("bad");
        }

        var bad = actor.StartRoutine(Bad());
        IEnumerator Good()
        {
            // A failed routine counts as done, so whoever waits for it goes on instead of hanging.
            yield return bad;
            log.Add("went on");
        }

        actor.StartRoutine(Good());
        app.Step(2);
        Assert.True(bad.IsDone);
        Assert.Equal(["went on"], log);
    }

    private sealed class Actor : Component
    {
        public Action? InNextFrame { get; set; }

        protected override void OnFrame()
        {
            var call = InNextFrame;
            // Cleared before the call, so the call runs once and may set a new one for the next
            // frame.
            InNextFrame = null;
            call?.Invoke();
        }
    }
}

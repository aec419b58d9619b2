/*
 * Checks delayed and repeating calls by running a headless app for set times and looking at the
 * runs list. Most timers use Note, which adds the current real time, so the length of the list is
 * the number of runs.
 */
using Driftrow.Engine;
using Driftrow.Engine.Headless;

namespace Driftrow.Tests.Foundation;

public sealed class TimerTests : IDisposable
{
    private readonly HeadlessApp app = new();
    private readonly List<double> runs = [];

    public TimerTests() => app.Step();

    public void Dispose() => app.Dispose();

    [Fact]
    public void A_repeating_timer_keeps_real_time_while_the_game_stands_still()
    {
        Clock.Scale = 0;
        var start = Clock.Realtime;
        CInvoker.InvokeDelayedRepeating(() => runs.Add(Math.Round(Clock.Realtime - start, 3)), 2, 3, "thrice");
        // Runs fall due at 2, 4 and 6 seconds, so at 5.9 the third is outstanding and the name is
        // still known.
        app.Run(5.9);
        Assert.True(CInvoker.HasTimer("thrice"));
        app.Run(10);

        Assert.Equal([2, 4, 6], runs);
        Assert.False(CInvoker.HasTimer("thrice"));
    }

    [Fact]
    public void A_timer_can_be_cancelled_from_the_next_frame_on()
    {
        CInvoker.InvokeDelayed(Note, 0.5f, "early");
        // A timer can't be cancelled in the frame that adds it, so "early" still runs, while
        // "late" is cancelled two frames on; one run remains.
        Assert.False(CInvoker.CancelInvoke("early"));
        CInvoker.InvokeDelayed(Note, 0.5f, "late");
        app.Step(2);
        Assert.True(CInvoker.CancelInvoke("late"));
        app.Run(1);

        Assert.Single(runs);
    }

    [Fact]
    public void An_action_may_cancel_or_extend_its_own_timer_and_add_others()
    {
        CInvoker.CallHandle? own = null;
        own = CInvoker.InvokeDelayedCancelable(
            () =>
            {
                Note();
                own!.Cancel();
            },
            0.1f,
            5
        );
        var extended = false;
        CInvoker.InvokeDelayed(
            () =>
            {
                Note();
                // The flag lets the action extend its timer just once; without it each run would
                // add two more and the timer wouldn't end.
                if (!extended)
                    CInvoker.AddRepetitions("more", 2);
                extended = true;
            },
            0.1f,
            "more"
        );
        CInvoker.InvokeDelayed(() => CInvoker.InvokeDelayed(Note), 0.1f);
        app.Run(2);

        // One run before the cancel, one plus two added repetitions, and one from the nested
        // timer.
        Assert.Equal(1 + 3 + 1, runs.Count);
    }

    [Fact]
    [ExpectsError("broken")]
    public void An_action_that_throws_costs_only_itself_a_run()
    {
        CInvoker.InvokeDelayedRepeating(
            () =>
            {
                Note();
                throw new InvalidOperationException("broken");
            },
            0.1f,
            2
        );
        CInvoker.InvokeDelayed(Note, 0.1f);
        app.Run(1);

        // A throw doesn't cost the timer its second repetition: two failing runs plus one of the
        // other timer.
        Assert.Equal(3, runs.Count);
    }

    [Fact]
    public void Timers_outlive_their_scene_but_owned_calls_end_with_their_owner()
    {
        Scenes.Register("next", static () => { });
        var owner = new SceneObject("owner").Add<GameEvents>();
        CInvoker.InvokeDelayed(Note, 0.5f);
        owner.After(0.5f, Note);
        Scenes.Load("next");
        app.Run(1);

        Assert.Single(runs);
    }

    private void Note() => runs.Add(Clock.Realtime);
}

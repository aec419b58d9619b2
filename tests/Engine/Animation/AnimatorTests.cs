/*
 * Plays a small controller of two layers in a headless app and checks states, times, poses and the
 * calls that clips make. The constructor builds a model with a child named "Hand", which the clips
 * move, and an Ears component, which records their calls. Tests act on the animator, let time pass
 * with Run or Step where needed, and then compare. Times given to Play and read from TimeOf count
 * lengths of the clip, not seconds, so one second is half of the two-second "Chop".
 */
using System.Numerics;
using Driftrow.Engine;
using Driftrow.Engine.Animation;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Ui;

namespace Driftrow.Tests.Animation;

public sealed class AnimatorTests : IDisposable
{
    private readonly HeadlessApp app = new();
    private readonly SceneObject model = new("Model");
    private readonly SceneObject hand;
    private readonly Animator animator;
    private readonly Ears ears;

    public AnimatorTests()
    {
        hand = new SceneObject("Hand", model.Transform);
        // A rest position other than zero shows whether clips add to it or replace it.
        hand.Transform.LocalPosition = new Vector3(1, 0, 0);
        ears = model.Add<Ears>();
        animator = model.Add<Animator>(a => a.Controller = Controller());
        app.Step();
    }

    /// <summary>Each case: what is done, seconds that pass, and the state and time that must follow.</summary>
    public static TheoryData<string, Action<Animator>, double, string, float> Cases =>
        new()
        {
            { "begins in its first state", _ => { }, 0.5, "Idle", 0.5f },
            { "runs on past the end of a clip without an exit", a => a.Play("Chop"), 3, "Chop", 1.5f },
            {
                "goes on when asked again",
                a =>
                {
                    a.Play("Chop", 0.5f);
                    // Without a time, the running state is not rewound: 0.5 plus 0.2 s of a 2 s
                    // clip gives 0.6.
                    a.Play("Chop");
                },
                0.2,
                "Chop",
                0.6f
            },
            {
                "starts anew when a time is given",
                a =>
                {
                    a.Play("Chop", 0.5f);
                    // The explicit 0 rewinds, so only the 0.2 s that follow count: 0.1 of the
                    // clip.
                    a.Play("Chop", 0);
                },
                0.2,
                "Chop",
                0.1f
            },
            { "ignores unknown states", a => a.Play("Nonsense", 0), 0.5, "Idle", 0.5f },
            { "ignores states of another layer", a => a.Play("Open", 0, layer: 0), 0.5, "Idle", 0.5f },
            {
                "is paced by its speed",
                a =>
                {
                    // Half a second at double speed is one second, half of the clip.
                    a.Speed = 2;
                    a.Play("Chop");
                },
                0.5,
                "Chop",
                0.5f
            },
            {
                "stands still at speed 0",
                a =>
                {
                    a.Speed = 0;
                    a.Play("Chop", 0.25f);
                },
                5,
                "Chop",
                0.25f
            },
            { "cross-fades", a => a.CrossFade("Chop", 0.5f), 1, "Chop", 0.5f },
            { "follows a true condition", a => a.SetBool("asleep", true), 0.1, "Sleep", 0.0f },
            { "follows a number", a => a.SetInt("variant", 3), 0.1, "Chop", 0.0f },
            { "uses a trigger once", a => a.SetTrigger("jump"), 0.6, "Idle", 0.1f },
        };

    [Theory]
    [MemberData(nameof(Cases))]
    public void An_animator(string promise, Action<Animator> act, double seconds, string state, float time)
    {
        // Takes away the time that the constructor's step has added, so that each case counts from
        // zero.
        animator.Play("Idle", 0);
        act(animator);
        app.Run(seconds);
        Assert.True(state == animator.StateOf(), $"{promise}: in {animator.StateOf()}");
        // The tolerance is in clip lengths too: 0.11 s for "Idle" but 0.22 s for "Chop". It still
        // tells a rewound 0.1 from a continued 0.6.
        Assert.True(MathF.Abs(time - animator.TimeOf()) < 0.11f, $"{promise}: at {animator.TimeOf()}");
    }

    [Fact]
    public void Layers_play_side_by_side_and_add_up()
    {
        // No step follows, so Play itself must apply the pose. "Chop" at 0.5 lifts the hand by 0.5
        // and "Open" at 1 moves it 2 along Z, both on top of the rest position.
        animator.Speed = 0;
        animator.Play("Chop", 0.5f);
        animator.Play("Open", 1);
        Assert.Equal(("Chop", "Open"), (animator.StateOf(), animator.StateOf(1)));
        Assert.Equal(new Vector3(1, 0.5f, 2), hand.Transform.LocalPosition);
        Assert.Equal(Vector3.One, hand.Transform.LocalScale);
    }

    [Fact]
    public void Calls_of_a_clip_come_once_a_round_at_their_time_and_may_start_another_state()
    {
        animator.Play("Chop", 0);
        app.Run(0.9);
        Assert.Equal("", ears.Heard);
        app.Run(0.2);
        Assert.Equal("hit ", ears.Heard);
        // "Chop" calls at 1 s and at 2 s. It does not loop, so the seconds after that add nothing.
        app.Run(5);
        Assert.Equal("hit end ", ears.Heard);

        ears.Heard = "";
        // A round takes 0.5 s and calls at its middle, so the calls come at 0.25 s and 0.75 s; the
        // next would be at 1.25 s.
        animator.Play("Tap", 0);
        app.Run(1.05);
        Assert.Equal("tap tap ", ears.Heard);

        // As after a month of running.
        ears.Heard = "";
        // Near five million, neighbouring floats lie half a round apart, so a running time kept in
        // one float would lose small steps and the calls with them.
        animator.Play("Tap", 5_000_000);
        app.Run(1.05);
        Assert.Equal("tap tap ", ears.Heard);

        animator.Play("Chop", 0);
        // The handler changes the state from within the clip's own call at 2 s, and that change
        // must last.
        ears.OnEnd = () => animator.Play("Idle");
        app.Run(2.2);
        Assert.Equal("Idle", animator.StateOf());
    }

    [Fact]
    public void Parts_return_to_rest_and_keep_what_others_did_to_them()
    {
        animator.Play("Chop", 1);
        // The hand is now at 1, 1, 5. Leaving "Chop" must take back only the clip's own 1 along Y
        // and keep the 5 that came from outside.
        hand.Transform.LocalPosition += new Vector3(0, 0, 5);
        animator.Play("Sleep", 0);
        Assert.Equal(new Vector3(1, 0, 5), hand.Transform.LocalPosition);
    }

    [Fact]
    public void Interface_parts_fade_and_come_back()
    {
        var label = hand.Add<UiElement>(e => e.Alpha = 0.8f);
        var fade = new Clip(1, (rig, t) => rig["Hand"].Fade(1 - t));
        animator.Controller = new AnimatorController(
            new AnimatorState("Still", new Clip(1, (_, _) => { })),
            new AnimatorState("Fade", fade)
        );
        animator.Play("Fade", 0.5f);
        // Fading multiplies the element's own alpha, 0.8 × 0.5, and does not overwrite it.
        Assert.Equal(0.4f, label.Alpha, 0.001f);
        animator.Play("Still", 0);
        Assert.Equal(0.8f, label.Alpha, 0.001f);
    }

    [Fact]
    public void Switching_the_object_off_and_on_begins_again_and_shows_the_pose_at_once()
    {
        animator.Play("Chop", 1);
        model.SetActive(false);
        model.SetActive(true);
        Assert.Equal("Idle", animator.StateOf());
        // No step has run since the switch, so the raised hand of "Chop" must be back at rest by
        // SetActive alone.
        Assert.Equal(new Vector3(1, 0, 0), hand.Transform.LocalPosition);
    }

    [Fact]
    public void Only_interface_animators_run_while_the_game_stands_still()
    {
        var screen = new SceneObject("Screen").Add<Animator>(a => a.Controller = Controller(isUnscaled: true));
        Clock.Scale = 0;
        app.Step();
        var before = animator.TimeOf();
        app.Run(0.5);
        Assert.Equal(before, animator.TimeOf());
        // Its one-second "Idle" has run for the half second and the single step before it.
        Assert.InRange(screen.TimeOf(), 0.45f, 0.6f);
    }

    [Fact]
    public void A_standing_foot_stays_where_it_is_at_any_pace()
    {
        // One round covers two units, so the foot must go back one unit in half a round.
        var walk = new Clip(1, (rig, t) => rig["Hand"].Move(0, 0, t < 0.5f ? 0.5f - (2 * t) : (2 * t) - 1.5f), loops: true)
        {
            // Ties the clip to distance: a step of 0.11 units advances it by 0.055 rounds. In the
            // first half the hand then moves back by just as much as the model moves on.
            Stride = _ => 2,
        };
        animator.Controller = new AnimatorController(new AnimatorState("Walk", walk));
        app.Step();
        foreach (var step in new[] { 0.02f, 0.05f, 0.11f })
        {
            var start = Walk(step);
            // The largest step adds 0.055, so stopping at 0.4 keeps each check within the standing
            // half, which ends at 0.5.
            while (animator.TimeOf() % 1 < 0.4f)
                Assert.Equal(start, Walk(step), 0.001);
            // Walks on into the next round, so that the following pace starts early in a standing
            // half. No step is long enough to jump over the window up to 0.1.
            while (animator.TimeOf() % 1 > 0.1f)
                Walk(step);
        }

        float Walk(float way)
        {
            model.Transform.LocalPosition += new Vector3(0, 0, way);
            app.Step();
            return hand.Transform.Position.Z;
        }
    }

    public void Dispose() => app.Dispose();

    private static AnimatorController Controller(bool isUnscaled = false)
    {
        var still = new Clip(1, (_, _) => { }, loops: true);
        var chop = new Clip(2, (rig, t) => rig["Hand"].Move(0, t)).Call<Ears>(0.5f, e => e.Heard += "hit ").Call<Ears>(1, e => e.End());
        var tap = new Clip(0.5f, (_, _) => { }, loops: true).Call<Ears>(0.5f, e => e.Heard += "tap ");
        var jump = new Clip(0.5f, (rig, _) => rig.Self.Move(0, 1));
        var open = new Clip(1, (rig, t) => rig["Hand"].Move(0, 0, 2 * t));
        // The first state of a layer is the one it begins in. "Jump" leaves for "Idle" after one
        // full length, 0.5 s, so 0.6 s after the trigger "Idle" is at 0.1.
        return new AnimatorController(
            new AnimatorLayer("Body", new("Idle", still), new("Chop", chop), new("Tap", tap), new("Jump", jump), new("Sleep", still))
            {
                Transitions =
                [
                    new(null, "Sleep", Condition.Is("asleep")),
                    new("Idle", "Chop", Condition.Above("variant", 2)),
                    new(null, "Jump", Condition.Fired("jump")),
                    new("Jump", "Idle") { After = 1 },
                ],
            },
            new AnimatorLayer("Door", new("Shut", still), new("Open", open))
        )
        {
            IsUnscaled = isUnscaled,
        };
    }

    private sealed class Ears : Component
    {
        /// <summary>
        /// Calls append to one text, so a single comparison checks both their order and their
        /// number.
        /// </summary>
        public string Heard { get; set; } = "";

        public Action? OnEnd { get; set; }

        public void End()
        {
            Heard += "end ";
            OnEnd?.Invoke();
        }
    }
}

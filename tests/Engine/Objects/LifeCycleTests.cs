/*
 * Checks which steps a component gets, and in what order, as objects are made, switched,
 * destroyed, built from templates or replaced by a scene. Make builds objects that carry a
 * Recorder, whose steps go into one static log, so a test reads the order across objects from a
 * single line. Recorder.Take empties that log, and tests call it to drop the steps they are not
 * about. The constructor clears it because it outlives a test.
 */
using Driftrow.Engine;
using Driftrow.Engine.Headless;

namespace Driftrow.Tests.Objects;

public sealed class LifeCycleTests : IDisposable
{
    private readonly HeadlessApp app = new();

    public LifeCycleTests() => Recorder.Log.Clear();

    public void Dispose() => app.Dispose();

    private static SceneObject Make(string name, Transform? parent = null, bool active = true)
    {
        var made = new SceneObject(name, parent);
        // Switched before the Recorder is added, so an inactive object gets no created step until
        // it is first shown.
        made.SetActive(active);
        made.Add<Recorder>();
        return made;
    }

    [Fact]
    public void Steps_come_in_order_and_none_in_the_frame_of_the_switch()
    {
        app.Step();
        var a = Make("a");
        Assert.Equal("a.created a.on", Recorder.Take());
        app.Step();
        Assert.Equal("a.started a.frame a.late", Recorder.Take());

        a.SetActive(false);
        a.SetActive(true);
        Assert.Equal("a.off a.on", Recorder.Take());
        app.Step();
        // Started is missing here because it comes once in a lifetime, not after each switch.
        Assert.Equal("a.frame a.late", Recorder.Take());
    }

    [Fact]
    public void An_object_switched_on_inside_a_frame_waits_for_the_next_one()
    {
        var opener = Make("opener");
        var opened = Make("opened", active: false);
        app.Step();
        Recorder.Take();
        opener.Get<Recorder>()!.Hook = step =>
        {
            if (step == "frame")
                opened.SetActive(true);
        };
        app.Step();
        // Created and on come at once, in the middle of the opener's frame step, but the new
        // object gets neither frame nor late in this frame.
        Assert.Equal("opener.frame opened.created opened.on opener.late", Recorder.Take());
        app.Step();
        Assert.Equal("opened.started opener.frame opened.frame opener.late opened.late", Recorder.Take());

        opened.SetActive(false);
        Recorder.Take();
        // The hook shows the object again during this step, before its own turn would come, and it
        // still has to wait for the next frame.
        app.Step();
        Assert.DoesNotContain("opened.frame", Recorder.Take());
    }

    [Fact]
    public void A_tree_is_created_whole_before_any_of_it_is_enabled()
    {
        var root = Make("root", active: false);
        var child = Make("child", root.Transform);
        Make("hidden", root.Transform, active: false);
        Make("leaf", child.Transform);
        Assert.Equal("", Recorder.Take());

        root.SetActive(true);
        // Parents come before children, and every created step before the first on. The hidden
        // branch takes no part.
        Assert.Equal("root.created child.created leaf.created root.on child.on leaf.on", Recorder.Take());
        root.SetActive(false);
        Assert.Equal("root.off child.off leaf.off", Recorder.Take());
    }

    [Fact]
    public void Destroyed_things_count_as_absent_at_once_and_end_with_the_frame()
    {
        var root = Make("root");
        var first = Make("first", root.Transform);
        var second = Make("second", root.Transform);
        var sleeper = Make("sleeper", first.Transform, active: false);
        app.Step();
        Recorder.Take();

        Scenes.Destroy(first);
        Assert.False(first.IsAlive());
        Assert.False(first.Get<Recorder>().IsAlive());
        Assert.False(sleeper.IsAlive());
        // The second child moves up from index 1 as soon as the first is marked.
        Assert.Equal(0, second.Transform.SiblingIndex);
        Assert.Null(root.Transform.Find("first"));
        Assert.Equal("", Recorder.Take());
        app.Step();
        // The marked object gets no frame step, only its off and destroyed at the end. Its
        // sleeping child was never created, so it has nothing to report.
        Assert.Equal("root.frame second.frame root.late second.late first.off first.destroyed", Recorder.Take());

        Scenes.DestroyNow(second);
        Assert.Equal("second.off second.destroyed", Recorder.Take());
    }

    [Fact]
    public void A_created_object_that_is_hidden_still_gets_its_last_steps()
    {
        var a = Make("a");
        a.SetActive(false);
        var never = Make("never", active: false);
        Recorder.Take();
        app.Host.Quit();
        // The object was already off, so no second off is written. The one that was never created
        // gets no steps, yet it is gone as well.
        Assert.Equal("a.quit a.destroyed", Recorder.Take());
        Assert.False(never.IsAlive());
    }

    [Fact]
    public void A_template_wires_its_tree_before_the_first_created_step()
    {
        var name = "";
        var template = new Template(
            "pair",
            () =>
            {
                var root = new SceneObject("root");
                var reader = root.Add<Recorder>();
                var target = new SceneObject("target", root.Transform);
                // The hook is set after the Recorder was added and still hears created, which
                // shows that the step waits until the builder has returned.
                reader.Hook = step =>
                {
                    if (step == "created")
                        name = target.Name;
                };
                root.Transform.LocalPosition = new(1, 2, 3);
                return root;
            }
        );
        var parent = new SceneObject("parent") { Transform = { LocalPosition = new(10, 0, 0) } };
        var built = template.Build(parent.Transform);
        Assert.Equal("target", name);
        // The builder's position is local to the parent: 10 + 1 gives 11.
        Assert.Equal(new(11, 2, 3), built.Transform.Position);
        Assert.NotSame(built, template.Build(parent.Transform));
    }

    [Fact]
    public void Loading_a_scene_replaces_all_but_the_kept_and_creates_before_it_starts()
    {
        Scenes.Register(
            "next",
            () =>
            {
                Make("x");
                Make("y");
            }
        );
        var kept = Make("kept");
        Scenes.KeepAcrossScenes(kept);
        Make("old");
        app.Step();
        Recorder.Take();

        var loading = Scenes.LoadAsync("next", additive: true);
        // Holding the activation keeps the loaded scene out, and the progress stays at 0.9 until
        // it is allowed.
        loading.AllowActivation = false;
        app.Step(3);
        Assert.Equal(0.9f, loading.Progress);
        loading.AllowActivation = true;
        Recorder.Take();
        app.Step();
        Assert.True(loading.IsDone);
        // The scene comes in at the end of the step, after the frame steps of the objects already
        // there, so only the end of the text is compared.
        Assert.EndsWith("x.created y.created x.on y.on", Recorder.Take());

        Scenes.Load("next");
        app.Step();
        // Old objects are off and destroyed before the first new one is created. The x and y from
        // the additive load go too, since only kept was marked to stay.
        Assert.EndsWith("old.off old.destroyed x.off x.destroyed y.off y.destroyed x.created y.created x.on y.on", Recorder.Take());
        Assert.True(kept.IsAlive());
        app.Step();
        Assert.StartsWith("x.started y.started kept.frame", Recorder.Take());
    }

    [Fact]
    [ExpectsError("bad (Recorder)")]
    public void A_failing_step_is_logged_and_the_frame_goes_on()
    {
        var bad = Make("bad");
        Make("good");
        // Set after created and on have passed, so the first step to throw is started, and frame
        // and late follow.
        bad.Get<Recorder>()!.Hook = step => throw new InvalidOperationException(step);
        var lines = new List<string>();
        app.Host.Log.Logged += (text, _, type) => lines.Add($"{type} {text}");
        app.Step();
        Assert.Contains("good.late", Recorder.Take());
        Assert.Contains("Exception bad (Recorder): InvalidOperationException: frame", lines);
    }
}

/*
 * Checks tweens: how many steps they take, when they complete and what ends them early. Step
 * callbacks fill the steps list and completions are counted, while a headless app advances the
 * frames. Several tests end by looking for leftover SimpleAnimation objects, since a finished or
 * stopped tween must remove itself from the scene.
 */
using System.Numerics;
using Driftrow.Engine;
using Driftrow.Engine.Headless;

namespace Driftrow.Tests.Foundation;

public sealed class TweenTests : IDisposable
{
    private readonly HeadlessApp app = new();
    private readonly List<float> steps = [];
    private int completions;

    public TweenTests() => app.Step();

    public void Dispose() => app.Dispose();

    /// <summary>
    /// A frame is a thirtieth of a second, so one second makes 30 steps. A time of zero still makes
    /// one step, with the value 1. The five extra frames show that nothing follows.
    /// </summary>
    [Theory]
    [InlineData(1f, 30)]
    [InlineData(0f, 1)]
    public void One_step_a_frame_until_exactly_1_and_completion_in_that_frame(float time, int frames)
    {
        SimpleAnimation.AnimateLinear(time, steps.Add, () => completions++);
        app.Step(frames);
        Assert.Equal((frames, 1), (steps.Count, completions));
        app.Step(5);

        Assert.Equal(frames, steps.Count);
        Assert.Equal(1, steps[^1]);
        Assert.Empty(Scenes.FindAll<SimpleAnimation>());
    }

    [Fact]
    public void A_stopped_game_holds_the_tween_but_not_its_delay()
    {
        Clock.Scale = 0;
        // Half a second of tween after a delay of one. The delay passes during the two stopped
        // seconds, so half a second of running clock is enough to complete.
        SimpleAnimation.AnimateLinear(0.5f, 1, steps.Add, () => completions++);
        app.Run(2);
        Assert.All(steps, static step => Assert.Equal(0, step));
        Clock.Scale = 1;
        app.Run(0.5);

        Assert.Equal(1, completions);
    }

    [Fact]
    public void Smooth_steps_ease_in_and_out()
    {
        SimpleAnimation.Animate(4f / 30, 0, SimpleAnimation.TimeStep.SMOOTH, steps.Add);
        app.Step(4);

        // At a quarter of the time the curve 3t² - 2t³ gives 0.1875 - 0.03125 = 0.15625.
        Assert.Equal([0.15625f, 0.5f, 0.84375f, 1], steps.ConvertAll(static step => MathF.Round(step, 5)));
    }

    [Fact]
    public void No_completion_after_a_stop_even_in_the_last_frame()
    {
        SimpleAnimation? last = null;
        // The tween stops itself from its one and only step, which is also its last frame;
        // completion must still be withheld.
        last = SimpleAnimation.AnimateLinear(0, _ => last!.Stop(), () => completions++);
        SimpleAnimation.AnimateLinear(1, steps.Add, () => completions++).Stop();
        app.Run(2);

        Assert.Equal((0, 0), (completions, steps.Count));
        Assert.Empty(Scenes.FindAll<SimpleAnimation>());
    }

    [Fact]
    [ExpectsError("broken")]
    public void A_callback_that_throws_ends_only_its_tween()
    {
        SimpleAnimation.AnimateLinear(1, static _ => throw new InvalidOperationException("broken"), () => completions++);
        SimpleAnimation.AnimateLinear(0, null, static () => throw new InvalidOperationException("broken"));
        SimpleAnimation.AnimateLinear(0.1f, steps.Add);
        app.Run(1);

        // Neither failure reaches the third tween, whose 0.1 seconds make three steps. A throwing
        // step also forfeits its completion.
        Assert.Equal((0, 3), (completions, steps.Count));
        Assert.Empty(Scenes.FindAll<SimpleAnimation>());
    }

    [Fact]
    public void An_arc_peaks_halfway_and_ends_on_a_target_that_moved()
    {
        var coin = new SceneObject("coin").Transform;
        var target = new SceneObject("target").Transform;
        target.Position = new Vector3(10, 0, 0);
        SimpleAnimation.AnimatePositionHeightCurve(2, coin, target);
        app.Run(1);
        Assert.Equal(1.5f, coin.Position.Y, 3);
        // The target is followed during the flight, not read once at the start.
        target.Position = new Vector3(0, 0, 20);
        app.Run(1);
        Assert.True(Vector3.Distance(target.Position, coin.Position) < 0.001f);
    }

    [Fact]
    public void A_tween_ends_with_what_it_moves()
    {
        var coin = new SceneObject("coin");
        SimpleAnimation.AnimatePosition(1, coin.Transform, Vector3.One, () => completions++);
        app.Step(2);
        Scenes.Destroy(coin);
        app.Run(2);

        Assert.Equal(0, completions);
        Assert.Empty(Scenes.FindAll<SimpleAnimation>());
    }
}

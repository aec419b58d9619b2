/*
 * Checks how elapsed time turns into rule steps, drawn frames, physics steps, game time and
 * awaited delays. Tests either advance the time source by hand and tick once per picture, through
 * Show, or let the app run at its own pace of 30 frames a second. The nested StepCounter counts
 * the steps it gets and keeps the deltas it sees. The constructor steps the app twice and clears
 * the counter, so the start-up frames are left out of the counts.
 */
using System.Threading.Tasks;
using Driftrow.Engine;
using Driftrow.Engine.Headless;

namespace Driftrow.Tests.Loop;

public sealed class ClockTests : IDisposable
{
    private readonly HeadlessApp app = new();
    private readonly StepCounter counter;

    public ClockTests()
    {
        counter = new SceneObject("counter").Add<StepCounter>();
        app.Step(2);
        counter.Clear();
    }

    public void Dispose() => app.Dispose();

    private void Show(int pictures, double secondsEach)
    {
        for (var i = 0; i < pictures; i++)
        {
            // Time moves before the tick, so the tick finds exactly one picture's worth of new
            // time.
            app.Time.Advance(secondsEach);
            app.Host.Tick();
        }
    }

    /// <summary>
    /// Steps come at 30 a second: 6 pictures of 4/30 s give 6 x 4 = 24 steps and 0.8 s. In the last
    /// row 3 pictures of a whole second give only 12 steps and 0.6 s, that is 4 steps of 0.05 s on
    /// average per picture, and the rest is dropped from game time but not from real time.
    /// </summary>
    [Theory]
    [InlineData("twice the rate", 60, 1 / 60.0, 30, 1.0)]
    [InlineData("the very rate", 30, 1 / 30.0, 30, 1.0)]
    [InlineData("a slow display", 10, 0.1, 30, 1.0)]
    [InlineData("the slowest that keeps pace", 6, 4 / 30.0, 24, 0.8)]
    [InlineData("stalls, of which a tenth of a second counts", 3, 1.0, 12, 0.6)]
    public void The_rules_keep_their_rate_whatever_the_display_does(
        string display,
        int pictures,
        double secondsEach,
        int steps,
        double gameTime
    )
    {
        var time = Clock.Time;
        var real = Clock.Realtime;
        Show(pictures, secondsEach);
        Assert.True(steps == counter.Frames, $"{display}: {counter.Frames} steps");
        Assert.Equal(gameTime, Clock.Time - time, 1e-4);
        Assert.Equal(pictures * secondsEach, Clock.Realtime - real, 1e-4);
        Assert.InRange(counter.LongestDelta, 0.03f, FrameClock.MaxDelta);
    }

    [Fact]
    public void Without_the_focus_each_step_is_drawn_once_and_the_rules_keep_their_rate()
    {
        var frames = new List<float>();
        FrameRate.FrameDrawn += frames.Add;
        app.Window.HasFocus = false;
        // One second at 120 pictures would draw 120 frames with the focus; without it only the 30
        // that carry a step are drawn, and their deltas still add up to the full second.
        Show(pictures: 120, secondsEach: 1 / 120.0);
        Assert.Equal((30, 30), (counter.Frames, frames.Count));
        Assert.Equal(1, frames.Sum(), 1e-3f);
        app.Window.HasFocus = true;
        // Three pictures last 0.025 s, less than a step of 1/30 s, so three frames are drawn and
        // no step is added.
        Show(pictures: 3, secondsEach: 1 / 120.0);
        Assert.Equal((30, 33), (counter.Frames, frames.Count));
    }

    [Theory]
    [InlineData(1f, 30, 1.0)]
    [InlineData(0f, 0, 0.0)]
    [InlineData(0.5f, 15, 0.5)]
    [InlineData(2f, 60, 2.0)]
    public void Game_time_and_physics_follow_the_scale_and_real_time_does_not(float scale, int physicsSteps, double gameTime)
    {
        Clock.Scale = scale;
        var time = Clock.Time;
        var real = Clock.Realtime;
        app.Run(1);
        Assert.Equal(30, counter.Frames);
        Assert.Equal(physicsSteps, counter.PhysicsSteps);
        Assert.Equal(gameTime, Clock.Time - time, 1e-4);
        Assert.Equal(1, Clock.Realtime - real, 1e-4);
        Assert.Equal(1 / 30f, Clock.UnscaledDelta, 1e-5f);
        // At half speed a frame's delta is 0.5 / 30 s. The physics delta stays 1/30 s, because the
        // scale changes how many physics steps run, not how long one is.
        Assert.Equal((float)gameTime / 30, Clock.Delta, 1e-5f);
        if (physicsSteps > 0)
            Assert.Equal(1 / 30f, counter.PhysicsDelta, 1e-5f);
    }

    [Fact]
    public void The_first_frame_has_nothing_to_catch_up_with()
    {
        using var fresh = new HeadlessApp();
        var first = new SceneObject("first").Add<StepCounter>();
        // Half a second passes before the first tick and must not show up as its delta. FirstDelta
        // would be null, not 0, had no frame run.
        fresh.Time.Advance(0.5);
        fresh.Host.Tick();
        Assert.Equal(0, first.FirstDelta);
    }

    [Fact]
    public void Awaited_delays_follow_the_pushed_source_and_resume_on_the_main_thread()
    {
        var log = new List<string>();
        async Task Wait(string name, int milliseconds)
        {
            await Clock.Delay(milliseconds);
            log.Add($"{name} {MainThread.IsCurrent}");
        }

        // With game time standing still, the delays can only end if they follow real time.
        Clock.Scale = 0;
        var both = Task.WhenAll(Wait("late", 500), Wait("soon", 100));
        app.Run(0.2);
        Assert.Equal(["soon True"], log);
        app.Run(0.2);
        Assert.Equal(["soon True"], log);
        // By now 0.4 s have passed, so the delay of 500 ms ends within the 0.2 s allowed here.
        Assert.True(app.RunUntil(() => both.IsCompleted, 0.2));
        Assert.Equal(["soon True", "late True"], log);
    }

    [Fact]
    [ExpectsError("unawaited")]
    public void Yielding_once_lasts_one_frame_and_a_failing_task_only_logs()
    {
        // The test runner has put its own context in place of the app's, which a new app takes back.
        using var fresh = new HeadlessApp();
        var errors = new List<string>();
        fresh.Host.Log.Logged += (text, _, type) => errors.Add($"{type} {text}");
        var frames = new List<long>();
        // An async void method hands its exception to the synchronization context that was current
        // when it was called, which is how the app gets to log it.
        async void Run()
        {
            for (var i = 0; i < 4; i++)
            {
                frames.Add(Clock.Frame);
                await Task.Yield();
            }

            throw new InvalidOperationException("unawaited");
        }

        var start = Clock.Frame;
        // The first number is added inside this call, before any step, so the list begins with the
        // start frame.
        Run();
        fresh.Step(5);
        Assert.Equal([start, start + 1, start + 2, start + 3], frames);
        Assert.Equal(["Exception InvalidOperationException: unawaited"], errors);
    }

    private sealed class StepCounter : Component
    {
        public int Frames { get; private set; }

        public int PhysicsSteps { get; private set; }

        public float PhysicsDelta { get; private set; }

        public float LongestDelta { get; private set; }

        public float? FirstDelta { get; private set; }

        public void Clear()
        {
            Frames = 0;
            PhysicsSteps = 0;
            LongestDelta = 0;
        }

        protected override void OnFrame()
        {
            Frames++;
            // Set once and left alone by Clear, so it stays the delta of the very first frame.
            FirstDelta ??= Clock.Delta;
            LongestDelta = MathF.Max(LongestDelta, Clock.Delta);
        }

        protected override void OnPhysicsStep()
        {
            PhysicsSteps++;
            PhysicsDelta = Clock.Delta;
        }
    }
}

/*
 * Checks what a component is told, and how much real time is counted, when the app is minimised,
 * the computer sleeps or the wall clock jumps. Rows of Cases drive the headless window and time
 * source, the nested Listener writes down the pause and focus calls with a time stamp, and the
 * theory compares that text with the row's. The stamps count from Start, which the constructor
 * sets after two steps. A second theory ends an app that is already minimised.
 */
using Driftrow.Engine;
using Driftrow.Engine.Headless;

namespace Driftrow.Tests.Loop;

public sealed class BackgroundTests : IDisposable
{
    private readonly HeadlessApp app = new();
    private readonly Listener listener;

    public BackgroundTests()
    {
        listener = new SceneObject("listener").Add<Listener>();
        app.Step(2);
        listener.Start = Clock.NowWithOffset;
    }

    public void Dispose() => app.Dispose();

    private void Tick(double seconds = 0)
    {
        app.Time.Advance(seconds);
        app.Host.Tick();
    }

    public static TheoryData<string, Action<BackgroundTests>, string> Cases =>
        new()
        {
            {
                "minimised for an hour",
                t =>
                {
                    t.app.Window.IsMinimised = true;
                    t.Tick();
                    t.Tick(3600);
                    t.app.Window.IsMinimised = false;
                    t.Tick();
                },
                "focus False @0, pause True @0, pause False @3600, focus True @3600"
            },
            {
                "the computer slept for two hours",
                t =>
                {
                    // One tick tells both the leaving and the return: the first is stamped with
                    // the time before the jump, the second with the time after it. The extra tenth
                    // of a second is lost in the rounding to whole seconds.
                    t.app.Time.JumpWallClock(TimeSpan.FromHours(2));
                    t.Tick(0.1);
                },
                "focus False @0, pause True @0, pause False @7200, focus True @7200"
            },
            {
                "it slept, and wakes up minimised",
                t =>
                {
                    // Two causes overlap here, yet the time away must be told as one absence, not
                    // one per cause.
                    t.app.Window.IsMinimised = true;
                    t.app.Time.JumpWallClock(TimeSpan.FromHours(2));
                    t.Tick(0.1);
                    t.app.Window.IsMinimised = false;
                    t.Tick();
                },
                "focus False @0, pause True @0, pause False @7200, focus True @7200"
            },
            { "a stall of some seconds", t => t.Tick(20), "" },
            {
                "the wall clock was set back",
                t =>
                {
                    t.app.Time.JumpWallClock(TimeSpan.FromHours(-3));
                    t.Tick(0.1);
                },
                ""
            },
        };

    [Theory]
    [MemberData(nameof(Cases))]
    public void Time_away_is_told_once_and_does_not_count_for_the_game(string what, Action<BackgroundTests> leave, string told)
    {
        var real = Clock.Realtime;
        leave(this);
        Assert.True(told == listener.Take(), what);
        // The stall of 20 seconds does count as real time, so the limit lies just above it, while
        // an hour or two away would break it.
        Assert.InRange(Clock.Realtime - real, 0, 21);
        Assert.False(app.Host.IsInBackground);
        app.Step(3);
        Assert.Equal("", listener.Take());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_minimised_app_can_be_ended(bool byItself)
    {
        app.Window.IsMinimised = true;
        // The app has to be in the background before it is asked to end, or the test would only
        // cover a running one.
        app.Step(2);
        if (byItself)
            app.Host.RequestQuit();
        else
            app.Window.WantsToClose = true;
        app.Step();
        Assert.True(app.Host.HasQuit);
    }

    private sealed class Listener : Component
    {
        private readonly List<string> lines = [];

        public DateTimeOffset Start { get; set; }

        public string Take()
        {
            var text = string.Join(", ", lines);
            lines.Clear();
            return text;
        }

        protected override void OnAppPause(bool paused) => Note($"pause {paused}");

        protected override void OnAppFocus(bool focused) => Note($"focus {focused}");

        private void Note(string what) => lines.Add($"{what} @{(Clock.NowWithOffset - Start).TotalSeconds:F0}");
    }
}

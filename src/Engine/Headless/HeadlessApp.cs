using System.Numerics;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Input;
using Driftrow.Engine.Ui;

namespace Driftrow.Engine.Headless;

/// <summary>
/// The real host without window, rendering or system clock, stepped manually by tests, benchmarks and tools. <see cref="Restart"/> returns
/// a new run of the same app. Input that takes time (click, drag, key press, typing) steps the app itself; other input arrives with the next
/// step.
/// </summary>
public sealed class HeadlessApp : IDisposable
{
    /// <summary>Generous even for a busy machine: only hung work takes longer.</summary>
    private static readonly TimeSpan backgroundWorkTimeout = TimeSpan.FromMinutes(10);

    private readonly HostPlatform platform;
    private readonly int seed;
    private readonly ScriptedInput input = new();

    /// <param name="platform">
    /// The platform to use, such as one with an earlier run's preferences. Its time, window and input are replaced.
    /// </param>
    /// <param name="seed">The random seed; each restart adds 1.</param>
    public HeadlessApp(ManualTime? time = null, HostPlatform? platform = null, int seed = 1)
    {
        this.seed = seed;
        this.platform = platform ?? new HostPlatform();
        Time = time ?? new ManualTime();
        Window = new NullWindow();
        Host = new Host(this.platform with { Time = Time, Window = Window, Input = input });
        Chance.Seed(seed);
        // Otherwise thread timing decides in which order and frame results arrive, and a seeded run does not repeat.
        Host.BackgroundWork.IsSequential = true;
    }

    public Host Host { get; }

    public ManualTime Time { get; }

    public NullWindow Window { get; }

    /// <inheritdoc cref="Ui.ScreenText"/>
    public string ScreenText => Ui.ScreenText.Read();

    /// <summary>Runs simulation frames, advancing the time for each.</summary>
    public void Step(int frames = 1)
    {
        // Test code between two steps is main-thread code too. Under the test runner's own context, the test would never end while an async
        // void method is still waiting.
        System.Threading.SynchronizationContext.SetSynchronizationContext(Host.MainThread);
        for (var i = 0; i < frames; i++)
        {
            // Background work must finish before time advances, and before the caller inspects the result.
            WaitForBackgroundWork();
            Time.Advance(1.0 / Host.Clock.TargetRate);
            Host.Tick();
            WaitForBackgroundWork();
        }
    }

    public void Run(double seconds) => Step((int)Math.Round(seconds * Host.Clock.TargetRate));

    /// <summary>Steps until the condition is true or the timeout in seconds has passed. Returns whether it is true.</summary>
    public bool RunUntil(Func<bool> condition, double atMost = 60)
    {
        for (var left = atMost * Host.Clock.TargetRate; left > 0 && !condition(); left--)
            Step();
        return condition();
    }

    /// <summary>Blocks until no background work is running. <see cref="Step"/> calls this before and after each frame.</summary>
    public void WaitForBackgroundWork()
    {
        if (!Host.BackgroundWork.WaitUntilIdle(backgroundWorkTimeout))
            throw new TimeoutException("Work in the background hangs.");
    }

    public void Click(Vector2 position)
    {
        MoveTo(position);
        Press(position);
        Release(position);
        Step(2);
    }

    /// <summary>Clicks the control with this text or name.</summary>
    public void ClickOn(string text) => Click(Ui.ScreenText.PositionOf(text));

    /// <summary>Clicks a specific element, for when several have the same text.</summary>
    public void ClickOn(UiElement element) => Click(Ui.ScreenText.PositionOf(element));

    /// <summary>Clicks the screen position of a world point, as seen by the main camera.</summary>
    public void ClickOn(Vector3 worldPosition)
    {
        var camera = Camera.Main ?? throw new InvalidOperationException("No camera shows the world.");
        var screenPosition = camera.WorldToScreen(worldPosition);
        Click(new Vector2(screenPosition.X, screenPosition.Y));
    }

    /// <summary>Presses, moves at constant speed for the given duration and releases.</summary>
    public void Drag(Vector2 from, Vector2 to, double seconds = 0.3)
    {
        Press(from);
        Step();
        var frames = Math.Max(1, (int)Math.Round(seconds * Host.Clock.TargetRate));
        for (var i = 1; i <= frames; i++)
        {
            MoveTo(Vector2.Lerp(from, to, (float)i / frames));
            Step();
        }

        Release(to);
        Step();
    }

    public void Press(Vector2 position, int finger = 0) => input.Enqueue(InputEvent.Press(position, finger));

    public void MoveTo(Vector2 position, int finger = 0) => input.Enqueue(InputEvent.Move(position, finger));

    public void Release(Vector2 position, int finger = 0) => input.Enqueue(InputEvent.Release(position, finger));

    public void TurnWheel(float notches) => input.Enqueue(InputEvent.Wheel(new Vector2(0, notches)));

    public void PressKey(Key key)
    {
        KeyDown(key);
        KeyUp(key);
        Step(2);
    }

    public void KeyDown(Key key) => input.Enqueue(InputEvent.KeyDown(key));

    public void KeyUp(Key key) => input.Enqueue(InputEvent.KeyUp(key));

    public void Type(string text)
    {
        input.Enqueue(InputEvent.Text(text));
        Step();
    }

    public void LoseFocus() => input.Enqueue(InputEvent.FocusLost());

    /// <summary>Quits and returns a new app with the same stored data. The caller loads the first scene, as the program would.</summary>
    public HeadlessApp Restart(TimeSpan away = default)
    {
        Host.Quit();
        Time.Advance(away.TotalSeconds);
        return new HeadlessApp(Time, platform, seed + 1);
    }

    public void Dispose() => Host.Quit();
}

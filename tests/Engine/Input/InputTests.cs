/*
 * Sends made-up pointer, touch and key events through HeadlessApp and checks what Pointer,
 * Touches, Keys and KeyboardStick report. Pointer events wait in order until a step takes them in,
 * and a press and its release are spread over separate steps so that neither is lost. States such
 * as held last until they change, while events such as WentDown belong to a single step.
 */
using System.Numerics;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Input;

namespace Driftrow.Tests.Input;

public sealed class InputTests : IDisposable
{
    private static readonly Vector2 here = new(100, 200);
    private static readonly Vector2 there = new(300, 250);

    private readonly HeadlessApp app = new();

    public void Dispose() => app.Dispose();

    [Fact]
    public void Clicks_shorter_than_a_step_all_arrive_one_change_a_step()
    {
        app.Press(here);
        app.Release(here);
        app.Press(there);
        app.Release(there);
        var seen = new List<string>();
        for (var i = 0; i < 5; i++)
        {
            app.Step();
            seen.Add($"{(Pointer.WentDown ? "down" : "")}{(Pointer.WentUp ? "up" : "")}{(Pointer.IsHeld ? "*" : "")}@{Pointer.Position.X}");
        }

        // Four events take four steps. The fifth shows that the place stays after the release,
        // without a new event.
        Assert.Equal(["down*@100", "up@100", "down*@300", "up@300", "@300"], seen);
    }

    [Fact]
    public void The_step_of_a_press_shows_where_it_was_pressed()
    {
        app.MoveTo(there);
        app.Press(here);
        app.MoveTo(there);
        app.Step();
        Assert.Equal(here, Pointer.Position);
        // The later move waits for the next step, and the move before the press adds no delta, so
        // a press is seen where it happened.
        Assert.Equal(new Touch(0, TouchPhase.Began, here, Vector2.Zero), Touches.At(0));
        app.Step();
        Assert.Equal(new Touch(0, TouchPhase.Moved, there, there - here), Touches.At(0));
        app.Step();
        Assert.Equal(new Touch(0, TouchPhase.Stationary, there, Vector2.Zero), Touches.At(0));
        app.Release(there);
        app.Step();
        // An ended touch is still listed for one step, so that its end can be read.
        Assert.Equal(TouchPhase.Ended, Touches.At(0).Phase);
        app.Step();
        Assert.Equal(0, Touches.Count);
    }

    [Fact]
    public void Two_fingers_are_told_apart()
    {
        app.Press(here);
        app.Press(there, finger: 1);
        app.Step();
        app.MoveTo(there + Vector2.UnitX, finger: 1);
        app.Step();
        Assert.Equal(2, Touches.Count);
        Assert.Equal(TouchPhase.Stationary, Touches.At(0).Phase);
        Assert.Equal(new Touch(1, TouchPhase.Moved, there + Vector2.UnitX, Vector2.UnitX), Touches.At(1));
        // The pointer follows finger 0 and ignores the moves of finger 1.
        Assert.Equal(here, Pointer.Position);
        app.Release(here);
        app.Step(2);
        Assert.False(Pointer.IsHeld);
        // The index is not the finger: once finger 0 is gone, finger 1 moves up to index 0. The
        // pointer does not jump over to it.
        Assert.Equal(1, Touches.At(0).Finger);
    }

    [Theory]
    [InlineData(0, 1, Key.W)]
    [InlineData(0, -1, Key.Down)]
    [InlineData(-1, 0, Key.A, Key.Left)]
    [InlineData(0, 0, Key.A, Key.D)]
    [InlineData(0.70710677f, 0.70710677f, Key.Up, Key.D)]
    public void Keys_push_the_stick(float x, float y, params Key[] keys)
    {
        foreach (var key in keys)
            app.KeyDown(key);
        app.Step();
        Assert.Equal(new Vector2(x, y), KeyboardStick.Value);
        // Takes effect without a step, although the keys are still down.
        Keys.AreCapturedByText = true;
        Assert.False(KeyboardStick.IsPushed);
    }

    [Fact]
    public void Losing_the_focus_lets_go_without_a_click()
    {
        app.Press(here);
        app.KeyDown(Key.W);
        // The press has not been seen yet, so it still gets its own step, and the letting go comes
        // in the next one.
        app.LoseFocus();
        app.Step();
        Assert.True(Pointer.IsHeld && KeyboardStick.IsPushed);
        app.Step();
        // WentUp alone would look like a click; WasCancelled tells the difference.
        Assert.True(Pointer.WentUp && Pointer.WasCancelled && Keys.WentUp(Key.W));
        Assert.False(Pointer.IsHeld || KeyboardStick.IsPushed);

        app.Press(here);
        app.Step();
        app.Window.IsMinimised = true;
        app.Step();
        app.Window.IsMinimised = false;
        app.Step(2);
        Assert.False(Pointer.IsHeld);
    }

    [Fact]
    public void Keys_text_and_wheel_belong_to_one_step()
    {
        app.KeyDown(Key.Escape);
        app.TurnWheel(1);
        app.TurnWheel(2);
        app.Type("ö");
        // Keys, text and wheel can be read before the step, which then clears them. The two turns
        // add up to 3.
        Assert.True(Keys.Back && Keys.WentDownOrRepeated(Key.Escape));
        Assert.Equal("ö", Keys.Typed);
        Assert.Equal(3, Pointer.Wheel.Y);
        app.Step();
        Assert.True(Keys.IsHeld(Key.Escape));
        Assert.False(Keys.Back || Keys.WentDownOrRepeated(Key.Escape));
        Assert.Equal("", Keys.Typed);
        Assert.Equal(0, Pointer.Wheel.Y);
    }
}

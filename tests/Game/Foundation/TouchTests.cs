/*
 * Checks touch and key input against an on-screen joystick, swipe detectors and a dragger that
 * follows the ground under the pointer. The constructor sets a 1080 by 1920 window with a button
 * at its top. Tests then press, move and release the headless app's pointer, with a step after
 * each input so that the components see it in a frame of its own.
 */
using System.Numerics;
using Driftrow.Engine;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Input;
using Driftrow.Engine.Physics;
using Driftrow.Engine.Ui;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Tests.Foundation;

public sealed class TouchTests : IDisposable
{
    private static readonly Vector2 start = new(540, 500);

    private readonly HeadlessApp app = new();
    private readonly Canvas canvas = Make<Canvas>();

    public TouchTests()
    {
        app.Window.Size = new Vector2(1080, 1920);
        canvas.Put(Button(Style.Green, null, Text("Button")).Sized(200, 100).At(Anchors.Top));
    }

    public void Dispose() => app.Dispose();

    private SimpleUIJoystick Joystick(bool isDynamic = true)
    {
        var root = canvas.Put(Make<UiElement>().Sized(400, 400).At(Anchors.Bottom));
        return new SceneObject("joystick").Add<SimpleUIJoystick>(j =>
        {
            j.root = root;
            // Both parts are children of the root, so they go with it when a dynamic stick jumps
            // to the finger.
            j.area = root.Put(Make<UiElement>());
            j.handle = root.Put(Make<UiElement>());
            j.useDynamicPosition = isDynamic;
        });
    }

    /// <summary>
    /// A drag of 100 pixels is a full push: 50 gives 0.5, and 300 is held at 1. The limit is on
    /// length, not per axis, so 212 both ways gives 0.707 each. The handle moves by the push times
    /// 200, half the root's width.
    /// </summary>
    [Theory]
    [InlineData(50, 0, 0.5f, 0)]
    [InlineData(300, 0, 1, 0)]
    [InlineData(212, 212, 0.707f, 0.707f)]
    [InlineData(0, 0, 0, 0)]
    public void A_drag_pushes_the_stick(float x, float y, float pushX, float pushY)
    {
        var stick = Joystick();
        app.Step();
        app.Press(start);
        app.Step();
        app.MoveTo(start + new Vector2(x, y));
        app.Step();
        Assert.Equal(pushX, stick.joystickDelta.X, 3);
        Assert.Equal(pushY, stick.joystickDelta.Y, 3);
        Assert.Equal(pushX * 200, stick.handle.Position.X, 0);
        Assert.Equal(start, stick.root.ScreenPosition);
        app.Release(start);
        app.Step();
        Assert.False(stick.isActive);
        Assert.Equal(Vector2.Zero, stick.joystickDelta);
    }

    [Fact]
    public void A_fixed_stick_measures_from_its_own_place_and_a_small_window_needs_a_shorter_drag()
    {
        // Half the window halves the drag: 25 pixels push as far here as 50 do at full size. The
        // press is already off centre, and a fixed stick counts that at once.
        app.Window.Size = new Vector2(540, 960);
        var stick = Joystick(isDynamic: false);
        app.Step();
        app.Press(stick.root.ScreenPosition + new Vector2(0, 25));
        app.Step();
        Assert.Equal(0.5f, stick.joystickDelta.Y, 3);
    }

    [Fact]
    public void Keys_push_the_stick_too_and_movement_begins_and_ends_once()
    {
        var heard = "";
        var stick = Joystick();
        stick.onBeginMovement.Add(() => heard += "begin ");
        stick.onEndMovement.Add(() => heard += "end ");
        app.KeyDown(Key.W);
        app.Step(3);
        Assert.Equal(Vector2.UnitY, stick.joystickDelta);
        app.Press(start);
        app.Step();
        app.KeyUp(Key.W);
        app.Step();
        // The finger still rests where it went down, so with the key up nothing pushes. Handing
        // over from key to finger must not begin a second movement.
        Assert.Equal(Vector2.Zero, stick.joystickDelta);
        app.Release(start);
        app.Step(2);
        Assert.Equal("begin end ", heard);
    }

    [Fact]
    public void What_begins_on_a_button_is_not_for_the_world()
    {
        var stick = Joystick();
        var swipe = new SceneObject("swipe").Add<DeltaSwipeManager>();
        app.Step();
        // This point lies on the button. The drag then ends where a fresh press would move the
        // stick, so what counts is where it began.
        app.Press(new Vector2(540, 1900));
        app.Step();
        app.MoveTo(start);
        app.Step();
        Assert.False(stick.isActive || swipe.isSwiping);
    }

    [Fact]
    public void Swipes_are_told_as_they_grow_or_once_they_are_done()
    {
        var growing = new List<float>();
        var done = new List<float>();
        var swipe = new SceneObject("delta").Add<DeltaSwipeManager>();
        swipe.onSwipe.Add(growing.Add);
        new SceneObject("simple").Add<SimpleSwipeManager>();
        SimpleSwipeManager.onSwipe.Add(done.Add);
        app.Step();
        app.Press(start);
        app.Step();
        // 10.8 pixels are one percent of the width. The delta manager's values grow to a full -1,
        // while the simple one tells its swipe once, as -0.06 at the second move, and stays quiet
        // at 10 percent.
        foreach (var percent in new[] { 3, 6, 10 })
        {
            app.MoveTo(start - new Vector2(percent * 10.8f, 0));
            app.Step();
        }

        Assert.Equal([0, -0.6f, -1], growing.Select(g => MathF.Round(g, 3)));
        Assert.Equal([-0.06f], done.Select(d => MathF.Round(d, 3)));
        swipe.ResetSwipe();
        Assert.True(swipe.isSwiping);
    }

    [Fact]
    public void A_drag_moves_a_thing_over_the_world_but_not_over_the_sky()
    {
        // Looking down at 45 degrees from equal height and distance, the camera's middle ray meets
        // the origin, on the ground's top face at y = 0. The later ray misses the box, so the
        // object stays put though the drag goes on.
        new SceneObject("camera") { Transform = { LocalPosition = new(0, 10, -10), LocalAngles = new(45, 0, 0) } }.Add<Camera>();
        new SceneObject("ground").Add<BoxCollider>(c =>
        {
            c.Center = new(0, -0.5f, 0);
            c.Size = new(8, 1, 8);
        });
        var dragged = new SceneObject("dragged").Add<SimpleRaycastDragger>(d =>
        {
            d.moveThisTransform = true;
            d.raycastMask = Layers.All;
        });
        app.Step();
        app.Press(new Vector2(540, 960));
        app.Step();
        Assert.True(Vector3.Distance(Vector3.Zero, dragged.Transform.Position) < 0.01f);
        app.MoveTo(new Vector2(540, 1700));
        app.Step();
        Assert.True(dragged.isDragging);
        Assert.True(dragged.Transform.Position.Length() < 0.01f);
    }
}

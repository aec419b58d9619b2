/*
 * Checks who receives the pointer: buttons and panels of the interface, or objects of the world
 * behind them. The tests build a small scene, step the app so that it is laid out, then send
 * clicks, presses and moves in window pixels and look at counters, lists of events or the text on
 * the screen. The window is 1080 x 1920, so a unit is a pixel and (540, 960) is the middle, where
 * elements without an anchor lie.
 */
using System.Numerics;
using Driftrow.Engine;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Physics;
using Driftrow.Engine.Ui;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Tests.Ui;

public sealed class PointerTests : IDisposable
{
    private readonly HeadlessApp app = new();
    private readonly Canvas canvas = Make<Canvas>();
    /// <summary>
    /// Raised by the action of the button that Target makes, and so the measure of whether a click
    /// arrived.
    /// </summary>
    private int clicks;

    public PointerTests() => app.Window.Size = new Vector2(1080, 1920);

    public void Dispose() => app.Dispose();

    /// <summary>
    /// Covers 440 to 640 across and 910 to 1010 up, around the middle of the window.
    /// </summary>
    private Button Target() => canvas.Put(Button(Style.Green, () => clicks++, Text("Go")).Sized(200, 100));

    /// <summary>
    /// Each change is made after the button was put in, so what it adds to the canvas lies above
    /// the button. In the clip case the clip spans 1820 to 1920 at the top; its middle is 1870, and
    /// the button's is 1870 - 900 = 970. The button would still cover the point at 960, but it is
    /// outside the clip and gets no click.
    /// </summary>
    public static TheoryData<string, Action<Canvas, Button>, int> Cases =>
        new()
        {
            { "plain", (_, _) => { }, 1 },
            { "a catching plate above", (c, _) => c.Put(Make<Panel>().Sized(50, 50)), 0 },
            { "a picture above lets through", (c, _) => c.Put(Make<Image>().Sized(50, 50)), 1 },
            { "a higher canvas that catches", (_, _) => Make<Canvas>().With(c => c.SortOrder = 1).Put(Make<Panel>().Filling()), 0 },
            { "locked", (_, b) => b.Interactable = false, 0 },
            { "locked by what holds it", (c, _) => c.Interactable = false, 0 },
            { "invisible", (c, _) => c.Alpha = 0, 0 },
            {
                "cut off by a clip",
                (c, b) => c.Put(Stack().Sized(100, 100).At(Anchors.Top).With(s => s.Clips = true)).Put(b).At(Anchors.Center, 0, -900),
                0
            },
            {
                "grown to reach the point",
                (_, b) =>
                {
                    // The middle moves to 730, and with half a width of 100 the left edge at 630
                    // misses the point at 540. Doubled, the edge is at 530 and the point is
                    // covered.
                    b.Position = new(190, 0);
                    b.Transform.LocalScale = new(2);
                },
                1
            },
            {
                "turned away from the point",
                (_, b) =>
                {
                    // With its middle at 620 the button would reach from 520 and cover the point.
                    // Turned by 90 degrees it is only 50 wide to each side, so it begins at 570.
                    b.Position = new(80, 0);
                    b.Transform.LocalAngles = new(0, 0, 90);
                },
                0
            },
            { "the game's events switched off", (_, _) => new SceneObject("events").Add<EventSystem>().Enabled = false, 0 },
        };

    [Theory]
    [MemberData(nameof(Cases))]
    public void A_click_reaches_what_lies_on_top(string name, Action<Canvas, Button> change, int expected)
    {
        var button = Target();
        change(canvas, button);
        // Brings layout and transforms up to date with the change before the click is aimed.
        app.Step();
        app.Click(new Vector2(540, 960));
        Assert.True(expected == clicks, name);
    }

    [Fact]
    public void A_press_that_leaves_is_no_click_and_a_held_face_sinks_and_returns()
    {
        var button = Target();
        app.Step(2);
        // Taken once the button has settled, since the face is compared with it both when sunk and
        // when returned.
        var rest = button.Position;
        app.Press(new Vector2(540, 960));
        app.Step(4);
        Assert.True(button.IsHeld);
        Assert.Equal(rest.Y - ButtonLook.LipHeight, button.Position.Y, 0.01f);
        Assert.True(UiInput.IsPointerOver);
        // The release is far from the button, so it ends the hold without counting as a click.
        app.Release(new Vector2(100, 100));
        app.Step(4);
        Assert.Equal(0, clicks);
        Assert.Equal(rest.Y, button.Position.Y, 0.01f);
        Assert.False(UiInput.IsPointerOver);
    }

    /// <summary>
    /// The button reaches 100 to each side and 50 up and down. The points lie one unit inside or
    /// outside an edge: 49 counts and 51 does not.
    /// </summary>
    [Theory]
    [InlineData(-99, 49, 1)]
    [InlineData(99, -49, 1)]
    [InlineData(0, 51, 0)]
    [InlineData(101, 0, 0)]
    public void A_slow_click_counts_up_to_the_very_edge(float x, float y, int expected)
    {
        // Removes the lower limit on the height, which could otherwise make the button taller than
        // the 100 these points rely on.
        Target().MinHeight = 0;
        app.Step(2);
        app.Press(new Vector2(540 + x, 960 + y));
        // Holding this long lets the face sink. A press just below the top edge must still count,
        // although the face has moved down from under it.
        app.Step(6);
        app.Release(new Vector2(540 + x, 960 + y));
        app.Step(2);
        Assert.Equal(expected, clicks);
    }

    [Fact]
    public void All_catching_elements_at_a_point_are_found_topmost_first()
    {
        var below = canvas.Put(Make<Panel>("below").Sized(300, 300));
        var inner = below.Put(Make<Panel>("inner").Sized(100, 100));
        canvas.Put(Make<Image>("picture").Sized(100, 100));
        app.Step();
        // The picture is put in last and lies on top, but it does not catch the pointer and so is
        // missing from the result. The second point is 100 to the left: inside the large panel,
        // which begins at 390, and outside the small one, which begins at 490.
        Assert.Equal([inner, below], UiInput.HitsAt(new Vector2(540, 960)));
        Assert.Equal([below], UiInput.HitsAt(new Vector2(440, 960)));
    }

    [Fact]
    public void Objects_of_the_world_hear_the_pointer_unless_the_interface_is_in_the_way()
    {
        // The camera looks along Z from -10, so a click in the middle meets the near face of the
        // box around the origin, at -0.5.
        new SceneObject("eye").Add<Camera>().Transform.LocalPosition = new Vector3(0, 0, -10);
        var crate = new SceneObject("crate");
        crate.Add<BoxCollider>();
        var heard = new List<string>();
        var events = crate.Add<PointerEvents>();
        events.Entered.Add(_ => heard.Add("enter"));
        events.Pressed.Add(_ => heard.Add("down"));
        events.Released.Add(_ => heard.Add("up"));
        events.Clicked.Add(e => heard.Add($"click {e.Clicks} at {e.World.Z:0.0}"));
        events.Left.Add(_ => heard.Add("exit"));
        app.Step();
        app.Click(new Vector2(540, 960));
        // Leaving is heard only once the pointer has moved off the crate.
        app.MoveTo(Vector2.Zero);
        app.Step();
        Assert.Equal("enter,down,up,click 1 at -0.5,exit", string.Join(',', heard));

        heard.Clear();
        // The button now covers the crate at the same point, and even the entering must go
        // unheard.
        Target();
        app.Step();
        app.Click(new Vector2(540, 960));
        Assert.Empty(heard);
    }

    [Fact]
    public void A_tester_reads_the_screen_and_presses_by_text()
    {
        canvas.Put(
            Column(
                Text("<b>Raft</b>"),
                Button(Style.Green, () => clicks++, Text("Build"), Text("250")),
                Button(Style.Green, null, Text("Sail")).Out(out var sail)
            )
        );
        sail.Interactable = false;
        app.Step();
        // Tags are dropped, the texts of a button are joined with a blank in square brackets, and
        // a locked button stands in round ones.
        Assert.Equal("Raft\n[Build 250]\n(Sail)", app.ScreenText);
        app.ClickOn("Build 250");
        Assert.Equal(1, clicks);
        // A click on a locked button fails loudly instead of passing without effect.
        Assert.Throws<InvalidOperationException>(() => app.ClickOn("Sail"));
    }
}

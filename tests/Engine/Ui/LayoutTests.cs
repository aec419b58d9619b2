/*
 * Checks where the layout puts elements, by building small trees on a canvas in a headless app and
 * comparing their places with numbers worked out by hand. Layout is brought up to date with
 * EnsureLayout or with a step of the app, and places are read after that. Two systems of
 * coordinates meet here: local positions are middles of elements in units, with Y upwards, while
 * screen positions are pixels. The test framework constructs the class anew for each test, so the
 * app and canvas fields are not shared between cases.
 */
using System.Numerics;
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Ui;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Tests.Ui;

public sealed class LayoutTests : IDisposable
{
    private readonly HeadlessApp app = new();
    /// <summary>
    /// Initializers run in the order they are written, so the app exists before the canvas is made.
    /// </summary>
    private readonly Canvas canvas = Make<Canvas>();

    public void Dispose() => app.Dispose();

    private static UiElement Box(float width, float height) => Make<UiElement>().Sized(width, height);

    /// <summary>Left, top, width and height of each child within a box of 400 x 200.</summary>
    public static TheoryData<string, Func<UiElement>, string> Cases =>
        new()
        {
            { "row in the middle", () => Row(Box(50, 40), Box(60, 20)).Spaced(10), "0,80,50,40 60,90,60,20" },
            {
                "row: growing takes what is left",
                () => Row(Box(50, 40), Box(0, 20).Growing(), Box(50, 40)),
                "0,80,50,40 50,90,300,20 350,80,50,40"
            },
            {
                "row: shares shrink, units hold",
                () => Row(Box(100, 20), Make<UiElement>().Sized(Length.Percent(100), 20)),
                "0,90,100,20 100,90,300,20"
            },
            {
                "row: equal shares but for a limit",
                () => Row(Box(0, 20).Growing(), Box(0, 20).Growing(), Box(0, 20).Growing().With(e => e.MinWidth = 200)),
                "0,90,100,20 100,90,100,20 200,90,200,20"
            },
            {
                "row: between and stretched",
                () => Row(Make<UiElement>().Wide(50), Box(50, 40)).Aligned(Justify.Between, Align.Stretch),
                "0,0,50,200 350,0,50,40"
            },
            { "row: end, margins", () => Row(Box(50, 40).WithMargin((5, 0))).Aligned(Justify.End, Align.End), "345,160,50,40" },
            {
                "column fills the width",
                () => Column(Make<UiElement>().High(30), Box(60, 20)).Spaced(10).Padded(20),
                "20,20,360,30 20,60,60,20"
            },
            { "column: hidden ones take no room", () => Column(Box(10, 30).Hidden(), Box(60, 20)), "0,0,60,20" },
            { "column: limits", () => Column(Make<UiElement>().High(500).With(e => e.MaxHeight = 90)), "0,0,400,90" },
            {
                "grid by columns",
                () => Grid(3, Box(1, 50), Box(1, 30), Box(1, 30), Box(1, 30)).Spaced(20),
                "0,0,120,50 140,0,120,50 280,0,120,50 0,70,120,50"
            },
            {
                "grid by cells, in the middle",
                () => Grid(0, Box(1, 1), Box(1, 1)).With(g => g.CellSize = new(90, 80)),
                "110,0,90,80 200,0,90,80"
            },
            {
                "anchors keep inside",
                () => Stack(Box(50, 40).At(Anchors.TopRight, -10, -5), Box(50, 40).At(Anchors.BottomLeft)),
                "340,5,50,40 0,160,50,40"
            },
            {
                "anchors stretch",
                () => Stack(Make<UiElement>().Filling((10, 20)), Make<UiElement>().High(30).At(Anchors.BottomEdge)),
                "10,20,380,160 0,170,400,30"
            },
            { "floating above a row", () => Row(Box(50, 40), Box(20, 20).At(Anchors.TopLeft)).Padded(30), "30,80,50,40 0,0,20,20" },
            { "kept proportions", () => Column(Make<UiElement>().Wide(100).With(e => e.Aspect = 0.5f)), "0,0,100,50" },
        };

    /// <summary>
    /// The expected numbers share out 400 x 200. A growing child between two of 50 gets 400 - 50 -
    /// 50 = 300. A width of 100 percent gives way to 300 beside a fixed 100. Of three equal shares,
    /// one held at 200 or more leaves 100 for each of the others. Three grid columns have two gaps
    /// of 20, so a column is (400 - 40) / 3 = 120 wide.
    /// </summary>
    [Theory]
    [MemberData(nameof(Cases))]
    public void Children_get_their_places(string name, Func<UiElement> make, string expected)
    {
        var box = canvas.Put(make().Sized(400, 200));
        canvas.EnsureLayout();
        // The top left corner of the box as its children see it: their origin is the middle of the
        // box and Y points up, so half of 400 x 200 gives (-200, 100).
        var corner = new Vector2(-200, 100);
        // The search returns the box itself first, hence the skip; what follows are the children
        // in their order.
        var places = box.GetAllInChildren<UiElement>()
            .Skip(1)
            .Select(child =>
            {
                var middle = child.Transform.LocalPosition;
                // Turns a middle into a left and top edge measured from the corner, with Y
                // downwards. A child of 50 x 40 with its middle at (-175, 0) gives -175 - 25 + 200
                // = 0 and 100 - 0 - 20 = 80.
                var left = middle.X - (child.Size.X / 2) - corner.X;
                var top = corner.Y - middle.Y - (child.Size.Y / 2);
                return $"{left:0.#},{top:0.#},{child.Size.X:0.#},{child.Size.Y:0.#}";
            });
        // The message names the case and shows the actual places, which a bare comparison to true
        // would hide.
        Assert.True(expected == string.Join(' ', places), $"{name}: {string.Join(' ', places)}");
    }

    /// <summary>
    /// The expected sizes follow from a scale that is the smaller of width / 1080 and height /
    /// 1920. For 1280 x 720 that is 0.375 pixels per unit, so the canvas is 1280 / 0.375 = 3413.3
    /// units across and 1920 up. For 1080 x 2400 the width decides, and the extra height becomes
    /// extra room.
    /// </summary>
    [Theory]
    [InlineData(540, 960, 1080, 1920)]
    [InlineData(1080, 2400, 1080, 2400)]
    [InlineData(1280, 720, 3413.3, 1920)]
    [InlineData(2560, 1080, 4551.1, 1920)]
    public void Every_window_offers_the_same_room_at_least(int width, int height, float across, float up)
    {
        app.Window.Size = new Vector2(width, height);
        app.Step();
        Assert.Equal(across, canvas.Size.X, 0.1f);
        Assert.Equal(up, canvas.Size.Y, 0.1f);
        // The middle of a box of 100 in the top right corner lies 50 units from both edges. In a
        // window of 540 x 960 with half a pixel per unit that is (515, 935).
        var corner = canvas.Put(Box(100, 100).At(Anchors.TopRight));
        canvas.EnsureLayout();
        // Places of elements on the screen are pixels.
        Assert.Equal(width - (50 * canvas.PixelsPerUnit), corner.Transform.Position.X, 0.1f);
        Assert.Equal(height - (50 * canvas.PixelsPerUnit), corner.Transform.Position.Y, 0.1f);
        // Takes 40 pixels from the top. The scale is read again after the step, because it may
        // have to fall for 1920 units to fit into the height that remains.
        UiInput.SafeArea = (0, 40, 0, 0);
        app.Step();
        Assert.Equal(height - 40 - (50 * canvas.PixelsPerUnit), corner.Transform.Position.Y, 0.1f);
        Assert.True(canvas.Size.Y - canvas.Padding.Vertical >= 1919.9f);
    }

    [Fact]
    public void A_screen_canvas_stands_on_the_screen_whatever_it_belongs_to()
    {
        var raft = new SceneObject("raft")
        {
            Transform =
            {
                LocalPosition = new(5, 0, 5),
                LocalScale = new(2),
                LocalAngles = new(0, 90, 0),
            },
        };
        // The parent is moved, doubled in size and turned, so anything inherited from it would
        // show in the positions or the scale below.
        canvas.Transform.SetParent(raft.Transform);
        // Put returns the element that was put in, so this nests a box in a second canvas within a
        // box of the first.
        var inner = canvas.Put(Box(10, 10)).Put(Make<Canvas>()).Put(Box(10, 10));
        app.Step();
        // Only the parent moves here, after the canvas has already been placed once; the canvas
        // must still be back on the screen after the next step.
        raft.Transform.LocalPosition = Vector3.Zero;
        app.Step();
        var middle = new Vector3(app.Window.Size / 2, 0);
        Assert.True(Vector3.Distance(middle, canvas.Transform.Position) < 0.01f);
        Assert.True(Vector3.Distance(middle, inner.Transform.Position) < 0.01f);
        // Neither the raft's scale of 2 nor the outer canvas may multiply the scale of the inner
        // one.
        Assert.Equal(canvas.PixelsPerUnit, inner.Transform.Scale.X, 0.001f);
    }

    [Fact]
    public void Motion_survives_a_new_layout_and_a_new_parent()
    {
        var row = canvas.Put(Row(Box(50, 50), Box(50, 50).Out(out var moved)).Sized(400, 200));
        app.Step();
        // Position is an offset from the place the layout gives, so the new gap may move the
        // element sideways but must leave these 30 units alone.
        moved.Position += new Vector2(0, 30);
        row.Gap = 10;
        app.Step();
        Assert.Equal(new Vector2(0, 30), moved.Position);
        // From the left edge at -200, the first box and the gap take 50 + 10 = 60, and half of the
        // second box is 25: -115.
        Assert.Equal(-200 + 60 + 25, moved.Transform.LocalPosition.X);

        var place = moved.Transform.Position;
        // Changing the parent changes what the local position is measured from, yet the place on
        // the screen must stay exactly the same after the next layout.
        moved.Transform.SetParent(canvas.Transform);
        app.Step();
        Assert.Equal(place, moved.Transform.Position);
    }

    [Fact]
    public void Nothing_is_laid_out_or_allocated_while_nothing_changes()
    {
        canvas.Put(Column(Text("Still life"), Row(Box(10, 10), Button(Style.Green, null, Text("Press")))));
        // Lets the first layout and other work of the opening steps finish before memory is
        // counted.
        app.Step(30);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 20; i++)
            app.Host.Step(1 / 30.0);
        // The limit is an average of 256 bytes a step, 5120 in total, and not a strict zero.
        // Allocations of other threads are not counted.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 20 * 256);
    }
}

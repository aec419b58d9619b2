/*
 * Checks scrolling by code, finger and wheel, and lists that keep rows just for the entries in
 * sight. View and List build the two kinds of content in a view of 400 x 400 in the middle of a
 * 1080 x 1920 window, and step the app so that sizes are known before a test goes on. Offset grows
 * from 0 at the top, while Normalized runs the other way, from 1 at the top to 0 at the bottom.
 */
using System.Numerics;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Ui;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Tests.Ui;

public sealed class ScrollTests : IDisposable
{
    private static readonly Vector2 middle = new(540, 960);

    private readonly HeadlessApp app = new();
    private readonly Canvas canvas = Make<Canvas>();

    public ScrollTests() => app.Window.Size = new Vector2(1080, 1920);

    public void Dispose() => app.Dispose();

    /// <summary>
    /// With the usual content of 1000 in a height of 400, the offset can go from 0 to 600.
    /// </summary>
    private ScrollView View(float content = 1000)
    {
        var view = canvas.Put(Scroll(Make<UiElement>("tall").High(content)).Sized(400, 400));
        app.Step();
        return view;
    }

    /// <summary>
    /// The offset is (1 - place) times what the content has beyond the view. For 0.123 that is
    /// 0.877 * 600 = 526.2, and after growing to 1400 it is 0.877 * 1000 = 877. The place is
    /// compared without tolerance, so it must not drift by being worked out again from the offset.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(0.123f)]
    [InlineData(1)]
    public void A_place_reads_back_as_it_was_set_also_after_the_content_grew(float place)
    {
        var view = View();
        view.Normalized = new Vector2(0, place);
        Assert.Equal(place, view.Normalized.Y);
        Assert.Equal((1 - place) * 600, view.Offset.Y, 0.01f);
        view.Find<UiElement>("tall")!.Height = 1400;
        app.Step(3);
        Assert.Equal(place, view.Normalized.Y);
        Assert.Equal((1 - place) * 1000, view.Offset.Y, 0.01f);
    }

    [Fact]
    public void Fingers_and_wheel_scroll_within_the_ends()
    {
        var view = View();
        // Dragging upwards pulls the content along, which raises the offset. The wider range after
        // the run allows the content to go on moving, but not past the end at 600.
        app.Drag(middle, middle + new Vector2(0, 150), 0.5);
        Assert.InRange(view.Offset.Y, 120, 200);
        app.Run(2);
        Assert.InRange(view.Offset.Y, 150, 600);
        app.Drag(middle, middle - new Vector2(0, 900));
        app.Run(2);
        Assert.Equal(0, view.Offset.Y, 0.5f);
        // The last drag ended at a height of 60, below the view, which spans 760 to 1160; the
        // wheel acts on what is under the pointer.
        app.MoveTo(middle);
        app.TurnWheel(-1);
        app.Run(1);
        Assert.InRange(view.Offset.Y, 100, 140);
    }

    [Fact]
    public void A_drag_on_a_button_scrolls_and_does_not_click()
    {
        var clicks = 0;
        var view = View();
        // Placed first, the button fills the top of the view, from 960 to 1160, so the drag
        // starting at 1060 begins on it.
        view.Put(Button(Style.Green, () => clicks++, Text("Buy")).High(200)).Transform.SiblingIndex = 0;
        app.Step();
        app.Drag(middle + new Vector2(0, 100), middle + new Vector2(0, 180));
        Assert.Equal(0, clicks);
        // Less than the 80 units dragged is accepted, as part of the way may pass before the drag
        // is taken as scrolling.
        Assert.True(view.Offset.Y > 40);
        // Back at the top the button is in view again, and the click shows that the earlier drag
        // was what kept it quiet.
        view.Offset = Vector2.Zero;
        app.ClickOn("Buy");
        Assert.Equal(1, clicks);
    }

    /// <summary>
    /// MakeRow makes nothing but labels, so the cast in BindRow holds. Count comes last because
    /// rows can be made and filled only with both functions in place.
    /// </summary>
    private VirtualList List(int count, Action<Label, int> bind)
    {
        var list = canvas.Put(Make<VirtualList>().Sized(400, 400));
        list.MakeRow = static () => Make<Label>();
        list.BindRow = (row, index) => bind((Label)row, index);
        list.Count = count;
        app.Step(2);
        return list;
    }

    [Fact]
    public void A_long_list_keeps_only_the_visible_rows()
    {
        // Every tenth row has a second line, so the list cannot find a row by multiplying its
        // index with one height.
        var list = List(5000, static (row, index) => row.Text = index % 10 == 0 ? $"row {index}\nsecond line" : $"row {index}");
        Assert.StartsWith("row 0\nsecond line\nrow 1\n", app.ScreenText);
        list.ScrollTo(4999);
        app.Step();
        Assert.EndsWith("row 4999", app.ScreenText);
        list.ScrollTo(2500);
        app.Step();
        Assert.StartsWith("row 2500\n", app.ScreenText);
        // However long the list, the rows that exist are about as many as fit in the view.
        Assert.InRange(list.Content.Transform.ChildCount, 5, 14);
    }

    [Fact]
    public void A_row_keeps_its_entry_and_its_pace_while_others_come_and_go()
    {
        var written = 0;
        var list = List(
            500,
            (row, index) =>
            {
                row.Text = $"row {index}\nsecond line\nthird line";
                written = written + 1;
            }
        );
        // Starting at the end makes the list meet rows above whose heights it has not measured. If
        // a wrong guess were not made up for, the rows in view would jump.
        list.ScrollTo(499);
        app.Step();
        // Upwards, where no row has told its height yet.
        for (var i = 0; i < 60; i++)
        {
            var row = list.Content.Transform.GetChild(1);
            var text = row.Object.Get<Label>()!.Text;
            var place = row.Position.Y;
            // A smaller offset moves the content down by 20, so the followed row must sink by just
            // that much and keep its text.
            list.Offset -= new Vector2(0, 20);
            written = 0;
            app.Step();
            Assert.Equal(text, row.Object.Get<Label>()!.Text);
            Assert.Equal(place - 20, row.Position.Y, 0.1f);
            // At most one row is written in a step: the one that comes into view.
            Assert.InRange(written, 0, 1);
        }
    }

    [Fact]
    public void Entries_that_took_the_place_of_others_are_written()
    {
        var entries = "old";
        var list = List(3, (row, index) => row.Text = $"{entries} {index}");
        // Shrinking and growing happen without a step between them. The count ends at 3 as before,
        // yet entries 1 and 2 are new and must be written again, while entry 0 stayed and keeps
        // its old text.
        list.Count = 1;
        entries = "new";
        list.Count = 3;
        app.Step();
        Assert.Equal("old 0\nnew 1\nnew 2", app.ScreenText);
        // Refresh writes the entries again at once; no step follows before the text is read.
        list.Refresh();
        Assert.Equal("new 0\nnew 1\nnew 2", app.ScreenText);
    }
}

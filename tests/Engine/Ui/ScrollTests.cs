using System.Numerics;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Ui;
using static Driftrow.Engine.Ui.Building;

namespace Driftrow.Tests.Ui;

public sealed class ScrollTests : IDisposable
{
    private static readonly Vector2 Middle = new(540, 960);

    private readonly HeadlessApp app = new();
    private readonly Canvas canvas = Make<Canvas>();

    public ScrollTests() => app.Window.Size = new Vector2(1080, 1920);

    public void Dispose() => app.Dispose();

    private ScrollView View(float content = 1000)
    {
        var view = canvas.Put(Scroll(Make<UiElement>("tall").High(content)).Sized(400, 400));
        app.Step();
        return view;
    }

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
        app.Drag(Middle, Middle + new Vector2(0, 150), 0.5);
        Assert.InRange(view.Offset.Y, 120, 200);
        app.Run(2);
        Assert.InRange(view.Offset.Y, 150, 600);
        app.Drag(Middle, Middle - new Vector2(0, 900));
        app.Run(2);
        Assert.Equal(0, view.Offset.Y, 0.5f);
        app.MoveTo(Middle);
        app.TurnWheel(-1);
        app.Run(1);
        Assert.InRange(view.Offset.Y, 100, 140);
    }

    [Fact]
    public void A_drag_on_a_button_scrolls_and_does_not_click()
    {
        var clicks = 0;
        var view = View();
        view.Put(Button(Style.Green, () => clicks++, Text("Buy")).High(200)).Transform.SiblingIndex = 0;
        app.Step();
        app.Drag(Middle + new Vector2(0, 100), Middle + new Vector2(0, 180));
        Assert.Equal(0, clicks);
        Assert.True(view.Offset.Y > 40);
        view.Offset = Vector2.Zero;
        app.ClickOn("Buy");
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void A_long_list_keeps_only_the_visible_rows()
    {
        var list = canvas.Put(Make<VirtualList>().Sized(400, 400));
        var made = 0;
        list.MakeRow = () =>
        {
            made++;
            return Make<Label>();
        };
        list.BindRow = (row, index) => ((Label)row).Text = index % 10 == 0 ? $"row {index}\nsecond line" : $"row {index}";
        list.Count = 5000;
        app.Step(2);
        Assert.StartsWith("row 0\nsecond line\nrow 1\n", app.ScreenText);
        list.ScrollTo(4999);
        app.Step();
        Assert.EndsWith("row 4999", app.ScreenText);
        list.ScrollTo(2500);
        app.Step();
        Assert.StartsWith("row 2500\n", app.ScreenText);
        Assert.InRange(made, 5, 14);
    }
}

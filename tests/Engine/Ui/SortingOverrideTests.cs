/*
 * Checks two cases where what is shown or pressed departs from the plain order of the element
 * tree: an element lifted above other canvases by a SortingOverride, and children switched on or
 * off while their parent is inactive. Each test makes its own app and disposes of it at the end.
 */
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Ui;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Tests;

public sealed class SortingOverrideTests
{
    /// <summary>
    /// The cover has order 10 and catches the pointer over the whole screen. A lift to 20 gets past
    /// it, but not without ReceivesPointer, and a lift to 5 stays beneath.
    /// </summary>
    [Theory]
    [InlineData(20, true, true)]
    [InlineData(20, false, false)]
    [InlineData(5, true, false)]
    public void A_lifted_element_is_pressed_through_lower_canvases_and_keeps_its_place(int order, bool receivesPointer, bool isPressed)
    {
        using var app = new HeadlessApp();
        var presses = 0;
        Make<Canvas>().WithChildren(Column(Text("Above"), Button(Style.Green, () => presses++, Text("Go")).Out(out var button)));
        Make<Canvas>().With(static cover => cover.SortOrder = 10).WithChildren(Stack().Filling().CatchingPointer());
        app.Step();
        var place = button.ScreenPosition;

        var lift = button.Object.Add<SortingOverride>(o =>
        {
            o.SortOrder = order;
            o.ReceivesPointer = receivesPointer;
        });
        app.Click(place);
        Assert.Equal((isPressed ? 1 : 0, place), (presses, button.ScreenPosition));

        // Without the lift the button is under the cover again, so the second click must not add
        // to the count.
        Scenes.Destroy(lift);
        app.Step();
        app.Click(place);
        Assert.Equal(isPressed ? 1 : 0, presses);
    }

    [Fact]
    public void Children_that_were_switched_while_their_panel_was_hidden_show_as_switched()
    {
        using var app = new HeadlessApp();
        Make<Canvas>().WithChildren(Stack(Stack(Text("Old").Out(out var old), Text("New").Hidden().Out(out var fresh))).Out(out var panel));
        app.Step();
        // The panel goes first, so both children are switched while nothing of them is shown; the
        // change must appear once the panel returns.
        panel.Object.SetActive(false);
        old.Object.SetActive(false);
        fresh.Object.SetActive(true);
        panel.Object.SetActive(true);
        app.Step();
        Assert.Equal("New", app.ScreenText);
    }
}

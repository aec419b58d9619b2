/*
 * Checks elements that hold a value: which changes they tell, how pointer and keys alter them, and
 * how fields, drop-downs and foldouts open and close. Listening attaches a listener that writes
 * each told value to a shared list, and Heard empties that list, runs an action and returns what
 * was told meanwhile as one string. Expectations are therefore strings such as "Ada Ad Adé", in
 * which order and number of the changes both count.
 */
using System.Numerics;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Input;
using Driftrow.Engine.Ui;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Tests.Ui;

public sealed class ValueTests : IDisposable
{
    private readonly HeadlessApp app = new();
    private readonly Canvas canvas = Make<Canvas>();
    private readonly List<string> heard = [];

    public ValueTests() => app.Window.Size = new Vector2(1080, 1920);

    public void Dispose() => app.Dispose();

    /// <summary>
    /// Clearing first keeps earlier changes out of the result; an empty string means that nothing
    /// was told.
    /// </summary>
    private string Heard(Action act)
    {
        heard.Clear();
        act();
        return string.Join(' ', heard);
    }

    /// <summary>
    /// The listener is added before the element goes on the canvas, so changes made while it is put
    /// there are heard as well.
    /// </summary>
    private T Listening<T, TValue>(T element)
        where T : ValueElement<TValue>
    {
        element.Changed.Add(v => heard.Add($"{v}"));
        return canvas.Put(element);
    }

    [Fact]
    public void Only_another_value_is_told_and_a_silent_one_never()
    {
        var slider = Listening<Slider, float>(Make<Slider>());
        slider.High = 10;
        Assert.Equal(
            "4",
            Heard(() =>
            {
                slider.Value = 4;
                slider.Value = 4;
            })
        );
        Assert.Equal(
            "10",
            Heard(() =>
            {
                // 99 is limited to 10 before it is compared, so the second attempt is no change.
                slider.Value = 99;
                slider.Value = 99;
            })
        );
        Assert.Equal("", Heard(() => slider.SetSilently(5)));
        // The silent call left the value at 5. Lowering the limit to 3 pushes it down, and that
        // counts as a change.
        Assert.Equal("3", Heard(() => slider.High = 3));
        // 7 is limited to 3, which the slider already has.
        Assert.Equal("", Heard(() => slider.Value = 7));
        var bar = Listening<ProgressBar, float>(Make<ProgressBar>());
        // The bar runs from 0 to 1, and what is not a number becomes 0 instead of being stored.
        Assert.Equal("1", Heard(() => bar.Value = 7));
        Assert.Equal("0", Heard(() => bar.Value = float.NaN));
    }

    [Fact]
    public void Players_change_values_by_pointer_and_keys()
    {
        var toggle = Listening<Toggle, bool>(Make<Toggle>("Sound").At(Anchors.Center, 0, 600));
        var slider = Listening<Slider, float>(Make<Slider>().Sized(456, 56).At(Anchors.Center, 0, 400));
        var field = Listening<TextField, string>(Make<TextField>("Name").Wide(500).At(Anchors.Center));
        app.Step();
        Assert.Equal("True", Heard(() => app.ClickOn("Sound")));
        // The slider's middle is at 960 + 400 = 1360, so a click there gives half of the range.
        Assert.Equal("0.5", Heard(() => app.Click(new Vector2(540, 1360))));
        // The slider ends at 540 + 228 = 768, so the drag leaves it well before 1000 and the value
        // stays at 1. The blank before the 1 requires that other values were told on the way.
        Assert.EndsWith(" 1", Heard(() => app.Drag(new Vector2(540, 1360), new Vector2(1000, 1360))));

        // Nothing has the focus yet, so these letters must not appear in the field.
        app.Type("lost");
        app.ClickOn("Name");
        Assert.True(field.IsFocused);
        // Text typed in one go is told once, not letter by letter.
        Assert.Equal(
            "Ada Ad Adé",
            Heard(() =>
            {
                app.Type("Ada");
                app.PressKey(Key.Backspace);
                app.Type("é");
            })
        );
        app.Click(new Vector2(20, 20));
        Assert.False(field.IsFocused);
    }

    [Fact]
    public void A_text_field_keeps_letters_whole_and_is_left_by_the_back_key_alone()
    {
        var field = canvas.Put(Make<TextField>("Name").Wide(500));
        var closed = 0;
        // Counts the moments at which the back key is seen by the rest of the game, standing in
        // for a screen that would close.
        field.Every(0, () => closed += Keys.Back ? 1 : 0);
        app.Step();
        app.ClickOn("Name");
        // The fish takes two UTF-16 characters. One step to the left must pass both, from 3 to 1,
        // and Delete must remove both, or half a letter would remain.
        app.Type("a🦈b");
        app.PressKey(Key.Left);
        app.PressKey(Key.Left);
        Assert.Equal(1, field.Caret);
        app.PressKey(Key.Delete);
        Assert.Equal("ab", field.Text);

        // The first press takes the focus from the field and is used up by that; only the second
        // reaches the counter.
        app.PressKey(Key.Escape);
        Assert.Equal((false, 0), (field.IsFocused, closed));
        app.PressKey(Key.Escape);
        Assert.Equal(1, closed);
    }

    [Fact]
    public void A_drop_down_opens_above_all_and_takes_a_choice()
    {
        var choice = Make<DropDown>("Fruit").Wide(400);
        choice.Choices = ["Apple", "Pear", "Plum"];
        Listening<DropDown, int>(choice);
        app.Step();
        app.ClickOn("Fruit");
        app.Step();
        // The value is the index of the choice, counted from 0.
        Assert.Equal("2", Heard(() => app.ClickOn("Plum")));
        Assert.Equal(("Plum", false), (choice.Choice, choice.IsOpen));
        app.ClickOn("Fruit");
        // A click outside closes the list without making a choice.
        app.Click(new Vector2(20, 20));
        Assert.False(choice.IsOpen);
        app.ClickOn("Fruit");
        Assert.True(choice.IsOpen);
        // A new window size moves everything, so an open list closes instead of staying where its
        // field used to be.
        app.Window.Size = new Vector2(1920, 1080);
        app.Step();
        Assert.False(choice.IsOpen);
    }

    [Fact]
    public void A_foldout_hides_its_inside_until_it_is_opened()
    {
        var section = Listening<Foldout, bool>(Make<Foldout>().Wide(600));
        section.Title = "Console";
        section.Put(Text("inside"));
        app.Step();
        // A closed foldout shows its title like a button, and its inside is missing from the text
        // on the screen.
        Assert.Equal("[Console]", app.ScreenText);
        Assert.Equal("True", Heard(() => app.ClickOn("Console")));
        Assert.Equal("[Console]\ninside", app.ScreenText);
        // Clearing removes what was put inside, while the title remains.
        section.Clear();
        app.Step();
        Assert.Equal("[Console]", app.ScreenText);
    }

    [Fact]
    public void Tasks_of_an_element_run_while_it_is_shown()
    {
        var label = canvas.Put(Text("x"));
        // The first tick comes at once, then one each 500 milliseconds. In 1.2 seconds that is 0,
        // 500 and 1000, with the single task at 900 before the last.
        label.Every(500, () => heard.Add("tick"));
        label.After(900, () => heard.Add("once"));
        app.Run(1.2);
        Assert.Equal("tick tick once tick", string.Join(' ', heard));
        // While the element is inactive the repeating task stays silent, although two seconds
        // would be enough for several ticks.
        label.Object.SetActive(false);
        Assert.Equal("", Heard(() => app.Run(2)));
    }
}

/*
 * Builds a row with one button per name and styles the one whose place equals Value as open. A
 * click assigns the button's place to Value; Admit limits the wanted place, and OnValueTaken
 * restyles the row through Show. Of calls Show once itself, after the buttons exist.
 */
using static Driftrow.Engine.Ui.Building;

namespace Driftrow.Widgets;

/// <summary>Names of pages side by side; the value is the place of the open one.</summary>
public sealed class Tabs : ValueElement<int>
{
    private readonly List<Button> buttons = [];

    public static Tabs Of(params ReadOnlySpan<string> names)
    {
        var tabs = Make<Tabs>().Dressed(Style.TabTrack).Padded(8).Spaced(8);
        tabs.Arrange = Arrangement.Row;
        foreach (var name in names) tabs.Add(name);
        tabs.Show();
        return tabs;
    }

    /// <summary>
    /// With three tabs, 5 becomes 2. The inner Max keeps the upper bound at 0 without buttons,
    /// since Math.Clamp throws if it is below the lower one.
    /// </summary>
    protected override int Admit(int wanted) => Math.Clamp(wanted, 0, Math.Max(0, buttons.Count - 1));

    protected override void OnValueTaken() => Show();

    private void Add(string name)
    {
        var place = buttons.Count;
        var button = Button(ButtonLook.Bare, () => Value = place, Text(name).With(t => t.Wraps = false))
            .Named(name).High(84).Sharing().Padded((12, 0)).With(b => b.MinHeight = 0);
        buttons.Add(Put(button));
    }

    private void Show()
    {
        for (var i = 0; i < buttons.Count; i++)
        {
            buttons[i].Look = i == Value ? Style.Tab : BoxLook.None;
            buttons[i].GetInChildren<Label>(includeInactive: true)!.TextLook = i == Value ? Style.OnTab : Style.Heading;
        }
    }
}

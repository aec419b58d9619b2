using Driftrow.Widgets;
using static Driftrow.Engine.Ui.Building;

namespace Driftrow.Content.Interface;

// The lower left: what the player has promised to do.
public static partial class Hud
{
    private static readonly Template quest = new("Quest", static () =>
    {
        var row = Row(
            Picture(Icons.Of("scroll"), 62),
            Column(
                Text("", Style.Subtitle).With(static t => t.Wraps = false).Out(out var title),
                Text("", Style.Subtitle with { Size = 34 }).With(static t => t.Wraps = false).Out(out var progress))).Spaced(12);
        return row.Object.Add<UIQuest>(q =>
        {
            (q.title, q.progress) = (title, progress);
            (q.uncompleteNumberColor, q.completeNumberColor) = (Color.White, Color.Hex(0xC8FF8A));
        }).Object;
    });

    private static UiElement Quests()
    {
        var rows = Column().Named("Quests").Spaced(14).Aligned(Spread.End, Align.Start).At(Anchors.BottomLeft, Edge, Edge);
        rows.Object.Add<UIQuestList>(l => l.list = new ListRows<UIQuest>(quest, rows.Transform));
        rows.Object.Add<MakesRoom>();
        return rows;
    }
}

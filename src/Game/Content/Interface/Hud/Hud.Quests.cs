/*
 * Builds the bottom-left quest list of the HUD. Quests creates a column and gives UIQuestList a
 * list that pairs the questRow template with that column. The template builds a pill with icon,
 * title and progress, and connects them to a UIQuest.
 */
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.Interface;

// The bottom left of the HUD: the accepted quests.
public static partial class Hud
{
    private static readonly Template questRow = new(
        "Quest",
        static () =>
        {
            var row = Row(
                    Picture(null, 80).Out(out var icon),
                    Column(
                        Text("", Style.Small).With(static t => t.Wraps = false).Out(out var title),
                        Text("", Style.Heading).With(static t => t.Wraps = false).Out(out var progress)
                    )
                )
                .WithLook(Style.Pill)
                .Padded((20, 6, 40, 8))
                .Spaced(12);
            return row
                .Object.Add<UIQuest>(q =>
                {
                    q.icon = icon;
                    q.title = title;
                    q.progress = progress;
                    q.uncompleteNumberColor = Style.Ink;
                    q.completeNumberColor = Style.Good;
                })
                .Object;
        }
    );

    private static UiElement Quests()
    {
        var rows = Column().Named("Quests").Spaced(14).Aligned(Justify.End, Align.Start).At(Anchors.BottomLeft, EdgeMargin, EdgeMargin);
        rows.Object.Add<UIQuestList>(l => l.list = new ListRows<UIQuest>(questRow, rows.Transform));
        // Must be on the column's own object, because it looks up the UiElement there in each
        // frame to change its alpha and block input while a screen hides the HUD.
        rows.Object.Add<HideWhileScreenOpen>();
        return rows;
    }
}

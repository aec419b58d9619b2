/*
 * Turns a list of achievements into a window with a count of the unlocked ones above a scrolling
 * column of cards. Build reads the list once, so a screen that is already built doesn't follow
 * later progress. Cards keep the order of the list, and an empty list gives "0 of 0 unlocked"
 * above an empty column.
 */
using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;
using static Driftrow.Widgets.Widget;

namespace Driftrow.Content.Interface;

/// <summary>The screen that lists the game service's achievements, each with its progress. The caller closes it.</summary>
public sealed class AchievementsScreen : UIBaseScreen
{
    private const int SortOrder = 180;
    private const float MaxListHeight = 1250;

    /// <summary>Builds the screen, initially hidden.</summary>
    /// <param name="achievements">The achievements, each with its progress from 0 to 100.</param>
    /// <param name="closed">Called by the close button and the back key.</param>
    public static AchievementsScreen Build(IReadOnlyList<(string Name, string Description, double Percent)> achievements, Action closed)
    {
        var cards = Column([.. achievements.Select(a => Card(a.Name, a.Description, a.Percent))]).Spaced(16).Padded((4, 4, 4, 16));
        // The count uses the same limit of 100 percent as Card does for its trophy, so the two
        // must change together.
        var window = RibbonPanel(
            "Achievements",
            Text($"{achievements.Count(a => a.Percent >= 100)} of {achievements.Count} unlocked", Style.Heading, TextAlign.Center),
            Scroll(cards).With(list => list.MaxHeight = MaxListHeight)
        );
        var screen = ScreenFrame.Of<AchievementsScreen>("Achievements", window.WithChildren(CloseButton(closed)).Wide(940));
        screen.Get<Canvas>()!.AsSystemView(SortOrder);
        return screen;
    }

    private static UiElement Card(string name, string description, double percent)
    {
        var isUnlocked = percent >= 100;
        // The larger radius applies only to the locked look, since "with" binds more tightly than
        // the conditional operator.
        var medal = Stack(Picture(Icons.Of(isUnlocked ? "trophy" : "lock"), 104).At(Anchors.Center))
            .WithLook(isUnlocked ? Style.SunnyTile : Style.SwitchOff with { Radius = 32 })
            .Sized(156, 156);
        // Rounding down keeps a locked achievement from showing 100%: 99.6 fills the bar to 0.996
        // and reads "99%".
        var progress = Row(
            Make<ProgressBar>().With(bar => bar.Value = (float)percent / 100).EqualWidth(),
            Text(
                    isUnlocked ? "Done" : $"{Math.Floor(percent)}%",
                    Style.Body with
                    {
                        Color = isUnlocked ? Style.Good : Style.Ink,
                    },
                    TextAlign.Right
                )
                .Wide(100)
        );
        var texts = Column(
            Text(name, Style.Heading),
            Text(description, Style.Body with { Color = Style.InkSoft }),
            progress.Spaced(12).WithMargin((0, 6, 0, 0))
        );
        return Row(medal, texts.EqualWidth().Spaced(2)).WithLook(Style.Card).Padded((28, 22)).Spaced(28);
    }
}

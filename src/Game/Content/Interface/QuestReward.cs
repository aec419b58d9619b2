/*
 * Builds the reward screen: a ribbon panel with a sunburst, an icon, an amount, a kind and one
 * button. The display is left to a UIReward component on the panel, which gets the labels and
 * icons and is reached through the screen's rewardDisplay.
 */
using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;
using static Driftrow.Widgets.Widget;

namespace Driftrow.Content.Interface;

/// <summary>The screen that shows a quest's reward. It closes only by collecting the reward.</summary>
public static class QuestReward
{
    /// <summary>
    /// The order passed to ScreenFrame, higher than its default so that the reward covers other
    /// screens.
    /// </summary>
    private const int AboveScreens = 20;

    private static readonly TextLook amountLook = Style.Title with { Size = 104 };

    public static UIQuestRewardScreen Build()
    {
        UIQuestRewardScreen? screen = null;
        var window = RibbonPanel(
                "Quest complete!",
                Sunburst
                    .BuildPanel(760)
                    .High(470)
                    .WithChildren(
                        Column(
                                Picture(null, 260).Out(out var icon),
                                Text("", amountLook, TextAlign.Center).Out(out var amount),
                                Text("", Style.Subtitle, TextAlign.Center).Out(out var kind)
                            )
                            .Aligned(Justify.Center, Align.Center)
                            .Filling()
                    ),
                TextButton("Collect", Style.Green, () => screen!.OnClickCollect(), "gift").Out(out var collect)
            )
            .Wide(720);
        screen = ScreenFrame.Of<UIQuestRewardScreen>("Quest Reward", window, AboveScreens);
        // The back button is the collect button, so going back also collects and the reward cannot
        // be skipped.
        screen.backButton = collect;
        screen.rewardDisplay = window.Object.Add<UIReward>(r =>
        {
            r.moneyIcon = Icons.Of("moneybag");
            r.lootIcon = icon;
            r.lootType = kind;
            r.lootAmount = amount;
        });
        return screen;
    }
}

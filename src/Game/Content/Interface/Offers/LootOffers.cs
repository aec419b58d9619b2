/*
 * Builds the two loot offers and the offline earnings screen on top of OfferFrame. Each method
 * lays out the panel with empty labels, wraps it in a screen and then hands over the labels, icons
 * and buttons, which the screen class fills. The handlers use the screen variable, which is set
 * only after the buttons exist, so no button may be clicked during building.
 */
using Driftrow.Widgets;
using static Driftrow.Content.Interface.OfferFrame;
using static Driftrow.Engine.Ui.UiBuilder;
using static Driftrow.Widgets.Widget;

namespace Driftrow.Content.Interface;

/// <summary>The offer screens of loot animals and of offline earnings.</summary>
public static class LootOffers
{
    private static readonly TextLook amountLook = Style.Number with { Size = 96, Color = Style.Good };

    /// <summary>
    /// The portrait's image is kept as lootIcon because the screen can swap it, with moneyIcon as
    /// the picture for coins. The money bag set here is only the initial picture.
    /// </summary>
    public static UILootScreen Loot()
    {
        UILootScreen? screen = null;
        var no = DeclineButton("No thanks", () => screen!.OnClickNoThanks());
        var yes = VideoButton("GET LOOT", () => screen!.OnClickGetLoot(), out var videoIcon);
        var panel = Of(
                "Loot",
                Portrait("moneybag", out var icon),
                [Text("", Style.Heading).Out(out var type), Text("", amountLook).Out(out var amount)],
                no,
                yes
            )
            .AtBottom();
        screen = BuildScreen<UILootScreen>("Loot Screen", panel, no, Backdrop.Clear);
        screen.title = TitleOf(panel);
        screen.lootType = type;
        screen.lootAmount = amount;
        screen.lootIcon = icon;
        screen.moneyIcon = Icons.Of("moneybag");
        screen.adIcon = videoIcon;
        screen.Collect = yes;
        screen.NoThanks = no;
        return screen;
    }

    /// <summary>
    /// The rows run from the original reward through description and multiplier to the new reward,
    /// which uses the larger look. The screen must fill all four values, since each label starts
    /// empty.
    /// </summary>
    public static UILootScreenAlt AltLoot()
    {
        UILootScreenAlt? screen = null;
        var no = DeclineButton("Keep it", () => screen!.OnClickClose());
        var yes = VideoButton("GET LOOT", () => screen!.OnClickGetLoot(), out var videoIcon);
        var panel = Of(
                "Lucky Find",
                Portrait("moneybag", out _),
                [
                    Row(Picture(Icons.Of("coin"), 64), Text("", Style.Number).Out(out var original)).Spaced(12),
                    Text("", Style.Body).Out(out var description),
                    Text("", Style.Heading).Out(out var times),
                    Row(Picture(Icons.Of("coin"), 84), Text("", amountLook).Out(out var better)).Spaced(12),
                ],
                no,
                yes
            )
            .AtBottom();
        screen = BuildScreen<UILootScreenAlt>("Other Loot Screen", panel, no, Backdrop.Clear);
        screen.title = TitleOf(panel);
        screen.description = description;
        screen.multiplierAmountText = times;
        screen.originalRewardText = original;
        screen.newRewardText = better;
        screen.Collect = yes;
        screen.noThanks = no;
        screen.adIcon = videoIcon;
        return screen;
    }

    /// <summary>
    /// The sum and the spinner are separate rows, and the screen receives both row objects. It can
    /// thus show one in place of the other, with the coin picture going along with its number.
    /// </summary>
    public static UIOfflineEarnings Offline()
    {
        UIOfflineEarnings? screen = null;
        var sell = VideoButton("Sell for double", () => screen!.OnClickSell(), out var videoIcon);
        var spinner = Picture(Icons.Of("gear"), 110).With(static p => p.Object.Add<Rotate>(static r => r.rotationsPerSecond = 120));
        var panel = Of(
                "Welcome back!",
                Portrait("moneybag", out _),
                [
                    Text("Your helpers filled the barns. A merchant offers twice the price for everything!"),
                    Row(Picture(Icons.Of("coin"), 96), Text("", amountLook).Out(out var money)).Spaced(14).Out(out var sum),
                    Row(spinner).Out(out var waiting),
                ],
                sell
            )
            .WithChildren(CloseButton(() => screen!.Hide()));
        // Passing null keeps the back button that ScreenFrame has set, if any. The sale is the
        // only button in the row, and leaving without it goes through the close button.
        screen = BuildScreen<UIOfflineEarnings>("Offline Earnings", panel, null);
        screen.loadingSpinner = waiting.Object;
        screen.moneyObject = sum.Object;
        screen.moneyLabel = money;
        screen.sellButton = sell;
        screen.rvIcon = videoIcon.Object;
        return screen;
    }
}

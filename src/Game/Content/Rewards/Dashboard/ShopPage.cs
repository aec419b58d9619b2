/*
 * Builds the page of raffles and prizes: a heading with an "Earn more" button above a grid of
 * cards. Build puts three list components on the grid's object, and gives the shop list the
 * template whose factory is Card. Card creates the KyrraUIShopItem first and passes it to helper
 * methods, which build one section each and store the parts in the item's fields. A card carries
 * the parts for a prize and for a raffle at once, stacked in the same places, so one template
 * serves both.
 */
using Driftrow.Content.Interface;
using Driftrow.Widgets;
using KyrraSDK.UI;
using static Driftrow.Content.Rewards.DashboardScreen;
using static Driftrow.Content.Rewards.RewardsWidget;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.Rewards;

/// <summary>The dashboard's page of raffles and prizes.</summary>
internal static class ShopPage
{
    /// <summary>
    /// Used both for the grid's columns and for the limit on the price chip in Showcase, so that
    /// the two change together.
    /// </summary>
    private const float CardWidth = 456;

    private static readonly Template card = new("Prize", Card);

    public static UiElement Build()
    {
        var cards = CardGrid(CardWidth, 500, 20).Named("Prizes");
        cards.Object.Add<KyrraUIShopList>(list => list.shopItemTemplate = card);
        cards.Object.Add<InstantPrizeList>();
        cards.Object.Add<RaffleRewardList>();
        var earnMore = SmallButton("Earn more", Style.Yellow, static () => UrlHandler.HandleUrl(EarnLink), "moneybag").Wide(350);
        return Page(Row(Heading("gift", "Raffles and prizes").EqualWidth(), earnMore), cards);
    }

    private static SceneObject Card()
    {
        var nameLook = Style.Heading with { Size = 42 };
        var names = Stack(
                Line("", nameLook, TextAlign.Center).Filling().Out(out var prizeName),
                Line("", nameLook, TextAlign.Center).Filling().Out(out var raffleName)
            )
            .High(52)
            .Clipping();
        // The component has to exist before the sections, since the helpers write to its fields.
        // The column is therefore created empty and gets its children afterwards, through the
        // UiElement found on the same object.
        var item = Column().Named("Prize").WithLook(Style.Card).Padded(18).Spaced(10).Object.Add<KyrraUIShopItem>();
        item.productName = prizeName;
        item.productNameRaffle = raffleName;
        item.Get<UiElement>()!.WithChildren(Showcase(item), names, Progress(item), Buttons(item), SoldOut(item));
        return item.Object;
    }

    /// <summary>
    /// Layers the picture area from back to front: rays, stars, prize picture, price. The area has
    /// no height of its own and grows into what the card's fixed-height sections leave.
    /// </summary>
    private static UiElement Showcase(KyrraUIShopItem item)
    {
        // The burst is built 520 wide, which is more than the card, and is clipped to the area.
        var rays = Stack(Sunburst.Build(520)).Filling(6).Clipping();
        var stars = Stack(
                Star(number: 0, size: 48, x: -140, y: 56),
                Star(number: 1, size: 36, x: 128, y: 72),
                Star(number: 2, size: 32, x: -116, y: -60)
            )
            .Named("Stars")
            .Filling()
            .WithAnimator(RewardsAnimations.Twinkle);
        var price = Widget
            .Chip(Icons.Of("gem"), "", out _, out var priceText)
            .At(Anchors.BottomRight, -8, 10)
            .With(static chip => chip.MaxWidth = CardWidth - 60);
        item.icon = RemoteImage(184);
        item.starburst = rays.Object;
        item.effects = stars.Object;
        item.price = [priceText];
        return Stack(rays, stars, item.icon, price).High(0).Growing().WithLook(RewardsStyle.Sky with { Radius = 28 });
    }

    private static UiElement Star(int number, float size, float x, float y) =>
        Picture(Icons.Of("star"), size).Named($"Star {number}").At(Anchors.Center, x, y);

    /// <summary>Builds a prize's deposit bar and the "Raffle" label that replaces it on a raffle's card.</summary>
    private static UiElement Progress(KyrraUIShopItem item)
    {
        item.depositedText = Line("", Style.Body with { Size = 32 }, TextAlign.Center).Filling();
        // The amount is a child of the bar and fills it, so the text lies on top of the bar and
        // disappears with it.
        item.depositedSlider = Make<ProgressBar>("Deposited").High(46).Filling().WithChildren(item.depositedText);
        var mark = Stack(Line("Raffle", Style.Ribbon with { Size = 34 }))
            .Named("Raffle")
            .WithLook(Style.Coral with { BorderWidth = 0, ShadowColor = default })
            .Sized(200, 46);
        item.raffleLabel = mark.Object;
        return Stack(item.depositedSlider, mark).High(46);
    }

    /// <summary>
    /// Stacks two button groups in one space 100 high, one for prizes and one for raffles. Neither
    /// is hidden here; the item gets both group objects to switch between. Within the raffle group
    /// the "Not enough QRIX" plate comes after the button and fills the same space, so it covers
    /// the button when shown.
    /// </summary>
    private static UiElement Buttons(KyrraUIShopItem item)
    {
        item.buyButton = SmallButton("Buy", Style.Green).Filling();
        item.depositButton = SmallButton("Deposit", Style.Blue).Filling();
        item.buyRaffleButton = SmallButton("Enter", Style.Green).Filling();
        var unaffordable = Stack(Line("Not enough QRIX", Style.Body with { Color = Style.InkSoft }))
            .WithLook(RewardsStyle.Recessed)
            .Filling();
        var forPrize = Stack(item.buyButton, Stack(item.depositButton).Filling()).Filling();
        var forRaffle = Stack(item.buyRaffleButton, unaffordable).Filling();
        item.buttonLayout = forPrize.Object;
        item.raffleLayout = forRaffle.Object;
        item.unaffordableRaffle = unaffordable.Object;
        return Stack(forPrize, forRaffle).High(100);
    }

    private static UiElement SoldOut(KyrraUIShopItem item)
    {
        var stamp = Stack(Line("Sold out", Style.OnBadge with { Size = 48 }))
            .WithLook(Style.Badge)
            .Sized(300, 84)
            .At(Anchors.Bottom, 0, 28);
        stamp.Transform.LocalAngles = new Vector3(0, 0, 4);
        // Hidden from the start, and filling the card so that it dims the other sections. The
        // stamp is its child and therefore needs no switching of its own.
        var overlay = Stack(stamp).Named("Sold Out").WithLook(RewardsStyle.Dimmed).Filling().Hidden();
        item.outOfStockOverlay = overlay.Object;
        return overlay;
    }
}

/*
 * Puts together the streak, the piggy bank and the promotion, and gives their parts to the SDK's
 * components. Streak sets up the grid and its three components, which create day cards from the
 * DayCard template. DayCard holds the layers for a day's states and passes them to
 * DailyRewardItem. Banner works in two steps, since its component belongs on the page, which does
 * not exist until the banner has been passed to it.
 */
using Driftrow.Widgets;
using KyrraSDK.UI;
using static Driftrow.Content.Rewards.DashboardScreen;
using static Driftrow.Content.Rewards.RewardsWidget;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.Rewards;

/// <summary>The first page of the dashboard: the daily streak, the piggy bank and the banner of another game.</summary>
internal static class QuestsPage
{
    private static readonly Template dayCard = new("Streak Day", DayCard);
    private static readonly BoxLook countdown = Style.Knob with { Fill = Style.Deep, Highlight = 0 };

    public static UiElement Build()
    {
        // The banner's out variable is set while the arguments are evaluated, so the setup is
        // ready for the next statement, once the page exists.
        var page = Page(Heading("lightning", "Daily streak"), Streak(), PiggyWidget.Build(), Banner(out var promotion));
        // The promotion component goes on the page and not on the banner, because the banner
        // starts hidden and is the panel that the component controls.
        page.Object.Add(promotion);
        return page;
    }

    private static UiElement Streak()
    {
        // The minimum height equals that of one card, so the grid keeps the space of a row even
        // while it has no cards.
        var days = CardGrid(cardWidth: 220, cardHeight: 250, gap: 16).Named("Streak").With(static grid => grid.MinHeight = 250);
        // Both data components are added before KyrraUIDailyStreak, which takes references to
        // them. All three share the grid's object.
        var coming = days.Object.Add<KyrraUIDailyStreakAll>();
        var history = days.Object.Add<KyrraUiDailyStreakHistory>();
        days.Object.Add<KyrraUIDailyStreak>(streak =>
        {
            streak.dayItemTemplate = dayCard;
            streak.layout = days;
            streak.allData = coming;
            streak.historyData = history;
        });
        return days;
    }

    private static SceneObject DayCard()
    {
        // The claim button has a fixed height of 80, so its minimum height is lowered to the same
        // value.
        var claim = SmallButton("Claim", Style.Green)
            .Wide(188)
            .At(Anchors.Bottom, 0, -24)
            .WithAnimator(RewardsAnimations.Pulse)
            .With(static b => b.MinHeight = 80);
        // The countdown, the claim button and the tick sit at the bottom, where the padlock is
        // too. The padlock is not handed to DailyRewardItem, so it belongs to the card in every
        // state and the others are laid over its place. The negative offsets let these parts hang
        // over the card's lower edge, and the bottom margin of 20 keeps room for them within the
        // cell's 250.
        var card = Column(
                Picture(Icons.Of("lock"), 44).At(Anchors.Bottom, 0, 12).With(static padlock => padlock.Alpha = 0.45f),
                Stack(claim).Named("Available").WithLook(RewardsStyle.Highlight).Filling().Out(out var available),
                Line("", Style.Body with { Color = Style.InkSoft }, TextAlign.Center).Out(out var day),
                Row(Picture(null, 92).Out(out var icon), Line("", Style.Heading with { Size = 52 }).Out(out var amount))
                    .Aligned(Justify.Center)
                    .Spaced(4)
                    .High(104),
                Line("", Style.Body with { Color = Color.White }, TextAlign.Center)
                    .WithLook(countdown)
                    .Sized(188, 68)
                    .At(Anchors.Bottom, 0, -10)
                    .Hidden()
                    .Out(out var time),
                Stack(Tick(76).At(Anchors.Bottom, 0, -14)).Named("Claimed").WithLook(RewardsStyle.Dimmed).Filling().Out(out var claimed),
                Stack(LoadingWheel(110, Style.Deep))
                    .Named("Claiming")
                    .WithLook(RewardsStyle.Dimmed with { Fill = Style.Cream.WithAlpha(0.85f) })
                    .Filling()
                    .Out(out var loading)
            )
            .Named("Streak Day")
            .WithLook(Style.Card)
            .Padded((10, 14, 10, 0))
            .WithMargin((0, 0, 0, 20));
        return card
            .Object.Add<DailyRewardItem>(item =>
            {
                // The component takes lists of labels and icons, so the card's single day, amount
                // and icon are each wrapped in a list of one.
                item.dayText = [day];
                item.amountText = [amount];
                item.icon = [icon];
                item.timeText = time;
                item.claimButton = claim;
                item.claimedOverlay = claimed.Object;
                item.availableOverlay = available.Object;
                // This cover uses a nearly opaque cream fill instead of the plain dimmed look, so
                // the day's content barely shows behind the wheel.
                item.loadingOverlay = loading.Object;
                item.gemIcons =
                [
                    new(Icons.Of("gem"), 0),
                    new(Icons.Of("purse"), 30),
                    new(Icons.Of("moneybag"), 75),
                    new(Icons.Of("gift"), 150),
                ];
            })
            .Object;
    }

    /// <summary>
    /// Returns the hidden banner and, through setup, the assignments for a component that the
    /// caller adds later. The callback captures the banner, picture and play button, so these need
    /// no fields.
    /// </summary>
    private static UiElement Banner(out Action<KyrraUICrossPromo> setup)
    {
        var play = SmallButton("Play", Style.Green).Wide(260).At(Anchors.BottomRight, -120, 12);
        var picture = Make<RawImage>("Animation").Sized(880, 300);
        var banner = Stack(picture, play)
            .Named("Promotion")
            .WithLook(Style.Card)
            .Padded(20)
            .With(static b => b.AlignSelf = Align.Center)
            .Hidden();
        setup = promotion =>
        {
            promotion.panel = banner.Object;
            promotion.gifDisplay = picture;
            promotion.playButton = play;
        };
        return banner;
    }
}

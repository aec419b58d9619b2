/*
 * Builds one screen per game event, mostly with the shared offer layout of OfferFrame. Each method
 * creates the buttons, then the panel around them, then the screen, and last assigns the labels
 * and buttons that the screen updates itself. The click handlers capture the screen variable
 * before it has a value, so they rely on BuildScreen having returned before the first click. Texts
 * created empty get their content from the screen class. Two methods also need the island manager,
 * which they pass on to the screen.
 */
using Driftrow.Widgets;
using static Driftrow.Content.Interface.OfferFrame;
using static Driftrow.Engine.Ui.UiBuilder;
using static Driftrow.Widgets.Widget;

namespace Driftrow.Content.Interface;

/// <summary>The offer screens of game events: boosts, the tidal wave, the bonus island, prestige and new helpers.</summary>
public static class EventOffers
{
    /// <summary>
    /// The panel sits at the bottom and the backdrop is clear, which leaves the world in view. The
    /// decline button doubles as the screen's back button.
    /// </summary>
    public static UIGoldenToolScreen GoldenTool()
    {
        UIGoldenToolScreen? screen = null;
        var no = DeclineButton("No thanks", () => screen!.OnClickNoThanks());
        var yes = VideoButton("Collect", () => screen!.OnClickGetLoot(), out _);
        var panel = Of(
                "Golden Harvest",
                Portrait("harvest", out _),
                [Text("", Style.Heading).Out(out var description), Row(Chip(Icons.Of("clock"), "", out _, out var time))],
                no,
                yes
            )
            .AtBottom();
        screen = BuildScreen<UIGoldenToolScreen>("Golden Tool", panel, no, Backdrop.Clear);
        // The ribbon panel does not hand out its title label, so TitleOf looks it up by name. The
        // screen can then replace "Golden Harvest".
        screen.title = TitleOf(panel);
        screen.description = description;
        screen.time = time;
        screen.collectButton = yes;
        return screen;
    }

    /// <summary>
    /// This offer has no backdrop at all. The bar and the label beside it go to the screen as
    /// timeSlider and timeToAddText, while the sentence with the income factor is composed here
    /// once and does not follow later changes.
    /// </summary>
    public static UIMoraleBoost Morale()
    {
        UIMoraleBoost? screen = null;
        var no = DeclineButton("Later", () => screen!.OnClickNo());
        var yes = VideoButton("Cheers!", () => screen!.OnClickDoIt(), out _);
        var panel = Of(
                "Happy Customers",
                Portrait("party", out _),
                [
                    Text($"Happy customers pay {BoostTable.IncomeFactor} times as much.", Style.Heading),
                    Row(
                            Make<ProgressBar>("Time").Growing().Out(out var bar),
                            Text("", Style.Heading).With(static t => t.Wraps = false).Out(out var more)
                        )
                        .Spaced(20),
                ],
                no,
                yes
            )
            .AtBottom();
        screen = BuildScreen<UIMoraleBoost>("Morale Boost", panel, no, Backdrop.None);
        screen.doItButton = yes;
        screen.timeSlider = bar;
        screen.timeToAddText = more;
        return screen;
    }

    /// <summary>
    /// Without AtBottom and with the default shade, this offer takes the usual place of a panel.
    /// The screen gets the object of the video icon and not the image, so it can switch the icon as
    /// a whole.
    /// </summary>
    public static UITidalWave TidalWave()
    {
        UITidalWave? screen = null;
        var no = DeclineButton("No thanks", () => screen!.OnClickClose());
        var yes = VideoButton("Bring it on", () => screen!.OnClickDoIt(), out var videoIcon);
        var panel = Of(
            "Tidal Wave",
            Portrait("wave", out _),
            [Text("A big wave is coming. It refills every tree, field and fishing spot!", Style.Heading)],
            no,
            yes
        );
        screen = BuildScreen<UITidalWave>("Tidal Wave", panel, no);
        screen.rvIcon = videoIcon.Object;
        return screen;
    }

    /// <summary>
    /// Accepting calls GoToIsland on the screen, which is why it needs the island manager.
    /// Declining only hides the screen.
    /// </summary>
    public static UIVIPOffer BonusIsland(VIPIslandManager island)
    {
        UIVIPOffer? screen = null;
        var no = DeclineButton("Not now", () => screen!.Hide());
        var yes = TextButton("Set sail", Style.Green, () => screen!.GoToIsland());
        var panel = Of(
            "Bonus Island",
            Portrait("island", out _),
            [Text("An island full of coins lies ahead. Gather what you can before the tide returns!", Style.Heading)],
            no,
            yes
        );
        screen = BuildScreen<UIVIPOffer>("Bonus Island Offer", panel, no);
        screen.islandManager = island;
        return screen;
    }

    /// <summary>
    /// There is no decline button here: "Take it" runs OnClickNoThanks and is also the back button,
    /// so going back follows the same path as taking the plain reward.
    /// </summary>
    public static UIVipLevelEnd BonusIslandEnd(VIPIslandManager island)
    {
        UIVipLevelEnd? screen = null;
        var take = TextButton("Take it", Style.Green, () => screen!.OnClickNoThanks());
        var more = VideoButton("x3", () => screen!.OnClickGetX3(), out _);
        var panel = Of(
            "What a haul!",
            Portrait("moneybag", out _),
            [Text("You collected", Style.Heading), Text("", Style.Number with { Size = 96, Color = Style.Good }).Out(out var reward)],
            take,
            more
        );
        screen = BuildScreen<UIVipLevelEnd>("Bonus Island End", panel, take);
        screen.reward = reward;
        screen.GetX3Button = more;
        screen.islandManager = island;
        return screen;
    }

    /// <summary>
    /// The small print lists what is lost and what is kept. It is fixed text, so it must be changed
    /// together with the rules of a prestige reset.
    /// </summary>
    public static UIPrestige Prestige()
    {
        UIPrestige? screen = null;
        var no = DeclineButton("Stay", () => screen!.Hide());
        var yes = TextButton("Start fresh", Style.Green, () => screen!.OnClickPrestige());
        var panel = Of(
            "New Horizons",
            Portrait("crown", out _),
            [
                Text("", Style.Heading).Out(out var description),
                Text("Coins, goods, market upgrades, tiles and helpers stay behind. You keep your skins, recipes and boosts.", Style.Small),
            ],
            no,
            yes
        );
        screen = BuildScreen<UIPrestige>("Prestige", panel, no);
        screen.description = description;
        screen.confirmButton = yes;
        return screen;
    }

    /// <summary>
    /// A single button suffices here, so the panel is built directly and not with OfferFrame.Of.
    /// The picture starts as null and the title empty; both are handed to the screen to be filled
    /// for the helper at hand.
    /// </summary>
    public static UIUnlockScreen NewHelper()
    {
        UIUnlockScreen? screen = null;
        var welcome = TextButton("Welcome aboard!", Style.Green, () => screen!.OnClickClose())
            .Wide(560)
            .With(static b => b.AlignSelf = Align.Center);
        var panel = RibbonPanel(
                "New Helper",
                Sunburst.BuildPanel(860).High(500).WithChildren(Picture(null, 460).At(Anchors.Center).Out(out var image)),
                Text("", Style.Heading, TextAlign.Center).Out(out var title),
                welcome
            )
            .Wide(860);
        screen = BuildScreen<UIUnlockScreen>("New Helper", panel, welcome);
        screen.title = title;
        screen.image = image;
        return screen;
    }
}

/*
 * Creates the chest spawning object and three reward windows under one parent. Each window is
 * composed first and then handed to RewardsFrame.Of, whose setup callback gives the screen
 * component references to the buttons and containers just made. Close buttons refer back to the
 * screen through a captured variable, which is filled only once the window exists. Prize pages
 * come from a shared template that the rewards screen receives.
 */
using Driftrow.Content.Interface;
using KyrraSDK.UI;
using static Driftrow.Engine.Ui.UiBuilder;
using static Driftrow.Widgets.Widget;

namespace Driftrow.Content.Rewards;

/// <summary>Builds the chest spawning objects and the three treasure screens of the game scene.</summary>
internal static class TreasureScreens
{
    /// <summary>
    /// Ends in Object because the template needs the page's scene object, not the component. The
    /// component gets the icon and title that the page layout hands out.
    /// </summary>
    private static readonly Template prizePage = new(
        "Treasure Prize",
        static () =>
            PrizePages
                .Page(KyrraUITreasureRewards.PageWidth, out var icon, out var title)
                .Object.Add<UITreasureReward>(page =>
                {
                    page.icon = icon;
                    page.rewardTitle = title;
                })
                .Object
    );

    public static void Build(Transform parent)
    {
        // TreasureSpawnPoints adds its first point in OnCreated; TreasureStarter calls the
        // settings' Init from OnStarted, or after login.
        var chests = new SceneObject("Treasure Chests", parent);
        chests.Add<TreasureSpawnPoints>();
        chests.Add<TreasureStarter>();
        BuildFoundScreen(parent);
        BuildEmptyScreen(parent);
        BuildPrizesScreen(parent);
    }

    private static void BuildFoundScreen(Transform parent)
    {
        // Declared before the window because the close button's lambda captures it. The lambda
        // reads it only when pressed, by which time RewardsFrame.Of has assigned it.
        KyrraUITreasureFound? screen = null;
        var open = TextButton("Get Rewards", Style.Green, null, "gift");
        var window = RibbonPanel(
                "Treasure!",
                Chest(isOpen: false),
                Text("You found a chest. What is inside?", Style.Heading, TextAlign.Center),
                open,
                RewardsWidget.NoValueNotice(onDark: false)
            )
            .Wide(860)
            .WithChildren(CloseButton(() => screen!.Hide(true)));
        screen = RewardsFrame.Of<KyrraUITreasureFound>(
            parent,
            "Treasure Found",
            window,
            RewardsFrame.FeatureOrder,
            playsOwnAnimation: true,
            setup: s => s.getRewardsButton = open
        );
    }

    private static void BuildEmptyScreen(Transform parent)
    {
        var gotIt = TextButton("Got it", Style.Blue, null).Named("Close");
        // The picture moves 130 off centre because the mascot shares the panel, at its bottom
        // left.
        var stage = Chest(isOpen: true, offset: 130).WithChildren(Mascot.Figure(380, MascotStates.Defeat).At(Anchors.BottomLeft, 30, 30));
        var window = RibbonPanel(
                "Empty…",
                stage,
                Text("Nothing in this one. More chests will wash up!", Style.Heading, TextAlign.Center),
                gotIt
            )
            .Wide(860);
        RewardsFrame.Of<KyrraUINoTreasure>(parent, "No Treasure", window, RewardsFrame.FeatureOrder, setup: s => s.gotItButton = gotIt);
    }

    private static void BuildPrizesScreen(Transform parent)
    {
        KyrraUITreasureRewards? screen = null;
        // Viewport and prize pages use the same PageWidth, so one page fills the viewport.
        var pages = PrizePages.Viewport(KyrraUITreasureRewards.PageWidth, out var content).At(Anchors.Center, 0, 20);
        // Sits on the object that becomes rewardLayout: when its scale is set to zero, it grows
        // back within 0.45 seconds of unscaled time.
        pages.Object.Add<GrowFromZero>();
        // Offsets count from the centre of a window 1600 high, so its edges are at 800 and -800.
        // The button at -540 leaves room for the notice at -690.
        var next = TextButton("Next Reward", Style.Green, null).Wide(560).At(Anchors.Center, 0, -540);
        var window = Stack(
                Text("Your Treasure!", Style.Title with { Size = 110 }, TextAlign.Center).At(Anchors.Center, 0, 570),
                pages,
                next,
                RewardsWidget.NoValueNotice().At(Anchors.Center, 0, -690),
                CloseButton(() => screen!.Hide(true)).At(Anchors.TopRight, -36, -36)
            )
            .Sized(1080, 1600);
        screen = RewardsFrame.Of<KyrraUITreasureRewards>(
            parent,
            "Treasure Rewards",
            window,
            RewardsFrame.FeatureOrder,
            setup: s =>
            {
                s.rewardTemplate = prizePage;
                s.nextRewardButton = next;
                // Inactive children are searched too, so a hidden label is still found.
                s.nextRewardText = next.GetInChildren<Label>(includeInactive: true)!;
                s.rewardLayout = pages.Transform;
                s.rewardContent = content;
                s.nextRewardAnimCurve = PrizeAnimations.Smooth;
                s.nextRewardAnimTime = 0.4f;
            }
        );
        PrizePages.MakeBackdropOpaque(screen);
    }

    private static UiElement Chest(bool isOpen, float offset = 0)
    {
        var picture = Picture(null, 400).At(Anchors.Center, offset);
        // The icon is queued on first activation, not while the scene is built. Without an
        // IconRenderer the sprite stays null.
        picture.Object.Add<OnFirstActivation>(first =>
            first.Run = () => picture.Sprite = IconRenderer.instance?.QueueIcon(ChestModel.Still(isOpen), 512)
        );
        if (!isOpen)
            picture.Object.Add<Animator>(static a => a.Controller = PrizeAnimations.Hover);
        return Sunburst.BuildPanel(820).High(500).WithChildren(picture);
    }
}

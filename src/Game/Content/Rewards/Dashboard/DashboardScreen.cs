/*
 * Assembles the rewards window and connects it to the SDK's components. Build collects one element
 * from each page class, wraps it in a tab with its button, and uses the same list for the stack of
 * pages, the bar and KyrraUITabs. It then frames the window as a KyrraUIDashboard and registers
 * the link to the earn page. The page classes in turn call Page, CardGrid and Heading from here,
 * so a change to these helpers shows on several pages.
 */
using Driftrow.Widgets;
using KyrraSDK.UI;
using static Driftrow.Content.Rewards.RewardsWidget;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.Rewards;

/// <summary>The dashboard: the balance above, one of five pages, and the tab bar below.</summary>
internal static class DashboardScreen
{
    /// <summary>The internal link that opens the earn page.</summary>
    public const string EarnLink = $"{UrlHandler.internal_url_prefix}/{EarnFunction}";

    /// <summary>Padding inside a page, so that the shadows of its cards are not clipped.</summary>
    public const float PageInset = 20;

    /// <summary>
    /// EarnLink ends in this name and Build registers its handler under it, so both must keep using
    /// this constant for the link to work.
    /// </summary>
    private const string EarnFunction = "earn";

    public static KyrraUIDashboard Build(Transform root)
    {
        List<KyrraUITabs.KyrraTab> tabs =
        [
            Tab(DashboardPages.QUESTS, "Quests", "scroll", QuestsPage.Build()),
            Tab(DashboardPages.EARN, "Earn", "moneybag", EarnPage.Build()),
            Tab(DashboardPages.PLAYER, "Player", "bear", PlayerPage.Build()),
            Tab(DashboardPages.RANK, "Rank", "trophy", RankPage.Build()),
            Tab(DashboardPages.SHOP, "Shop", "gift", ShopPage.Build()),
        ];
        // The pages lie on top of one another and start hidden. A height of 0 plus growing lets
        // the stack take the space left in the window instead of the height of its content. The
        // side margin of -20 cancels the padding of 20 that Page adds, so cards line up with the
        // header while their shadows still have room.
        var pages = Stack([.. tabs.Select(static tab => tab.panel.Get<UiElement>())])
            .Named("Pages")
            .High(0)
            .Growing()
            .WithMargin((-PageInset, 0));
        var bar = Row([.. tabs.Select(static tab => tab.button)]).Named("Tabs").WithLook(RewardsStyle.Recessed).Padded(8).Spaced(4);
        // The close button looks up the dashboard when it is clicked, since the screen does not
        // exist yet while the window is being built.
        var window = Widget
            .RibbonPanel("Rewards", Header(), pages, bar, Widget.CloseButton(static () => KyrraUIDashboard.instance!.Hide(true)))
            .Spaced(16)
            .Sized(Length.Percent(94), Length.Percent(90))
            .At(Anchors.Center, 0, -16)
            .With(static w =>
            {
                // The percentages above follow the size of the screen, and these limits stop the
                // window from growing further on large ones.
                w.MaxWidth = 1720;
                w.MaxHeight = 1800;
            });

        var screen = RewardsFrame.Of<KyrraUIDashboard>(root, "Rewards Dashboard", window, RewardsFrame.DashboardOrder);
        screen.Object.Add<KyrraUIDashboardAvatarController>();
        // The component gets the list from which the bar and the stack were filled, so the button
        // and the panel of a tab stay paired.
        var tabBar = bar.Object.Add<KyrraUITabs>(t => t.tabs = tabs);
        var earn = new InternalURLFunction { functionName = EarnFunction };
        earn.function.AddPersistent(_ => tabBar.SetEarnTab());
        screen.Object.Add<UrlHandler>(handler => handler.internalFunctions = [earn]);
        return screen;
    }

    /// <summary>A page that scrolls as a whole.</summary>
    public static ScrollView Page(params ReadOnlySpan<UiElement?> sections) =>
        Scroll(sections).With(static page => page.Content.Spaced(20).Padded((PageInset, 12, PageInset, 20)));

    /// <summary>Builds a grid with as many columns of cards as fit the window's width.</summary>
    public static UiElement CardGrid(float cardWidth, float cardHeight, float gap) =>
        Grid(0).Spaced(gap).With(grid => grid.CellSize = new(cardWidth, cardHeight));

    public static UiElement Heading(string icon, string text) =>
        Row(Picture(Icons.Of(icon), 60), Line(text, Style.Heading with { Size = 48 })).Spaced(14).Padded((8, 0));

    private static UiElement Header() =>
        Row(
                BalancePill(76, Style.Number, out _)
                    .Padded((20, 4, 36, 4))
                    .With(static pill =>
                    {
                        // The pill widens with the balance from 270 up to 480. Without shrinking,
                        // it keeps its width when the row gets tight.
                        pill.MinWidth = 270;
                        pill.MaxWidth = 480;
                        pill.Shrink = 0;
                    }),
                NoValueNotice(onDark: false).Wide(420).With(static line => line.TextAlign = TextAlign.Right)
            )
            .Aligned(Justify.Between)
            .Padded((4, 0, 12, 0));

    /// <summary>
    /// Both the highlight and the page start hidden, and the tab carries references to their
    /// objects so that KyrraUITabs can reach them.
    /// </summary>
    private static KyrraUITabs.KyrraTab Tab(DashboardPages type, string name, string icon, UiElement page)
    {
        var highlight = Make<UiElement>("Selected").WithLook(RewardsStyle.Highlight with { Radius = 34 }).Filling().Hidden();
        var face = Column(Picture(Icons.Of(icon), 92), Line(name, Style.Body)).Aligned(Justify.Center, Align.Center);
        // The remote parameter is made from the enum member's name, so EARN gives "SHOW_EARN_TAB"
        // and renaming a member changes the key.
        return new KyrraUITabs.KyrraTab
        {
            type = type,
            selected = highlight.Object,
            button = Button(ButtonLook.Bare, null, highlight, face).Named($"{name} Tab").EqualWidth().High(164).Padded(0),
            panel = page.Named($"{name} Page").Filling().Hidden().Object,
            remoteParam = $"SHOW_{type}_TAB",
        };
    }
}

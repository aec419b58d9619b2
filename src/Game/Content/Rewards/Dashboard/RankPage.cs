/*
 * Builds the leaderboard page and hands its parts to two KyrraSDK components. Build lays out a
 * strip of community buttons, a line with score type and countdown, a scrolling board and a
 * loading wheel. It adds the KyrraUILeaderboard first, because the KyrraUIRankSection added after
 * it takes that board as a reference. Entries and community buttons are not created here: the
 * components receive the templates, whose factories are EntryRow and CommunityButton, and the
 * containers to parent the copies to. Labels start empty for the components to fill.
 */
using Driftrow.Widgets;
using KyrraSDK.UI;
using static Driftrow.Content.Rewards.DashboardScreen;
using static Driftrow.Content.Rewards.RewardsWidget;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.Rewards;

/// <summary>The dashboard's page of leaderboards.</summary>
internal static class RankPage
{
    private static readonly Template communityButton = new("Community", CommunityButton);
    private static readonly Template row = new("Rank", EntryRow);
    /// <summary>
    /// Shared by the entries that EntryRow builds: they receive this same array, so changing an
    /// element at run time would affect them together. The order, gold, silver and bronze in
    /// colour, is part of what the entry component receives.
    /// </summary>
    private static readonly BoxLook[] medals = [Medal(0xFFEBA3, 0xFFC233), Medal(0xF4F6F8, 0xBFC9D1), Medal(0xFBD2AE, 0xE8A26A)];

    public static UiElement Build()
    {
        var communities = Scroll()
            .Named("Communities")
            .High(124)
            .With(static view =>
            {
                view.Horizontal = true;
                view.Vertical = false;
                view.ShowsBars = false;
            });
        // The buttons must run in a row, because the scroll view above moves only horizontally and
        // shows no bars.
        communities.Content.Spaced(16).Padded((PageInset, 0)).Arrange = Arrangement.Row;
        // Height zero plus growing makes the board take whatever height the strip and the title
        // line leave over, instead of the height of its own rows.
        var rows = Page().Named("Board").High(0).Growing();
        rows.Content.Gap = 12;
        var page = Column(
            communities,
            Row(
                    Line("", Style.Heading with { Size = 48 }).EqualWidth().Clipping().Out(out var scoreType),
                    Row(Picture(Icons.Of("clock"), 52), Line("", Style.Body with { Color = Style.Deep }).Out(out var countdown))
                        .Spaced(10)
                        .Hidden()
                        .Out(out var endsIn)
                )
                .Padded((PageInset + 8, 0))
                .High(68)
                .Spaced(Style.Gap),
            rows,
            LoadingWheel(170, Style.Deep).At(Anchors.Center).Out(out var loading)
        );
        // The board goes on the page's object, but its rows are parented to the scroll view's
        // content, so they scroll and get the gap of 12.
        var board = page.Object.Add<KyrraUILeaderboard>(b =>
        {
            b.leaderboardParent = rows.Content.Transform;
            b.leaderboardEntry = row;
        });
        page.Object.Add<KyrraUIRankSection>(section =>
        {
            section.leaderboard = board;
            section.loadingIcon = loading.Object;
            section.scoreType = scoreType;
            section.endsIn = endsIn.Object;
            section.endInCounter = countdown;
            section.communityParent = communities.Content.Transform;
            section.communityButtonTemplate = communityButton;
        });
        return page;
    }

    /// <summary>
    /// Holds two labels for the same community name, one styled for the selected state and one for
    /// the other. Both go into compName, so that they receive the same text, and their objects are
    /// passed separately, so that the component can show one and hide the other.
    /// </summary>
    private static SceneObject CommunityButton()
    {
        var button = Button(
                ButtonLook.Bare,
                null,
                Line("", Style.Subtitle with { Size = 44 }).Out(out var selected),
                Line("", Style.Heading).Out(out var notSelected)
            )
            .Named("Community")
            .Padded((44, 0))
            .With(static b =>
            {
                b.MinHeight = 92;
                b.MinWidth = 240;
                b.MaxWidth = 640;
                // Without this the row would squeeze the buttons to fit the strip instead of
                // letting it scroll. A name that needs more than the maximum width of 640 is
                // clipped.
                b.Shrink = 0;
            })
            .Clipping();
        return button
            .Object.Add<UICommunity>(community =>
            {
                community.compName = [selected, notSelected];
                community.textSelected = selected.Object;
                community.textNotSelected = notSelected.Object;
                community.buttonActive = Style.Tile with { Radius = 60, ShadowBlur = 8, ShadowOffset = 5 };
                community.buttonInactive = Style.Card with { Radius = 60 };
            })
            .Object;
    }

    /// <summary>
    /// Name and score compete for the row's width. The name stretches and clips, while the score
    /// has Shrink at 0, so a long name loses its end before the score loses a digit.
    /// </summary>
    private static SceneObject EntryRow()
    {
        var entry = Row(
                Line("", Style.Heading, TextAlign.Center).Sized(80, 80).Out(out var position),
                // The padding is for the tail of a "j", which reaches beyond the text's left edge.
                Line("", Style.Body with { Size = 42 }).EqualWidth().Padded((6, 0, 0, 0)).Clipping().Out(out var name),
                Line("", Style.Heading with { Color = Style.Deep }).With(static label => label.Shrink = 0).Out(out var score),
                Gem(56).Out(out var gem),
                Picture(Icons.Of("star"), 56).Out(out var star)
            )
            .Named("Rank")
            .WithLook(Style.Card with { Radius = 32 })
            .High(108)
            .Padded((20, 0, 28, 0))
            .Spaced(18);
        return entry
            .Object.Add<KyrraUILeaderboardEntry>(e =>
            {
                e.posTXT = position;
                e.usernameTXT = name;
                e.satsTXT = score;
                e.medals = medals;
                // Gem and star are both built into the row; the component gets their objects as
                // the icons for a QRIX amount and for a plain score.
                e.satIcon = gem.Object;
                e.scoreIcon = star.Object;
            })
            .Object;
    }

    /// <summary>
    /// Copies the badge look and replaces only its two gradient colours, given as 0xRRGGBB, so the
    /// medals follow other changes to Style.Badge.
    /// </summary>
    private static BoxLook Medal(int top, int bottom) => Style.Badge with { Top = Color.Hex(top), Bottom = Color.Hex(bottom) };
}

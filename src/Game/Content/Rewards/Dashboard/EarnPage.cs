/*
 * Builds the list of offers and leaves filling it to the SDK. Build puts the help card into a
 * column and gives KyrraUIEarnList both that card and the template for an offer. OfferCard lays
 * out one offer with empty texts and hands its parts to KyrraUiEarnItem through the out variables.
 * The layout therefore holds no offer data, and a part that is removed from the card must also be
 * dropped from the assignments at its end.
 */
using Driftrow.Widgets;
using KyrraSDK.UI;
using static Driftrow.Content.Rewards.DashboardScreen;
using static Driftrow.Content.Rewards.RewardsWidget;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.Rewards;

/// <summary>The dashboard's page of offers, with the help card at its end.</summary>
internal static class EarnPage
{
    /// <summary>
    /// The template is given the method OfferCard itself, not a finished card, and is kept in a
    /// static field so that repeated builds share it.
    /// </summary>
    private static readonly Template offerCard = new("Offer", OfferCard);

    public static UiElement Build()
    {
        // HelpCard returns the component rather than the element, because the list needs the
        // component as helpItem, while the column needs the element on the same object.
        var help = HelpCard();
        var offers = Column(help.Get<UiElement>()).Named("Offers").Spaced(18);
        offers.Object.Add<KyrraUIEarnList>(list =>
        {
            list.earnItemTemplate = offerCard;
            list.helpItem = help;
        });
        return Page(Heading("gem", "Finish offers, earn QRIX"), offers);
    }

    private static SceneObject OfferCard()
    {
        // The start and done faces are built ahead of the card because both go into one button,
        // each filling it, and are later handed over as its two states.
        var start = Stack(Line("Start", Style.On(Style.Green) with { Size = 44 }))
            .WithLook(Style.Green.Face with { ShadowColor = Style.Green.TextOutlineColor, ShadowOffset = 9, ShadowBlur = 1 })
            .Filling();
        var done = Row(Tick(56), Line("Done", Style.Body with { Color = Style.Good })).Aligned(Justify.Center).Spaced(8).Filling();
        // A title line takes about 40 (38 times 1.05), so the limit of 170 leaves room for four
        // lines and clips longer titles. The two buttons clear their minimum height so that it
        // cannot override the heights of 80 and 92.
        var card = Row(
                Stack(RemoteImage(116).Out(out var icon)).Sized(148, 148).WithLook(RewardsStyle.Sky with { Radius = 32 }),
                Column(
                        // The padding is for accents and the tail of a "j", which reach beyond the text's edges.
                        Text("", Style.Body with { Size = 38, LineHeight = 1.05f })
                            .Padded((6, 6, 0, 0))
                            .Clipping()
                            .With(static label => label.MaxHeight = 170)
                            .Out(out var title),
                        Row(Gem(44), Line("", Style.Body with { Color = Style.Deep }).Clipping().Out(out var cost)).Spaced(8)
                    )
                    .EqualWidth()
                    .Spaced(6),
                Button(ButtonLook.Bare, null, Line("i", Style.Subtitle with { Size = 48 }))
                    .Named("Info")
                    .WithLook(Style.Tile with { Radius = 40 })
                    .Sized(80, 80)
                    .Padded(0)
                    .With(static button => button.MinHeight = 0)
                    .Out(out var info),
                Button(ButtonLook.Bare, null, start, done)
                    .Named("Open")
                    .Sized(180, 92)
                    .With(static button => button.MinHeight = 0)
                    .Out(out var open)
            )
            .Named("Offer")
            .WithLook(Style.Card)
            .Padded((16, 14, 24, 14))
            .Spaced(18);
        return card
            .Object.Add<KyrraUiEarnItem>(item =>
            {
                item.title = title;
                item.cost = cost;
                item.icon = icon;
                // The fallback is passed as a texture, unlike the sprites that Picture takes, to
                // stand in for an icon of the offer.
                item.defaultIcon = Icons.Of("gift").Texture;
                item.infoButton = info;
                item.openButton = open;
                // These are the two faces inside the open button, so switching between them leaves
                // the button and its place in the row unchanged.
                item.incompleteSetup = start.Object;
                item.completedSetup = done.Object;
            })
            .Object;
    }

    private static KyrraUIAdgemHelp HelpCard()
    {
        var button = SmallButton("Help", Style.Blue).Wide(180);
        var card = Row(Picture(Icons.Of("help"), 84), Text("Trouble with an offer?", Style.Body with { Size = 38 }).EqualWidth(), button)
            .Named("Help Card")
            .WithLook(RewardsStyle.Recessed)
            .Padded((48, 16, 24, 16))
            .Spaced(50);
        // The component lives on the whole card, but its target is the button alone.
        return card.Object.Add<KyrraUIAdgemHelp>(help => help.target = button);
    }
}

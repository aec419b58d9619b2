/*
 * Lays out the name card, the grid of avatars and the link to the web dashboard, and hands their
 * controls to SDK components. Build adds UIAvatarList to the grid with AvatarCard as its template,
 * while NameCard connects its field and button to KyrraUIPlayerUI. An avatar card holds the
 * layouts for its unselected, selected and owned states at the same time. UIAvatarItem receives
 * these layers together with the shadow colour for each state.
 */
using Driftrow.Widgets;
using KyrraSDK.UI;
using static Driftrow.Content.Rewards.DashboardScreen;
using static Driftrow.Content.Rewards.RewardsWidget;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.Rewards;

/// <summary>The dashboard's page with the player's name, the avatars and a link to the web dashboard.</summary>
internal static class PlayerPage
{
    private const int MaxNameLength = 40;

    private static readonly Template avatarCard = new("Avatar", AvatarCard);

    public static UiElement Build()
    {
        // The grid is fixed at four columns and gives no cell width, only a height of 316, whereas
        // CardGrid fixes the width and lets the number of columns vary.
        var avatars = Grid(4).Named("Avatars").Spaced(16).With(static grid => grid.CellSize = new(0, 316));
        avatars.Object.Add<UIAvatarList>(list => list.avatarItemTemplate = avatarCard);
        var web = SmallButton("Web dashboard", Style.Blue, icon: "map")
            .WithMargin((0, 12, 0, 0))
            .With(static button =>
            {
                button.AlignSelf = Align.Center;
                button.MinWidth = 560;
            });
        // The component sits on the button that it also receives as its link, so the two share one
        // object.
        web.Object.Add<KyrraDashboardButton>(link => link.button = web);
        return Page(Heading("scroll", "Your name"), NameCard(), Heading("paw", "Avatars"), avatars, web);
    }

    private static UiElement NameCard()
    {
        // The field starts locked and doubles as the display of the name. Typing needs
        // Interactable to be turned on, and nothing in this class does that; the field and the
        // edit button go to KyrraUIPlayerUI together.
        var name = Make<TextField>("Name")
            .EqualWidth()
            .High(100)
            .With(static f =>
            {
                f.TextLook = Style.Heading;
                f.MaxLength = MaxNameLength;
                f.Interactable = false;
            });
        var edit = SmallButton("Edit", Style.Blue).Wide(200);
        var card = Row(name, edit).WithLook(Style.Card).Padded(24).Spaced(20);
        card.Object.Add<KyrraUIPlayerUI>(player =>
        {
            player.playerName = name;
            player.editNameButton = edit;
        });
        return card;
    }

    private static SceneObject AvatarCard()
    {
        // The button has no text yet, but its label must exist, because the card registers it
        // below as one of the two price labels.
        var buy = SmallButton("", Style.Green, icon: "gem").Named("Buy").Padded((8, 0, 12, ButtonLook.LipHeight));
        var equip = Button(
                ButtonLook.Bare,
                null,
                Make<UiElement>("Banner").WithLook(Style.SunnyTile with { ShadowBlur = 6, ShadowOffset = 4 }).Filling().Out(out var banner),
                Line("", Style.Body with { Size = 40 }).Out(out var equipText)
            )
            .Named("Equip")
            .Padded(0);
        // The card is itself a button, and its children overlap: the selected layer with the buy
        // button, the plain price, the picture with its loading wheel, and the owned layer with
        // the equip button. The price, buy and equip parts all go through AtCardBottom, so they
        // occupy the same place in their different states.
        var card = Button(
                ButtonLook.Bare,
                null,
                Stack(AtCardBottom(buy)).Named("Selected").WithLook(RewardsStyle.Highlight).Filling().Out(out var selected),
                AtCardBottom(Row(Gem(52), Line("", Style.Heading).Clipping().Out(out var price)))
                    .Aligned(Justify.Center)
                    .Spaced(6)
                    .Out(out var unselected),
                Stack(RemoteImage(186).Out(out var picture), LoadingWheel(90, Style.Deep).Out(out var loading))
                    .Sized(186, 186)
                    .At(Anchors.Top, 0, -18),
                Stack(AtCardBottom(equip), Tick(52).At(Anchors.TopRight, -10, -10)).Named("Owned").Filling().Out(out var owned)
            )
            .Named("Avatar")
            .WithLook(Style.Card);
        return card
            .Object.Add<UIAvatarItem>(item =>
            {
                // The price appears twice, on the unselected card and on the buy button, so both
                // labels are registered. Leaving one out would keep its text empty.
                item.prices = [price, buy.GetInChildren<Label>()!];
                item.icon = [picture];
                item.loading = loading.Object;
                item.unselectedSetup = unselected.Object;
                item.selectedSetup = selected.Object;
                item.ownedSetup = owned.Object;
                item.equipBanner = banner.Object;
                // The card serves as both the shadow's owner and the select button. Its unselected
                // colour is read from Style.Card, the look applied above, so a change to that
                // style carries over to this state.
                item.shadow = card;
                item.unselectedShadow = Style.Card.ShadowColor;
                item.selectedShadow = Color.Hex(0xF5A623, 0.7f);
                item.ownedShadow = Color.Hex(0x4FB83E, 0.5f);
                item.selectButton = card;
                item.buyButton = buy;
                item.equipButton = equip;
                item.equipText = equipText;
            })
            .Object;
    }

    /// <summary>
    /// Returning T instead of UiElement keeps the concrete type, so callers can go on chaining
    /// methods such as Aligned. The minimum height is cleared so that it cannot override the height
    /// of 84.
    /// </summary>
    private static T AtCardBottom<T>(T element)
        where T : UiElement => element.Sized(190, 84).At(Anchors.Bottom, 0, 16).With(static e => e.MinHeight = 0);
}

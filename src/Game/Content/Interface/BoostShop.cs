/*
 * Builds the boost menu: a list screen whose rows come from one shared template. The template's
 * factory assembles a row and ties its labels, icon and button to a UIBoostShopItem; Build then
 * gives the screen a row list that uses the template inside its scroll area.
 */
using Driftrow.Widgets;

namespace Driftrow.Content.Interface;

/// <summary>The menu of the boost shop.</summary>
public static class BoostShop
{
    private static readonly Template row = new(
        "Boost Row",
        static () =>
        {
            // Gets no click handler yet, because the item that handles the click can only be
            // created once the row containing this button exists.
            var activate = Widget.TextButton("ACTIVATE", Style.Blue, null, "video").Wide(342).Padded((20, 4, 24, 15));
            var label = activate.GetInChildren<Label>()!;
            label.TextLook = label.TextLook with { Size = 40 };
            var row = ListRow.Of("star", "", "", activate).High(166);
            var item = row.Object.Add<UIBoostShopItem>(i =>
            {
                i.icon = row.GetInChildren<Image>()!;
                i.title = row.TitleLabel;
                i.description = row.DetailsLabel;
                i.buttonText = label;
                i.button = activate.Object.Add<UIRVButton>(b =>
                {
                    b.button = activate;
                    b.rewardedVariant = new AdVariantReference("RV_BOOST_SHOP_ITEM");
                });
            });
            activate.Clicked.AddPersistent(item.OnClick);
            return row.Object;
        }
    );

    public static UIBoostShopScreen Build()
    {
        var screen = ListPanel.Screen<UIBoostShopScreen>("Boost Shop", "Boosts", out _);
        screen.items = new ListRows<UIBoostShopItem>(row, screen.scroll.Inside.Transform);
        return screen;
    }
}

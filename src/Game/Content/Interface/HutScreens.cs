/*
 * Builds the sale, craft and warehouse screens and the templates for their upgrade rows. Sale,
 * Craft and Warehouse each get a screen from ListPanel and give it a list that pairs a template
 * with the inside of its scroll area. A template calls BuildUpgradeRow, or BuildLockableRow, which
 * wraps it and adds speed, capacity, level and unlock parts. Both return the row and pass its
 * component out, and the template then fills in the fields specific to its kind.
 */
using Driftrow.Content.Motions;
using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;
using static Driftrow.Widgets.Widget;

namespace Driftrow.Content.Interface;

/// <summary>The menus of the three huts: a panel at the bottom of the screen, with a row for each upgrade.</summary>
public static class HutScreens
{
    /// <summary>
    /// Fixed width of the button column, which leaves the rest of the row to the details.
    /// </summary>
    private const float ActionWidth = 262;

    /// <summary>Narrow button padding, so that long prices fit.</summary>
    private static readonly Edges narrowPadding = (14, 4, 14, 15);

    private static readonly TextLook detailLook = Style.Small;
    /// <summary>
    /// Derived from detailLook, which must stay above it because static fields are initialized in
    /// textual order.
    /// </summary>
    private static readonly TextLook gainLook = detailLook with { Color = Style.Good };

    private static readonly Template saleRow = new(
        "Sale Row",
        static () =>
        {
            // In a sale row the level is the first line of the middle column. It aligns itself to
            // the start, independently of the column's other lines.
            var row = BuildUpgradeRow<UISaleShopUpgrade>(
                out var sale,
                Line(Style.Heading, out var level).Named("Level").With(static l => l.AlignSelf = Align.Start),
                Detail(out var price, out var pricePlus),
                Detail(out var speed, out var speedPlus)
            );
            // BuildUpgradeRow does not set the level, so a row that is not built by
            // BuildLockableRow has to do it here.
            sale.level = level;
            sale.titleUpgrade = price;
            sale.titleUpgradeEx = pricePlus;
            sale.titleUpgrade2 = speed;
            sale.titleUpgrade2Ex = speedPlus;
            sale.Helper = AddPointingHand(row);
            return row.Object;
        }
    );

    private static readonly Template warehouseRow = new(
        "Warehouse Row",
        static () =>
        {
            // The name becomes the top line of the middle column, above the speed and capacity
            // lines that BuildLockableRow appends.
            var row = BuildLockableRow<UIWarehouseUpgrade>(out var warehouse, "Hire", Line(Style.Heading, out var name));
            warehouse.upgradeName = name;
            warehouse.handHelper = AddPointingHand(row);
            return row.Object;
        }
    );

    private static readonly Template craftRow = new(
        "Craft Row",
        static () =>
        {
            // Reads as output, "for", amount, icon and input. The word "for" never changes, so its
            // label is discarded, while the others go to the component. The inner row keeps the
            // input parts closer together (8) than they are to the output (16).
            var recipe = Row(
                    Line(Style.Heading, out var output),
                    Row(
                            Line(detailLook, out _, "for"),
                            Line(detailLook, out var amount),
                            Picture(null, 46).Out(out var icon),
                            Line(detailLook, out var input)
                        )
                        .Spaced(8)
                )
                .Spaced(16);
            var progress = Make<ProgressBar>("Progress").WithChildren(Text("", Style.OnBar, TextAlign.Center).Filling().Out(out var time));
            // Gives four lines from top to bottom: recipe, progress bar, speed and capacity.
            var row = BuildLockableRow<UICraftUpgrade>(out var craft, "Unlock", recipe, progress);
            craft.upgradeName = output;
            craft.inputResourceAmount = amount;
            craft.inputResourceIcon = icon;
            craft.inputResourceName = input;
            craft.progressBar = progress;
            craft.progressBarText = time;
            return row.Object;
        }
    );

    public static UISaleShopScreen Sale()
    {
        var screen = ListPanel.Screen<UISaleShopScreen>("Sale Screen", "Market", out var panel);
        // Needs the scroll area that the screen already has when ListPanel returns it. The type
        // argument must be the component that saleRow adds.
        screen.items = new ListRows<UISaleShopUpgrade>(saleRow, screen.scroll.Inside.Transform);
        // Looks the label up by name, so the panel must contain a label called "Title".
        screen.currentShopTitle = panel.Find<Label>("Title")!;
        // The out argument writes the button's label straight into the screen's field, and the
        // click is bound to this screen instance, so the screen has to exist first.
        var left = SwitchShopButton(toRight: false, screen.PreviousShop, out screen.leftShop);
        var right = SwitchShopButton(toRight: true, screen.NextShop, out screen.rightShop);
        // Both switch buttons share one row, whose object the screen gets as UIShopSwapButtons, so
        // it can show or hide them together.
        panel.Put(Row(left, Space(), right)).At(Anchors.TopEdge, 0, 170).Out(out var swap);
        screen.UIShopSwapButtons = swap.Object;
        return screen;
    }

    public static UICraftScreen Craft()
    {
        // The panel is discarded, as this screen needs nothing from it beyond the list.
        var screen = ListPanel.Screen<UICraftScreen>("Craft Screen", "Workshop", out _);
        screen.items = new ListRows<UICraftUpgrade>(craftRow, screen.scroll.Inside.Transform);
        return screen;
    }

    public static UIWarehouseScreen Warehouse()
    {
        var screen = ListPanel.Screen<UIWarehouseScreen>("Warehouse Screen", "Barn", out _);
        screen.items = new ListRows<UIWarehouseUpgrade>(warehouseRow, screen.scroll.Inside.Transform);
        return screen;
    }

    /// <summary>Builds the button that switches to the previous or next shop, with an arrow on that side.</summary>
    private static Button SwitchShopButton(bool toRight, Action clicked, out Label name)
    {
        Text("", Style.On(Style.Blue) with { Size = 40 }).With(static t => t.Wraps = false).Out(out name);
        var arrow = Chevron(toRight, 44);
        // Keeps the arrow on the outer side: the right button has name, then arrow, and the left
        // one arrow, then name.
        return Button(Style.Blue, clicked, toRight ? [name, arrow] : [arrow, name]).Named(toRight ? "right" : "left");
    }

    /// <summary>
    /// Builds the row of an upgrade that must be unlocked first. Its level appears above the price, in place of the unlock caption.
    /// </summary>
    private static UiElement BuildLockableRow<T>(out T upgrade, string unlock, params ReadOnlySpan<UiElement?> details)
        where T : UILockableUpgrade, new()
    {
        // The caller's details come before the speed and capacity lines. The call also assigns
        // upgrade, which must be set before the fields below are filled in.
        var row = BuildUpgradeRow<T>(
            out upgrade,
            [.. details, Detail(out var speed, out var speedPlus), Detail(out var capacity, out var capacityPlus)]
        );
        upgrade.speedUpgrade = speed;
        upgrade.speedUpgradeEx = speedPlus;
        upgrade.capacityUpgrade = capacity;
        upgrade.capacityUpgradeEx = capacityPlus;
        // Depends on the name given to the button column in BuildUpgradeRow. The two must stay the
        // same, or the lookup finds nothing.
        var actions = row.Find<UiElement>("Actions")!;
        // Put adds the label behind the money and video buttons, so index 0 moves it to the top.
        // The out argument stores it in the component at the same time.
        actions.Put(Text("", Style.Heading, TextAlign.Center).Named("Level").Out(out upgrade.level)).Transform.SiblingIndex = 0;
        var buy = PriceButton.Of("", upgrade.OnClickUnlock, Style.Yellow).Named(unlock).Padded(narrowPadding);
        // Goes in last, which makes the order level, money, video, unlock. Caption and button
        // share one column, so that unlockSetup covers both.
        var setup = actions.Put(Column(Text(unlock, Style.Heading, TextAlign.Center), buy).Spaced(4));
        upgrade.unlockSetup = setup.Object;
        upgrade.unlockButton = buy;
        upgrade.unlockPrice = buy.PriceLabel;
        return row;
    }

    /// <summary>Builds the parts common to all upgrade rows: an icon, and buttons that buy the next level with money or a video.</summary>
    /// <param name="upgrade">The component of the row.</param>
    /// <param name="details">The elements of the middle column, from top to bottom.</param>
    private static UiElement BuildUpgradeRow<T>(out T upgrade, params ReadOnlySpan<UiElement?> details)
        where T : UIUpgrade, new()
    {
        // Built without a click action. The component receives its labels and its object, not the
        // button itself.
        var money = PriceButton.Of("", null).Named("Upgrade").Padded(narrowPadding);
        var video = Button(
                Style.Blue,
                null,
                Picture(Icons.Of("video"), 76),
                Column(
                        Text("Free", Style.On(Style.Blue) with { Size = 44 }),
                        Line(Style.On(Style.Blue) with { Size = 32 }, out var regularPrice)
                    )
                    .Spaced(-8)
            )
            .Named("Watch")
            .Padded(narrowPadding);
        var row = Make<UiElement>("Row").WithLook(Style.Card).High(Style.RowHeight).Padded((24, 14)).Spaced(20);
        row.Arrange = Arrangement.Row;
        // The video button is wrapped in a column, which becomes rvSetup, while buyButton is the
        // button inside. The details share the middle column in the order given.
        row.WithChildren(
            Picture(null, 136).Out(out var icon),
            Column(details).EqualWidth().Spaced(4),
            Column(money, Column(video).Out(out var offer)).Named("Actions").Wide(ActionWidth).Spaced(4)
        );
        row.Object.Add<Animator>(static a => a.Controller = ShopStates.Row);
        // Added when the row is complete, so the fields below can be filled in from parts that
        // exist. The level is left to the caller, because its place differs between kinds of rows.
        var component = row.Object.Add<T>();
        component.icon = icon;
        component.rvPrice = regularPrice;
        component.price = money.PriceLabel;
        component.priceIcon = money.CurrencyIcon;
        component.buyButton = video;
        component.rvSetup = offer.Object;
        component.nonRvSetup = money.Object;
        upgrade = component;
        return row;
    }

    /// <summary>Builds a line with a value, followed by the increase at the next level.</summary>
    private static UiElement Detail(out Label value, out Label plus) =>
        Row(Line(detailLook, out value), Line(gainLook, out plus)).Spaced(8);

    /// <summary>
    /// Returns the label and also passes it out, so a call can stand inside a nested layout and
    /// still give the caller a reference. The text stays on one line.
    /// </summary>
    private static Label Line(TextLook look, out Label label, string text = "") =>
        Text(text, look).With(static t => t.Wraps = false).Out(out label);

    /// <summary>
    /// Returns the hand's object, hidden at first, for the component that will show it.
    /// </summary>
    private static SceneObject AddPointingHand(UiElement row) => row.Put(PointingHand()).At(Anchors.BottomRight, -70, -30).Hidden().Object;
}

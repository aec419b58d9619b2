/*
 * Builds the rows for the sale, warehouse and craft upgrades, with one template for each kind.
 * Upgrade makes the common frame, adds the component of type T and fills in its shared fields.
 * Lockable calls Upgrade, then adds speed and capacity lines and an unlock button. The templates
 * connect what remains, such as names, recipe and progress, and return the object that carries the
 * component.
 */
using Driftrow.Widgets;
using static Driftrow.Engine.Ui.Building;
using static Driftrow.Widgets.Widget;

namespace Driftrow.Content.Interface;

public static partial class HutScreens
{
    private const float ActionWidth = 262;

    private static readonly TextLook detail = Style.Small;
    /// <summary>
    /// Copies detail, so it must stay below it: static fields are initialized in textual order.
    /// </summary>
    private static readonly TextLook gain = detail with { Color = Style.Good };

    /// <summary>
    /// Sale rows use Upgrade directly, without an unlock step. The null means that nothing stands
    /// beside the level.
    /// </summary>
    private static readonly Template saleRow = new("Sale Row", static () =>
    {
        var row = Upgrade<UISaleShopUpgrade>(
            out var sale,
            null,
            Detail(out var price, out var pricePlus),
            Detail(out var speed, out var speedPlus));
        (sale.titleUpgrade, sale.titleUpgradeEx) = (price, pricePlus);
        (sale.titleUpgrade2, sale.titleUpgrade2Ex) = (speed, speedPlus);
        sale.Helper = Hand(row);
        return row.Object;
    });

    private static readonly Template warehouseRow = new("Warehouse Row", static () =>
    {
        // The name goes beside the level and there are no further details, so only the speed and
        // capacity lines stand below.
        var row = Lockable<UIWarehouseUpgrade>(out var warehouse, "Hire", Text("", detail).With(static t => t.Wraps = false).Out(out var name));
        (warehouse.upgradeName, warehouse.handHelper) = (name, Hand(row));
        return row.Object;
    });

    private static readonly Template craftRow = new("Craft Row", static () =>
    {
        var needs = Row(
            Text("", detail).With(static t => t.Wraps = false).Out(out var amount),
            Picture(null, 46).Out(out var icon),
            Text("", detail).With(static t => t.Wraps = false).Out(out var name)).Spaced(8);
        var progress = Make<ProgressBar>("Progress").Filled(Text("", Style.OnBar, TextAlign.Center).Filling().Out(out var time));
        // The recipe stands beside the level, and the progress bar is the first of three lines
        // below it, before speed and capacity.
        var row = Lockable<UICraftUpgrade>(out var craft, "Unlock", needs, progress);
        (craft.inputResourceAmount, craft.inputResourceIcon, craft.inputResourceName) = (amount, icon, name);
        (craft.progressBar, craft.progressBarText) = (progress, time);
        return row.Object;
    });

    private static UiElement Lockable<T>(out T upgrade, string unlock, UiElement? beside, params ReadOnlySpan<UiElement?> details) where T : UILockableUpgrade, new()
    {
        // Puts the caller's details first and the two shared lines last. This call also assigns
        // upgrade, which the code below needs.
        var row = Upgrade<T>(
            out upgrade,
            beside,
            [.. details, Detail(out var speed, out var speedPlus), Detail(out var capacity, out var capacityPlus)]);
        (upgrade.speedUpgrade, upgrade.speedUpgradeEx) = (speed, speedPlus);
        (upgrade.capacityUpgrade, upgrade.capacityUpgradeEx) = (capacity, capacityPlus);
        // Binds the click to this row's component, so it has to come after the call to Upgrade.
        var buy = PriceButton.Of("", "", upgrade.OnClickUnlock, look: Style.Yellow).Named(unlock);
        // Finds the button column by the name that Upgrade gives it; renaming it in one place only
        // would make this lookup fail. The unlock caption and button go in after the money and
        // video buttons.
        var setup = row.Find<UiElement>("Actions")!.Put(Column(Text(unlock, Style.Heading, TextAlign.Center), buy).Spaced(4));
        (upgrade.unlockSetup, upgrade.unlockButton, upgrade.unlockPrice) = (setup.Object, buy, buy.PriceLabel);
        return row;
    }

    /// <summary>A row with what all upgrades have: picture, level, and the next level for money or for a video.</summary>
    /// <param name="upgrade">The component of the row.</param>
    /// <param name="beside">Stands beside the level.</param>
    /// <param name="details">Stand below it.</param>
    private static UiElement Upgrade<T>(out T upgrade, UiElement? beside, params ReadOnlySpan<UiElement?> details) where T : UIUpgrade, new()
    {
        // Has no click action here. The component gets this button's price label and currency
        // icon, and its object as nonRvSetup, while buyButton refers to the video button.
        var money = PriceButton.Of("", "", null).Named("Upgrade");
        var video = Button(
            Style.Blue,
            null,
            Picture(Icons.Of("video"), 76),
            Column(
                Text("Free", Style.On(Style.Blue) with { Size = 44 }),
                Text("", Style.On(Style.Blue) with { Size = 32 }).With(static t => t.Wraps = false).Out(out var was)).Spaced(-8)).Named("Watch").Padded((14, 4, 14, 15));
        var row = Make<UiElement>("Row").Dressed(Style.Card).High(Style.RowHeight).Padded((24, 14)).Spaced(20);
        row.Arrange = Arrangement.Row;
        // The video button gets a column of its own, so that rvSetup refers to this wrapper and
        // buyButton to the button inside it.
        row.Filled(
            Picture(null, 136).Out(out var icon),
            Column([Row(Text("", Style.Heading).With(static t => t.Wraps = false).Out(out var level), beside).Spaced(20), .. details]).Sharing().Spaced(4),
            Column(money, Column(video).Out(out var offer)).Named("Actions").Wide(ActionWidth).Spaced(8));
        var made = row.Object.Add<T>();
        (made.icon, made.level, made.rvPrice) = (icon, level, was);
        (made.price, made.priceIcon) = (money.PriceLabel, money.CurrencyIcon);
        (made.buyButton, made.rvSetup, made.nonRvSetup) = (video, offer.Object, money.Object);
        upgrade = made;
        return row;
    }

    /// <summary>A value, and behind it what the next level adds.</summary>
    private static UiElement Detail(out Label value, out Label plus) =>
        Row(Text("", detail).With(static t => t.Wraps = false).Out(out value), Text("", gain).With(static t => t.Wraps = false).Out(out plus)).Spaced(8);

    /// <summary>
    /// Starts hidden; the caller stores the returned object in its component, which can then show
    /// it.
    /// </summary>
    private static SceneObject Hand(UiElement row) => row.Put(PointingHand()).At(Anchors.BottomRight, -70, -30).Hidden().Object;
}

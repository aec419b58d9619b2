/*
 * Builds the top-left corner of the HUD, a column of money counter, tile count, capacity chip and
 * carried goods. InventoryCorner assembles it and passes out the goods display and the money
 * animator, which Build hands to UIHudScreen. The capacity chip comes with a setup delegate,
 * because the display that uses its labels is added later, to the finished column.
 */
using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.Interface;

// The top left of the HUD: money, tile count and inventory.
public static partial class Hud
{
    private static UiElement InventoryCorner(out UIInventoryDisplay goods, out Animator money)
    {
        var counter = MoneyCounter(out money);
        var tiles = Widget.Chip(Icons.Of("boat"), "0", out _, out var count).Named("Tiles");
        tiles.Object.Add<UIOwnedTilesDisplay>(t => t.ownedTiles = count);
        var carried = Column().Named("Carried").Aligned(Justify.Start, Align.Start);
        goods = carried.Object.Add<UIInventoryDisplay>(d =>
            d.list = new ListRows<UIInventoryDisplayItem>(ItemChip.Template, carried.Transform)
        );
        carried.Object.Add<CompactInventoryRows>();
        var chip = CapacityChip(out var limit);
        var corner = Column(counter, tiles, chip, carried)
            .Spaced(16)
            .Aligned(Justify.Start, Align.Start)
            .At(Anchors.TopLeft, 52, -EdgeMargin);
        // Adds the InventoryLimitDisplay, whose type follows from the delegate. As it sits on the
        // corner and not on the chip, it stays on an active object when its panel, the chip, is
        // hidden.
        corner.Object.Add(limit);
        return corner;
    }

    /// <summary>Builds the chip with the carried amount and its limit, shown only when the inventory is limited.</summary>
    private static UiElement CapacityChip(out Action<InventoryLimitDisplay> setup)
    {
        var chip = Widget.Chip(Icons.Of("bag"), "", out _, out var carried).Named("Load");
        chip.Put(Text("", Style.Heading).With(static t => t.Wraps = false).Out(out var limit));
        // Captures the chip and both labels, and runs only when the caller adds the display.
        setup = display =>
        {
            display.panel = chip.Object;
            display.currentLabel = carried;
            display.totalLabel = limit;
        };
        return chip;
    }

    private static UiElement MoneyCounter(out Animator money)
    {
        var counter = Widget.Counter("coin", 0).Named("Money");
        // Lays a red fill at 60% opacity, without the pill's shadow, over the counter.
        counter.Put(Make<UiElement>("Red")).WithLook(Style.Pill with { Fill = Style.Bad.WithAlpha(0.6f), ShadowColor = default }).Filling();
        counter.Object.Add<UIMoneyDisplay>(static d =>
        {
            d.numberBehaviour = UIBaseCurrencyDisplay.NumberBehaviour.COUNT_BOTH;
            d.countSpeed = 8;
            d.playSound = true;
            d.addSound = SoundManager.SoundEventType.COIN_COUNT;
            d.minimumSoundInterval = 0.12f;
        });
        money = counter.Object.Add<Animator>(static a => a.Controller = HudStates.Money);
        return counter;
    }
}

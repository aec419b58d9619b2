/*
 * Builds a top-left HUD column with money, tile count, load chip and carried goods, in that order.
 * Belongings assembles it and passes the goods display and the money animator out to its caller.
 * Load returns its chip together with a delegate, which Belongings uses to set up a display on the
 * outer column. ColumnBreaker works apart from this, as a component that sets a grid's column
 * count in each frame.
 */
using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.Interface;

// The top left of the HUD: money, tile count and inventory.
public static partial class Hud
{
    private static UiElement Belongings(out UIInventoryDisplay goods, out Animator money)
    {
        var purse = Purse(out money);
        var tiles = Widget.Chip(Icons.Of("boat"), "0", out _, out var count).Named("Tiles");
        tiles.Object.Add<UIOwnedTilesDisplay>(t => t.ownedTiles = count);
        var carried = Column().Named("Carried").Aligned(Justify.Start, Align.Start);
        goods = carried.Object.Add<UIInventoryDisplay>(d =>
            d.list = new ListRows<UIInventoryDisplayItem>(ItemChip.Template, carried.Transform)
        );
        carried.Object.Add<CompactWhenLong>();
        var load = Load(out var limit);
        var belongings = Column(purse, tiles, load, carried).Spaced(16).Aligned(Justify.Start, Align.Start).At(Anchors.TopLeft, 52, -Edge);
        // The delegate's parameter type makes this add an InventoryLimitDisplay. It sits on the
        // column, not on the chip it gets as its panel, so hiding that panel does not deactivate
        // the display's own object.
        belongings.Object.Add(limit);
        return belongings;
    }

    /// <summary>Builds the chip with the carried amount and its limit, shown only when the inventory is limited.</summary>
    private static UiElement Load(out Action<InventoryLimitDisplay> setup)
    {
        var load = Widget.Chip(Icons.Of("bag"), "", out _, out var carried).Named("Load");
        load.Put(Text("", Style.Heading).With(static t => t.Wraps = false).Out(out var limit));
        setup = display =>
        {
            display.panel = load.Object;
            display.currentLabel = carried;
            display.totalLabel = limit;
        };
        return load;
    }

    private static UiElement Purse(out Animator money)
    {
        var purse = Counter.Of("coin", 0).Named("Money");
        purse.Put(Make<UiElement>("Red")).WithLook(Style.Pill with { Fill = Style.Bad.WithAlpha(0.6f), ShadowColor = default }).Filling();
        purse.Object.Add<UIMoneyDisplay>(static d =>
        {
            d.numberBehaviour = UIBaseCurrencyDisplay.NumberBehaviour.COUNT_BOTH;
            d.countSpeed = 8;
            d.playSound = true;
            d.addSound = SoundManager.SoundEventType.COIN_COUNT;
            d.minimumSoundInterval = 0.12f;
        });
        money = purse.Object.Add<Animator>(static a => a.Controller = HudStates.Money);
        return purse;
    }

    /// <summary>Sets a grid's column count so that no column exceeds a maximum number of rows.</summary>
    private sealed class ColumnBreaker : Component
    {
        /// <summary>
        /// Must be above zero before the first frame, because OnFrame divides by it.
        /// </summary>
        public int Most { get; set; }

        /// <summary>
        /// Rounds up: with Most = 8, nine children give 16 / 8 = 2 columns. An empty grid gives 7 /
        /// 8 = 0, which Max raises to 1.
        /// </summary>
        protected override void OnFrame() => Get<UiElement>()!.Columns = Math.Max(1, (Transform.ChildCount + Most - 1) / Most);
    }
}

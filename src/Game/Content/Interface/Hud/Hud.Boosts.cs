/*
 * Builds the bottom-right corner of the HUD: two boost offers above a grid of running boosts.
 * Boosts creates these parts and hands their labels, images and ring animators to a
 * TimedUpgradeManager, along with a list that pairs the boostRow template with the grid. A click
 * on an offer goes back to that manager through its static instance. GridRowLimit adapts the
 * grid's columns to its child count in each frame, and HideWhileScreenOpen fades the corner as
 * one.
 */
using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.Interface;

// The bottom right of the HUD: active boosts and boost offers.
public static partial class Hud
{
    private const int MaxBoostRows = 8;

    private static readonly Color inactiveOfferColor = Color.White.WithAlpha(0.85f);

    /// <summary>
    /// The factory adds the UITimedBoosterItem last, when the out parameters already hold the icon
    /// and labels it needs. The list in Boosts names the same component type, so the two must
    /// change together.
    /// </summary>
    private static readonly Template boostRow = new(
        "Boost",
        static () =>
        {
            var row = Row(
                    Picture(null, 80).Out(out var icon),
                    Column(
                        Text("", Style.Small).With(static t => t.Wraps = false).Out(out var affect),
                        Text("", Style.Heading).With(static t => t.Wraps = false).Out(out var time)
                    )
                )
                .WithLook(Style.Pill)
                .Padded((20, 6, 40, 8))
                .Spaced(12);
            return row
                .Object.Add<UITimedBoosterItem>(item =>
                {
                    item.icon = icon;
                    item.affect = affect;
                    item.time = time;
                })
                .Object;
        }
    );

    private static UiElement Boosts()
    {
        var rows = Grid(1).Named("Running Boosts").Spaced(10);
        rows.Object.Add<GridRowLimit>(static c => c.MaxRows = MaxBoostRows);
        var harvest = OfferButton("harvest", "x2", static m => m.ShowGoldenToolOffer(), out var harvestTime, out var harvestRing);
        var income = OfferButton(
            "coin",
            $"x{BoostTable.IncomeFactor}",
            static m => m.ShowDoubleIncome(),
            out var incomeTime,
            out var incomeRing
        );
        var offers = Column(harvest, income).Named("Offers").Spaced(24);
        // The manager gets a scene object of its own, outside the corner, and only holds
        // references into it. It is added after both offers and the grid exist, since the setup
        // reads them.
        new SceneObject("Boosts").Add<TimedUpgradeManager>(m =>
        {
            m.upgrades = [.. BoostTable.All()];
            m.list = new ListRows<UITimedBoosterItem>(boostRow, rows.Transform);
            m.uiOffersPanel = offers.Object;
            m.bonusActiveButtonColor = Color.White;
            m.bonusInactiveButtonColor = inactiveOfferColor;
            m.goldenToolButton = harvest.Object;
            m.goldenToolTimer = harvestTime;
            m.outlineAnimGoldTool = harvestRing;
            m.doubleIncomeButton = income.Object;
            m.doubleIncomeTimer = incomeTime;
            m.outlineAnimDoubleIncome = incomeRing;
            // The image searches run once, after OfferButton has put all the parts into the
            // buttons.
            m.goldenToolButtonImages = harvest.GetAllInChildren<Image>();
            m.doubleIncomeButtonImages = income.GetAllInChildren<Image>();
        });
        var corner = Column(offers, rows)
            .Named("Boosts")
            .Spaced(24)
            .Aligned(Justify.End, Align.End)
            .At(Anchors.BottomRight, -EdgeMargin, EdgeMargin);
        corner.Object.Add<HideWhileScreenOpen>();
        return corner;
    }

    /// <summary>Builds a boost offer button, with the remaining time below it while the boost is active.</summary>
    private static Button OfferButton(string icon, string factor, Action<TimedUpgradeManager> open, out Label time, out Animator ring)
    {
        // Reads the instance at the click, not while building: Boosts calls this method before it
        // adds the manager. A click needs the manager to exist.
        var button = Widget.IconButton(icon, () => open(TimedUpgradeManager.instance!), Style.Tile with { Radius = 70 }).Sized(130, 130);
        button
            .Put(Make<UiElement>("Outline"))
            .WithLook(
                new BoxLook
                {
                    Radius = 80,
                    BorderWidth = 10,
                    BorderColor = Color.Hex(0xFFD257),
                }
            )
            .Filling(-8);
        // Resizes the icon before the badge and the time label go in, so the search sees only the
        // button's own content and the outline.
        button.GetInChildren<Image>()!.SetSize(92, 92);
        button.Put(Widget.Badge(factor));
        button.Put(Text("", Style.Subtitle, TextAlign.Center).With(static t => t.Wraps = false)).At(Anchors.Bottom, 0, -10).Out(out time);
        ring = button.Object.Add<Animator>(static a => a.Controller = HudStates.Offer);
        return button;
    }

    /// <summary>Sets a grid's column count so that no column exceeds a maximum number of rows.</summary>
    private sealed class GridRowLimit : Component
    {
        /// <summary>
        /// Must be set above zero before the first frame, as it is the divisor in OnFrame.
        /// </summary>
        public int MaxRows { get; set; }

        /// <summary>
        /// Integer division rounded up: with MaxRows = 8, eight children give 15 / 8 = 1 column and
        /// nine give 16 / 8 = 2. Without Max, an empty grid would get 0 columns.
        /// </summary>
        protected override void OnFrame() => Get<UiElement>()!.Columns = Math.Max(1, (Transform.ChildCount + MaxRows - 1) / MaxRows);
    }
}

/*
 * Gives the simulated player its view of the game: position, money, stock, sources, huts, prices
 * and walkable ground. Properties query the live scene on each access, so two reads can differ
 * once time has passed. Numbers come from label texts through Read, which turns anything
 * unreadable into 0. Only the chart of the ground is kept between calls.
 */
using System.Globalization;
using System.Numerics;
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Ui;

namespace Driftrow.Tests.Playthrough;

/// <summary>What can be seen in the picture and read on its labels. Nothing here looks behind them.</summary>
internal sealed class Eyes(HeadlessApp app)
{
    /// <summary>
    /// The counts for which the chart was drawn. They are replaced together with it, so a
    /// difference from the present counts means that it must be redrawn.
    /// </summary>
    private (int Tiles, int Broken) charted;
    private Chart? chart;

    public string Text => app.ScreenText;

    public Vector3 Me => Player.instance!.Transform.Position;

    public double Money => Read(NumberOn("Money"));

    public int Tiles => (int)Read(NumberOn("Tiles"));

    /// <summary>The list at the side of the screen.</summary>
    public Dictionary<string, double> Carried => Listed(UIHudScreen.instance!.inventoryDisplay!);

    /// <summary>
    /// Crop positions are given only for a GatheringGround, and only for crops alive and active.
    /// For other producers they are null, which differs from an empty list, where nothing is ripe
    /// to pick.
    /// </summary>
    public IEnumerable<Source> Sources =>
        from producer in ProductionBuilding.objects
        where producer.Object.IsActive
        select new Source(
            NameOf(producer.resourceType),
            producer.Transform.Position,
            producer.UIHarvestPrompt is { IsActive: true },
            producer is GatheringGround ? [.. producer.harvestPoints.Where(static crop => crop.IsAlive() && crop.Object.IsActive).Select(static crop => crop.Position)] : null);

    /// <summary>
    /// Huts without a menu trigger are left out, since there is no door to walk to. A hut that is
    /// neither sale building nor warehouse counts as a workshop, and goods and stock stay empty
    /// where a hut has none to show.
    /// </summary>
    public IEnumerable<Stand> Stands =>
        from hut in Scenes.FindAll<Hut>()
        let door = hut.GetInChildren<TriggerBuildingMenu>()
        where door != null
        select new Stand(
            hut is SaleBuilding ? StandKind.Market : hut is WarehouseBuilding ? StandKind.Barn : StandKind.Workshop,
            door.Transform.Position,
            hut.affordablePrompt is { IsActive: true },
            hut switch
            {
                SaleBuilding market => [.. market.acceptedResources.Select(NameOf)],
                CraftBuilding workshop => [.. workshop.craftables.Select(static recipe => NameOf(recipe.inputResource.resource))],
                _ => [],
            },
            hut is StockHut { inventoryDisplay: { } baskets } ? Listed(baskets) : []);

    /// <summary>
    /// A sign without a label reads as 0 and is dropped by the price filter.
    /// </summary>
    public IEnumerable<Offer> Offers =>
        from sign in Scenes.FindAll<PriceSign>()
        let price = Read(sign.GetInChildren<Label>()?.PlainText)
        where price > 0
        select new Offer(sign.Transform.Position, price);

    /// <summary>The screen that lies above all others, the picture's own part aside.</summary>
    public UIBaseScreen? OpenScreen => Host.Current.Get<OpenScreens>().Top;

    public Ways Ways
    {
        get
        {
            // Broken tiles are part of the ground as well. They are also counted separately, so a
            // tile that breaks changes the key even though the total stays the same.
            var ground = BaseWorldSegment.objects.Where(static tile => tile.activeModel.IsActive || tile.brokenModel.IsActive).ToList();
            var seen = (ground.Count, ground.Count(static tile => tile.brokenModel.IsActive));
            if (chart == null || charted != seen) (chart, charted) = (new Chart([.. ground.Select(static tile => tile.Transform.Position)]), seen);
            // The chart may be an old one, but the position is current in each answer.
            return new Ways(chart, Me);
        }
    }

    /// <summary>"x 1.25k" is 1250.</summary>
    public static double Read(string? label)
    {
        // Only the last word matters: "x 1,250k" becomes "1250k".
        var text = (label ?? "").Split(' ').LastOrDefault("").Replace(",", "", StringComparison.Ordinal);
        // Counts the leading characters of a number: "1.25k" gives 4, which splits it into "1.25"
        // and "k". A word that starts with a letter gives 0, fails to parse and reads as 0.
        var digits = text.TakeWhile(static c => char.IsAsciiDigit(c) || c is '.' or '-').Count();
        return double.TryParse(text[..digits], CultureInfo.InvariantCulture, out var number) ? number * Currency.GetSuffixMultiplier(text[digits..]) : 0;
    }

    private static string NameOf(ResourceManager.Type resource) => resource.ToString().ToLowerInvariant();

    /// <summary>
    /// A missing part or one without labels gives null, which Read takes as 0. Where a part has
    /// several labels, the last one is used.
    /// </summary>
    private static string? NumberOn(string part) =>
        UIHudScreen.instance!.Get<UiElement>()!.Find<UiElement>(part)?.GetAllInChildren<Label>().LastOrDefault()?.PlainText;

    /// <summary>
    /// Rows without an icon are skipped. The sprite's name is the key, so two shown rows with the
    /// same sprite would make ToDictionary throw.
    /// </summary>
    private static Dictionary<string, double> Listed(UIInventoryDisplay list) =>
        list.list.Shown.Where(static row => row.icon.Sprite != null).ToDictionary(static row => row.icon.Sprite!.Name, static row => Read(row.amount.Text));
}

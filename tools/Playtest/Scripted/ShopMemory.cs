using System.Numerics;

namespace Driftrow.Playtest.Scripted;

/// <summary>Remembers the hut menus that the player has seen, and decides which purchases are worthwhile.</summary>
internal sealed class ShopMemory(ScriptedPlayer player)
{
    /// <summary>Price limits for each kind of purchase, as multiples of the next tile's price.</summary>
    private const double HelperPriceLimit = 1.5;
    private const double RecipePriceLimit = 0.3;
    private const double UpgradePriceLimit = 0.6;
    private const double MinorPriceLimit = 0.03;

    /// <summary>Longest accepted payback time of a sale price upgrade.</summary>
    private const double MaxPaybackSeconds = 600;

    /// <summary>Price limit of an improvement, in units of its resource: about five minutes of a helper's output.</summary>
    private const double MaxImprovementCostInUnits = 150;

    /// <summary>The longest walk for a minor upgrade, in world units.</summary>
    private const float MaxMinorPathLength = 12;

    /// <summary>Limit on sale price upgrades between two tile purchases.</summary>
    private const int MaxUpgradesPerTile = 4;

    private readonly Dictionary<Vector3, List<MenuRow>> menus = [];
    private (int Tiles, int Count) upgrades;

    /// <summary>The helper that the player is saving for instead of the next tile, or null.</summary>
    public MenuRow? SavingFor =>
        menus
            .Values.SelectMany(static menu => menu)
            .Where(item => item.Kind == MenuRowKind.Helper && IsWanted(item))
            .MinBy(static item => item.Price);

    public void RecordPurchase(MenuRow item)
    {
        if (upgrades.Tiles != player.Perception.TileCount)
            upgrades = (player.Perception.TileCount, 0);
        if (item.Kind == MenuRowKind.Price)
            upgrades.Count++;
    }

    /// <summary>Clears the remembered menus, for a new raft.</summary>
    public void Clear() => menus.Clear();

    public void SetMenu(Vector3 door, IEnumerable<MenuRow> menu) => menus[door] = [.. menu];

    /// <summary>Whether the hut is new, or sells something that the player wants and can pay.</summary>
    /// <param name="door">The door position, which identifies the hut.</param>
    /// <param name="pathLength">The length of the path to the hut.</param>
    public bool IsWorthVisiting(Vector3 door, float pathLength) =>
        !menus.TryGetValue(door, out var menu)
        || menu.Exists(item =>
            (pathLength < MaxMinorPathLength || item.Kind is MenuRowKind.Helper or MenuRowKind.Recipe) && ShouldBuy(item)
        );

    /// <summary>Returns a workshop's unlocked recipes.</summary>
    public IEnumerable<Recipe> RecipesOf(Vector3 door) =>
        menus
            .GetValueOrDefault(door, [])
            .Where(static item => item.Kind == MenuRowKind.Improvement)
            .Select(static item => item.Recipe)
            .OfType<Recipe>();

    public bool ShouldBuy(MenuRow item) =>
        item.Price <= player.Perception.Money
        && IsWanted(item)
        && (item.Kind == MenuRowKind.Helper || SavingFor is not { } savingsGoal || item.Price < savingsGoal.Price * MinorPriceLimit);

    private bool IsWanted(MenuRow item) =>
        item.Price <= player.CheapestTilePrice * PriceLimitOf(item.Kind)
        && item.Kind switch
        {
            // A helper is useless without a producer of its resource.
            MenuRowKind.Helper => player.ProducedResources.Contains(item.Resource),
            MenuRowKind.Price => (upgrades.Count < MaxUpgradesPerTile || upgrades.Tiles != player.Perception.TileCount)
                && item.Price < item.SalePriceIncrease * player.Prices.SalesRate(item.Resource) * MaxPaybackSeconds,
            MenuRowKind.Improvement => item.Price <= player.Prices.ValueOf(item.Resource) * MaxImprovementCostInUnits,
            _ => true,
        };

    private static double PriceLimitOf(MenuRowKind kind) =>
        kind switch
        {
            MenuRowKind.Helper => HelperPriceLimit,
            MenuRowKind.Recipe => RecipePriceLimit,
            MenuRowKind.Price => UpgradePriceLimit,
            _ => MinorPriceLimit,
        };
}

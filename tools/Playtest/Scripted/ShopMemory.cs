using System.Numerics;

namespace Driftrow.Playtest.Scripted;

/// <summary>Remembers the hut menus that the player has seen, and decides which purchases are worthwhile.</summary>
internal sealed class ShopMemory(Newcomer player)
{
    /// <summary>Price limits for each kind of purchase, as multiples of the next tile's price.</summary>
    private const double HelperShare = 1.5;
    private const double RecipeShare = 0.3;
    private const double UpgradeShare = 0.6;
    private const double TrifleShare = 0.03;

    /// <summary>Longest accepted payback time of a sale price upgrade.</summary>
    private const double Patience = 600;

    /// <summary>Price limit of an improvement, in units of its resource: about five minutes of a helper's output.</summary>
    private const double Diligence = 150;

    /// <summary>The longest walk for a minor upgrade, in world units.</summary>
    private const float ShortWay = 12;

    /// <summary>Limit on sale price upgrades between two tile purchases.</summary>
    private const int Variety = 4;

    private readonly Dictionary<Vector3, List<MenuRow>> menus = [];
    private (int Tiles, int Count) upgrades;

    /// <summary>The helper that the player is saving for instead of the next tile, or null.</summary>
    public MenuRow? SavingFor =>
        menus
            .Values.SelectMany(static menu => menu)
            .Where(ware => ware.Kind == MenuRowKind.Helper && IsWanted(ware))
            .MinBy(static ware => ware.Price);

    public void Buy(MenuRow ware)
    {
        if (upgrades.Tiles != player.Perception.Tiles)
            upgrades = (player.Perception.Tiles, 0);
        if (ware.Kind == MenuRowKind.Price)
            upgrades.Count++;
    }

    /// <summary>Clears the remembered menus, for a new raft.</summary>
    public void Forget() => menus.Clear();

    public void Learn(Vector3 door, IEnumerable<MenuRow> menu) => menus[door] = [.. menu];

    /// <summary>Whether the hut is new, or sells something that the player wants and can pay.</summary>
    /// <param name="door">The door position, which identifies the hut.</param>
    /// <param name="length">The length of the path to the hut.</param>
    public bool IsCalling(Vector3 door, float length) =>
        !menus.TryGetValue(door, out var menu)
        || menu.Exists(ware => (length < ShortWay || ware.Kind is MenuRowKind.Helper or MenuRowKind.Recipe) && CanHave(ware));

    /// <summary>Returns a workshop's unlocked recipes.</summary>
    public IEnumerable<Recipe> RecipesOf(Vector3 door) =>
        menus
            .GetValueOrDefault(door, [])
            .Where(static ware => ware.Kind == MenuRowKind.Improvement)
            .Select(static ware => ware.Recipe)
            .OfType<Recipe>();

    public bool CanHave(MenuRow ware) =>
        ware.Price <= player.Perception.Money
        && IsWanted(ware)
        && (ware.Kind == MenuRowKind.Helper || SavingFor is not { } dream || ware.Price < dream.Price * TrifleShare);

    private bool IsWanted(MenuRow ware) =>
        ware.Price <= player.NextGoal * ShareOf(ware.Kind)
        && ware.Kind switch
        {
            // A helper is useless without a producer of its resource.
            MenuRowKind.Helper => player.Sources.Contains(ware.Resource),
            MenuRowKind.Price => (upgrades.Count < Variety || upgrades.Tiles != player.Perception.Tiles)
                && ware.Price < ware.Gain * player.Prices.Pace(ware.Resource) * Patience,
            MenuRowKind.Improvement => ware.Price <= player.Prices.Of(ware.Resource) * Diligence,
            _ => true,
        };

    private static double ShareOf(MenuRowKind kind) =>
        kind switch
        {
            MenuRowKind.Helper => HelperShare,
            MenuRowKind.Recipe => RecipeShare,
            MenuRowKind.Price => UpgradeShare,
            _ => TrifleShare,
        };
}

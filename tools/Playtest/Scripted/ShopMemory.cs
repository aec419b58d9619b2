using System.Numerics;

namespace Driftrow.Playtest.Scripted;

/// <summary>What the menus of the huts offer, as far as the player remembers, and what of it the player would like.</summary>
internal sealed class ShopMemory(Newcomer player)
{
    /// <summary>Of the price of the next tile.</summary>
    private const double HelperShare = 1.5;
    private const double RecipeShare = 0.3;
    private const double UpgradeShare = 0.6;
    private const double TrifleShare = 0.03;

    /// <summary>Seconds in which a better price must have paid for itself.</summary>
    private const double Patience = 600;

    /// <summary>Units that an improvement may cost: about what a helper brings in five minutes.</summary>
    private const double Diligence = 150;

    /// <summary>Units that one walks for something small.</summary>
    private const float ShortWay = 12;

    /// <summary>Better prices in a row, until it is time for something to look at.</summary>
    private const int Variety = 4;

    private readonly Dictionary<Vector3, List<MenuRow>> menus = [];
    private (int Tiles, int Count) upgrades;

    /// <summary>The helper for whom the player puts money aside, rather than for the next tile.</summary>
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

    /// <summary>On another raft everything is different.</summary>
    public void Forget() => menus.Clear();

    public void Learn(Vector3 door, IEnumerable<MenuRow> menu) => menus[door] = [.. menu];

    /// <summary>Whether the hut is new, or sells something that the player wants and can pay.</summary>
    /// <param name="door">Tells the hut.</param>
    /// <param name="length">Of the way there.</param>
    public bool IsCalling(Vector3 door, float length) =>
        !menus.TryGetValue(door, out var menu)
        || menu.Exists(ware => (length < ShortWay || ware.Kind is MenuRowKind.Helper or MenuRowKind.Recipe) && CanHave(ware));

    /// <summary>What a workshop makes for the player.</summary>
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
            // Without a source there would be nothing to do for it.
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

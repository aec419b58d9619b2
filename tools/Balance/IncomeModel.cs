using Driftrow.Content.World;
using Type = ResourceManager.Type;

namespace Driftrow.Balance;

/// <summary>
/// Computes the income per second from the player's producers, huts and helpers. The durations were measured in the game.
/// </summary>
internal sealed class IncomeModel(IReadOnlyList<ResourceManager.Data> resources, float valueMultiplier)
{
    /// <summary>Units that a full producer yields in one harvest.</summary>
    private const float UnitsPerHarvest = 10;

    /// <summary>Seconds to walk from one producer to the next.</summary>
    private const float WalkSeconds = 1.8f;

    /// <summary>Seconds per harvest hit at the first upgrade level.</summary>
    private const float HitSeconds = 0.85f;

    private const float FieldGatherSeconds = 3;
    private const float RefillSeconds = 5;
    private const float FieldRefillSeconds = 12;
    private const float WoodCooldownSeconds = 10;

    /// <summary>The fraction of time spent harvesting rather than selling, buying or looking around.</summary>
    private const float HarvestTimeFraction = 0.8f;

    /// <summary>Units that a helper delivers per second.</summary>
    private const float HelperUnitsPerSecond = 0.5f;

    private readonly Dictionary<Type, int> producerCounts = [];

    public HashSet<Type> Sellable { get; } = [];

    public HashSet<Type> Storable { get; } = [];

    public HashSet<Type> Helpers { get; } = [];

    public IEnumerable<ResourceManager.Data> Harvested =>
        resources.Where(r => producerCounts.ContainsKey(r.type) && Sellable.Contains(r.type));

    public void AddProducer(Type resource) => producerCounts[resource] = producerCounts.GetValueOrDefault(resource) + 1;

    public bool CanHire(Type resource) =>
        Storable.Contains(resource) && producerCounts.ContainsKey(resource) && !Helpers.Contains(resource);

    /// <summary>Returns coins per second. The player harvests the most profitable resources first; all helpers work all the time.</summary>
    public double Income()
    {
        var time = HarvestTimeFraction;
        var income = 0.0;
        foreach (
            var (coinsPerSecond, availability) in Harvested.Select(HarvestRate).OrderByDescending(static harvest => harvest.CoinsPerSecond)
        )
        {
            var spent = Math.Min(time, availability);
            income += spent * coinsPerSecond;
            time -= spent;
        }

        return income + Harvested.Where(r => Helpers.Contains(r.type)).Sum(r => r.value * valueMultiplier * HelperUnitsPerSecond);
    }

    /// <summary>Returns the coins per second of harvesting a resource, and the fraction of time for which it is available.</summary>
    private (double CoinsPerSecond, float Availability) HarvestRate(ResourceManager.Data resource)
    {
        var speed = 1 + (0.22f * Math.Min(resource.upgrade.level, 9));
        var isField = Producers.IsCrop(resource.type);
        var harvest = WalkSeconds + (isField ? FieldGatherSeconds : HitSeconds * UnitsPerHarvest / speed);
        var refillSeconds =
            isField ? FieldRefillSeconds
            : resource.type == Type.WOOD ? RefillSeconds + WoodCooldownSeconds
            : RefillSeconds;
        return (
            UnitsPerHarvest * resource.value * valueMultiplier / harvest,
            Math.Min(1, producerCounts[resource.type] * harvest / (harvest + refillSeconds))
        );
    }
}

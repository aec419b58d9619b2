using Driftrow.Content.World;
using Type = ResourceManager.Type;

namespace Driftrow.Balance;

/// <summary>
/// Computes the income per second from the player's producers, huts and helpers. The durations were measured in the game.
/// </summary>
internal sealed class Purse(IReadOnlyList<ResourceManager.Data> resources, float values)
{
    /// <summary>Units that a full producer yields in one harvest.</summary>
    private const float Load = 10;

    /// <summary>Seconds to walk from one producer to the next.</summary>
    private const float Walk = 1.8f;

    /// <summary>Seconds per harvest hit at the first upgrade level.</summary>
    private const float Stroke = 0.85f;

    private const float Gathering = 3;
    private const float Filling = 5;
    private const float FieldFilling = 12;
    private const float WoodRest = 10;

    /// <summary>The fraction of time spent harvesting rather than selling, buying or looking around.</summary>
    private const float Busy = 0.8f;

    /// <summary>Units that a helper delivers per second.</summary>
    private const float HelperPace = 0.5f;

    private readonly Dictionary<Type, int> sources = [];

    public HashSet<Type> Sold { get; } = [];

    public HashSet<Type> Stored { get; } = [];

    public HashSet<Type> Helpers { get; } = [];

    public IEnumerable<ResourceManager.Data> Harvested => resources.Where(r => sources.ContainsKey(r.type) && Sold.Contains(r.type));

    public void AddSource(Type resource) => sources[resource] = sources.GetValueOrDefault(resource) + 1;

    public bool CanHire(Type resource) => Stored.Contains(resource) && sources.ContainsKey(resource) && !Helpers.Contains(resource);

    /// <summary>Returns coins per second. The player harvests the most profitable resources first; all helpers work all the time.</summary>
    public double Income()
    {
        var time = Busy;
        var income = 0.0;
        foreach (var (worth, share) in Harvested.Select(Work).OrderByDescending(static work => work.Worth))
        {
            var spent = Math.Min(time, share);
            income += spent * worth;
            time -= spent;
        }

        return income + Harvested.Where(r => Helpers.Contains(r.type)).Sum(r => r.value * values * HelperPace);
    }

    /// <summary>Returns the coins per second of harvesting a resource, and the fraction of time for which it is available.</summary>
    private (double Worth, float Share) Work(ResourceManager.Data resource)
    {
        var speed = 1 + (0.22f * Math.Min(resource.upgrade.level, 9));
        var isField = Producers.IsCrop(resource.type);
        var work = Walk + (isField ? Gathering : Stroke * Load / speed);
        var rest =
            isField ? FieldFilling
            : resource.type == Type.WOOD ? Filling + WoodRest
            : Filling;
        return (Load * resource.value * values / work, Math.Min(1, sources[resource.type] * work / (work + rest)));
    }
}

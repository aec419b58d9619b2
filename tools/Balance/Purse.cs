using Driftrow.Content.World;
using Type = ResourceManager.Type;

namespace Driftrow.Balance;

/// <summary>What a player owns, and what it brings in a second. The times were measured in the game.</summary>
internal sealed class Purse(IReadOnlyList<ResourceManager.Data> resources, float values)
{
    /// <summary>Units that a source holds, and that a player takes in one go.</summary>
    private const float Load = 10;

    /// <summary>Seconds from one source to the next.</summary>
    private const float Walk = 1.8f;

    /// <summary>Seconds of a stroke at the first level.</summary>
    private const float Stroke = 0.85f;

    private const float Gathering = 3;
    private const float Filling = 5;
    private const float FieldFilling = 12;
    private const float WoodRest = 10;

    /// <summary>The share of the time that is left beside selling, buying and looking around.</summary>
    private const float Busy = 0.8f;

    /// <summary>Units that a helper brings in a second.</summary>
    private const float HelperPace = 0.5f;

    private readonly Dictionary<Type, int> sources = [];

    public HashSet<Type> Sold { get; } = [];

    public HashSet<Type> Stored { get; } = [];

    public HashSet<Type> Helpers { get; } = [];

    public IEnumerable<ResourceManager.Data> Harvested => resources.Where(r => sources.ContainsKey(r.type) && Sold.Contains(r.type));

    public void AddSource(Type resource) => sources[resource] = sources.GetValueOrDefault(resource) + 1;

    public bool CanHire(Type resource) => Stored.Contains(resource) && sources.ContainsKey(resource) && !Helpers.Contains(resource);

    /// <summary>Coins in a second: the player works where it pays most, the helpers everywhere.</summary>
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

    /// <summary>What a second of work on a resource brings, and the share of the time for which there is work.</summary>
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

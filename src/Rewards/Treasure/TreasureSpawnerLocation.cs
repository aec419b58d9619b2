/// <summary>Marks a place where a treasure chest may appear, for as long as it is enabled.</summary>
public sealed class TreasureSpawnerLocation : Component
{
    private static readonly PerHost<List<TreasureSpawnerLocation>> all = new(static () => []);

    /// <summary>Raised just before a chest is put here; the place may still move.</summary>
    public readonly Driftrow.Engine.EventList onSpawning = new();

    public static List<TreasureSpawnerLocation> spawnerLocations => all.Value;

    protected override void OnEnabled() => spawnerLocations.Add(this);

    protected override void OnDisabled() => spawnerLocations.Remove(this);

    protected override void OnDestroyed() => spawnerLocations.Remove(this);
}

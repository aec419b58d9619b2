/// <summary>A spawn point for treasure chests. It is used only while enabled.</summary>
public sealed class TreasureSpawnerLocation : Component
{
    private static readonly PerHost<List<TreasureSpawnerLocation>> all = new(static () => []);

    /// <summary>Raised just before a chest is spawned here; a listener may still move the spawn point.</summary>
    public readonly Driftrow.Engine.EventList onSpawning = new();

    public static List<TreasureSpawnerLocation> spawnerLocations => all.Value;

    protected override void OnEnabled() => spawnerLocations.Add(this);

    protected override void OnDisabled() => spawnerLocations.Remove(this);

    protected override void OnDestroyed() => spawnerLocations.Remove(this);
}

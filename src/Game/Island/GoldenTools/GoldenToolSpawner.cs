/// <summary>Puts a golden tool beside its producer now and then.</summary>
public sealed class GoldenToolSpawner : Component
{
    private static readonly PerHost<List<SpawnedTool>> all = new(static () => []);

    public ProductionBuilding building = null!;

    public static GoldenToolSpawner? instance => SceneSingle<GoldenToolSpawner>.Current;

    /// <summary>Every golden tool there is.</summary>
    public static List<SpawnedTool> spawnedTools => all.Value;

    public static int maxSpawnedTools => BaseWorldSegment.numOwnedTiles switch
    {
        < 10 => 1,
        < 20 => 2,
        _ => 300,
    };

    public void SpawnTool() { } // TODO

    protected override void OnCreated() => SceneSingle<GoldenToolSpawner>.Current = this; // TODO

    public sealed class SpawnedTool
    {
        public ProductionBuilding building = null!;
        public GoldenTool tool = null!;
    }
}

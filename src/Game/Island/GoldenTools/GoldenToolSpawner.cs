/// <summary>Periodically spawns a golden tool next to its producer.</summary>
public sealed class GoldenToolSpawner : Component
{
    private const float TileSize = 4;

    /// <summary>The minimum distance from the player at which a tool can spawn.</summary>
    private const float MinPlayerDistance = 1.5f;

    private static readonly PerHost<List<SpawnedTool>> all = new(static () => []);

    public ProductionBuilding building = null!;

    public static GoldenToolSpawner? instance => SceneSingleton<GoldenToolSpawner>.Current;

    /// <summary>All golden tools currently in the world.</summary>
    public static List<SpawnedTool> spawnedTools => all.Value;

    public static int maxSpawnedTools =>
        BaseWorldSegment.numOwnedTiles switch
        {
            < 10 => 1,
            < 20 => 2,
            _ => 300,
        };

    /// <summary>Spawns a tool, if none exists for this resource, its boost can be extended and a neighbouring tile is free.</summary>
    public void SpawnTool()
    {
        if (spawnedTools.Count >= maxSpawnedTools || spawnedTools.Exists(other => other.building.resourceType == building.resourceType))
            return;
        if (TimedUpgradeManager.Get($"harvest_{building.resourceType}") is { IsWorthAVideo: false })
            return;
        if (FXManager.instance?.goldenTool is not { } template || Player.instance is not { } player)
            return;
        if (building.segment is not { } tile || FindSpawnPosition(tile) is not { } position)
            return;
        if (Vector3.Distance(player.Transform.Position, position) < MinPlayerDistance)
            return;
        var harvestAnimation = player.animation?.data.Find(entry => entry.type == building.characterHarvestAnimation);
        if (harvestAnimation?.rightHandEquip is not { } model)
            return;
        var tool = template.Build<GoldenTool>(null, spawned => spawned.Transform.Position = position);
        tool.Init(model, building);
        spawnedTools.Add(new SpawnedTool { building = building, tool = tool });
    }

    protected override void OnCreated()
    {
        SceneSingleton<GoldenToolSpawner>.Current = this;
        building ??= Get<ProductionBuilding>()!;
    }

    protected override void OnStarted() => WaitAndSpawn();

    private static Vector3? FindSpawnPosition(BaseWorldSegment tile)
    {
        var free = tile.DirectionsTo(static other => other is { hasBuilding: false, goldenToolIgnoresSegment: false } && !HoldsTool(other));
        return free.Count == 0 ? null : tile.Transform.Position + (free.RandomItem() * TileSize);
    }

    /// <summary>Whether a tile already has a tool. Producers share neighbouring tiles, and two tools there would overlap.</summary>
    private static bool HoldsTool(BaseWorldSegment tile) =>
        spawnedTools.Exists(other => ((other.tool.Transform.Position - tile.Transform.Position) with { Y = 0 }).Length() < TileSize / 2);

    /// <summary>Tries to spawn a tool at random real-time intervals for as long as the producer exists.</summary>
    private void WaitAndSpawn() =>
        this.After(
            Chance.Next(60, 120),
            () =>
            {
                // A producer on a broken tile or on another raft is inactive.
                if (Object.IsActive && building.allowGoldenTools && !FTUEManager.isOnboarding && !SDKManager.Manager.reviewMode)
                    SpawnTool();
                WaitAndSpawn();
            }
        );

    public sealed class SpawnedTool
    {
        public ProductionBuilding building = null!;
        public GoldenTool tool = null!;
    }
}

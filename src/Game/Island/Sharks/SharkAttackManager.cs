/// <summary>Periodically spawns a shark at the edge of the raft.</summary>
public sealed class SharkAttackManager : Component
{
    private const float HalfTileSize = 2;

    public Template sharkTemplate = null!;

    /// <summary>Only tiles nearer to the player than this are attacked.</summary>
    public float maximumSpawnDistance = 24;

    /// <summary>
    /// Read only when a wait has run out; while false, that attack is skipped and a new wait
    /// begins.
    /// </summary>
    public bool canSpawn;
    public SceneObject? shark;
    public float waitTime;
    public float elapsedTime;

    public static SharkAttackManager? instance => SceneSingleton<SharkAttackManager>.Current;

    /// <summary>
    /// The reference is not cleared when a shark leaves, so this relies on the liveness check to
    /// notice that its object was destroyed.
    /// </summary>
    public bool isAttacking => shark.IsAlive();

    private static bool IsPlayerBusy =>
        GameManager.isMinigameActive || UIMapScreen.instance is { isVisible: true } || UIShop.instance is { isVisible: true };

    /// <summary>Spawns a shark now, if there is a tile to attack.</summary>
    public void MakeSharkAttack()
    {
        EngineLog.Info("Making shark");
        // A living shark ends the call before a tile is picked, so there is one attack at a time
        // and no misleading log from the filters.
        if (isAttacking || PickTile() is not { } tile)
            return;
        var waterDirections = tile.DirectionsToWater();
        if (waterDirections.Count == 0)
        {
            EngineLog.Info("No water beside the tile for the shark");
            return;
        }

        var position = tile.Transform.Position + (waterDirections.RandomItem() * HalfTileSize);
        var attacker = sharkTemplate.Build<Shark>(
            null,
            spawned =>
            {
                // The position must be set before LookAt, which computes the rotation from where
                // the shark stands.
                spawned.Transform.Position = position;
                spawned.Transform.LookAt(tile.Transform.Position);
                // With this set, the shark bites without advancing its break timer.
                spawned.isOnboarding = FTUEManager.isOnboarding;
            }
        );
        shark = attacker.Object;
        if (FTUEManager.isOnboarding)
            FTUEManager.OverridePointerLocation(attacker.Transform);
        // Setup supplies the target, action and marker that the shark uses when it leaves, and
        // blocks the tile's actions until then.
        attacker.Setup(tile);
        EngineLog.Info("made shark");
    }

    public void SetSpawner(bool active) => canSpawn = active;

    protected override void OnCreated() => SceneSingleton<SharkAttackManager>.Current = this;

    protected override void OnStarted()
    {
        canSpawn = true;
        RestartTimer();
    }

    protected override void OnFrame()
    {
        if (FTUEManager.isOnboarding || SDKManager.Manager.reviewMode)
            return;
        if (elapsedTime < waitTime)
        {
            // Time spent in a mini-game, the map or the shop does not count, so the wait is
            // prolonged by that much.
            if (!IsPlayerBusy)
                elapsedTime += Clock.Delta;
            return;
        }

        if (canSpawn)
            MakeSharkAttack();
        // Restarts even when nothing was spawned, so a failed attempt waits a full new interval
        // instead of searching again on the next frame.
        RestartTimer();
    }

    private void RestartTimer()
    {
        elapsedTime = 0;
        waitTime = Chance.Next(90, 240);
    }

    /// <summary>A random edge tile that can be attacked. If there is none, logs the reason and returns null.</summary>
    private BaseWorldSegment? PickTile()
    {
        List<BaseWorldSegment> tiles = WorldManager.instance?.FindEdgeTiles() ?? [];
        // Each filter narrows the list left by the one before, and && stops at the first that
        // empties it, so one reason is logged. With 6 edge tiles, 4 active and all 4 holding
        // buildings, only the building message appears and distance is never tested. RandomItem
        // therefore always has a tile to choose from.
        return
            Filter(static _ => true, "No edge tiles for shark to eat")
            && Filter(
                static tile => tile.state == BaseWorldSegment.State.ACTIVE && tile.Object.IsActive,
                "No active edge tiles for shark to eat"
            )
            && Filter(static tile => !tile.sharkIgnoreOverride, "No tiles where sharkIgnoreOverride is false")
            && Filter(static tile => !tile.hasBuilding, "No tiles that are not buildings for shark to eat")
            && Filter(tile => tile.DistanceFromPlayer() < maximumSpawnDistance, "No tiles within distance for shark to eat")
            ? tiles.RandomItem()
            : null;

        bool Filter(Predicate<BaseWorldSegment> condition, string problem)
        {
            // FindAll makes a new list, so narrowing leaves the list from WorldManager unchanged.
            tiles = tiles.FindAll(condition);
            if (tiles.Count == 0)
                EngineLog.Info(problem);
            return tiles.Count > 0;
        }
    }
}

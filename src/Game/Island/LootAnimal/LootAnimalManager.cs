using Code.ZPSDKControllers;

/// <summary>Periodically spawns a loot animal.</summary>
public sealed class LootAnimalManager : Component
{
    /// <summary>Seconds added to the spawn interval from the remote config.</summary>
    private const float ExtraWaitSeconds = 16;

    /// <summary>The shortest spawn interval, whatever the remote config says.</summary>
    private const float MinWaitSeconds = 1;

    /// <summary>The preferred minimum spawn distance from the player.</summary>
    private const float MinSpawnDistance = 6;

    /// <summary>Seconds of real time before retrying a spawn that would have covered an open screen.</summary>
    private const float RetryTime = 3;

    /// <summary>The animals that can spawn; the first is used in the tutorial.</summary>
    public List<lootAnimalSpawnSettings> lootAnimals = [];

    public bool canSpawnLoop;

    /// <summary>The parent of the animals that cross the screen.</summary>
    public Transform lootAnimalCanvas = null!;

    /// <summary>The camera that renders only the animals that cross the screen.</summary>
    public Camera lootAnimalUICam = null!;

    public SimpleVectorPath lootAnimalUIPath = null!;

    /// <summary>The path used while the HUD shows offer buttons.</summary>
    public SimpleVectorPath lootAnimalUIOffersActivePath = null!;

    public SceneObject? lootAnimal;
    public float defaultWaitTime;
    public float waitTime;
    public float elapsedTime;

    public static LootAnimalManager? instance => SceneSingleton<LootAnimalManager>.Current;

    public bool isActive => lootAnimal.IsAlive();

    /// <summary>Spawns an animal now, replacing the current one.</summary>
    public void MakeLootAnimal(bool isOnBoarding)
    {
        lootAnimal.OrNull()?.Get<LootAnimal>()?.Leave();
        if (!isOnBoarding && SDKManager.Manager.reviewMode)
            return;
        if ((isOnBoarding ? lootAnimals[0] : lootAnimals.RandomItem()) is not { } chosen)
            return;
        if (!chosen.spawninUISpace)
        {
            if (FindSpawnPosition() is { } position)
                Spawn(chosen.animal, position, isOnBoarding);
        }
        else if (GameManager.isUIActive)
        {
            elapsedTime = 0;
            this.After(
                RetryTime,
                () =>
                {
                    // The screen may have been the offer of a trip to the bonus island, where no animals come.
                    if (canSpawnLoop || isOnBoarding)
                        MakeLootAnimal(isOnBoarding);
                }
            );
        }
        else
        {
            Spawn(chosen.animal, Vector3.Zero, isOnBoarding);
        }
    }

    /// <summary>Extends the current wait for the next animal.</summary>
    public void OnGotBonus() => waitTime += RemoteParameters.lootAnimalTimeAddedOnWatched;

    public void SetSpawner(bool active) => canSpawnLoop = active;

    public void test() => MakeLootAnimal(false);

    public void test2() => MakeLootAnimal(true);

    protected override void OnCreated()
    {
        SceneSingleton<LootAnimalManager>.Current = this;
        waitTime = Math.Max(MinWaitSeconds, RemoteParameters.lootAnimalWaitTime + ExtraWaitSeconds);
        defaultWaitTime = waitTime;
    }

    protected override void OnStarted() => canSpawnLoop = true;

    protected override void OnFrame()
    {
        if (FTUEManager.isOnboarding)
            return;
        if (elapsedTime < waitTime)
        {
            if (!GameManager.isMinigameActive)
                elapsedTime += Clock.Delta;
            return;
        }

        // The next animal would replace the one whose offer is still open.
        if (LootOfferScreen.fromAnimal != null)
            return;
        if (canSpawnLoop)
            MakeLootAnimal(false);
        elapsedTime = 0;
        waitTime = defaultWaitTime;
    }

    /// <summary>The position of an empty tile away from the player, else of the nearest empty tile; null if there is none.</summary>
    private static Vector3? FindSpawnPosition()
    {
        if (WorldManager.instance is not { } world || Player.instance is not { } player)
            return null;
        var playerPosition = player.Transform.Position;
        return (world.FindEmptyTileNear(playerPosition, MinSpawnDistance) ?? world.FindEmptyTileNear(playerPosition, 0))
            ?.Transform
            .Position;
    }

    private void Spawn(Template template, Vector3 position, bool isOnBoarding)
    {
        var animal = template.Build<LootAnimal>(
            null,
            spawned =>
            {
                spawned.isOnBoardingAnimal = isOnBoarding;
                spawned.Transform.Position = position;
            }
        );
        lootAnimal = animal.Object;
        animal.agent.Warp(position + new Vector3(0, 0.5f, 0));
        if (Player.instance is { } player)
            animal.Transform.LookAt(player.Transform.Position);
    }

    public sealed class lootAnimalSpawnSettings
    {
        public Template animal = null!;

        /// <summary>Whether the animal crosses the screen on the UI layer.</summary>
        public bool spawninUISpace;
    }
}

using Code.ZPSDKControllers;

/// <summary>Sends the loot animal from time to time.</summary>
public sealed class LootAnimalManager : Component
{
    /// <summary>Added to the interval that is set from afar.</summary>
    private const float LeastWait = 16;

    /// <summary>It comes at least so far from the player, if there is room.</summary>
    private const float Distance = 6;

    /// <summary>Seconds of real time until an animal that would hide a screen tries again.</summary>
    private const float RetryTime = 3;

    /// <summary>The animals that can come; the first is the tutorial's.</summary>
    public List<lootAnimalSpawnSettings> lootAnimals = [];

    public bool canSpawnLoop;

    /// <summary>Holds the animals that cross the screen.</summary>
    public Transform lootAnimalCanvas = null!;

    /// <summary>Sees only those.</summary>
    public Camera lootAnimalUICam = null!;

    public SimpleVectorPath lootAnimalUIPath = null!;

    /// <summary>The way while the HUD has offer buttons.</summary>
    public SimpleVectorPath lootAnimalUIOffersActivePath = null!;

    public SceneObject? lootAnimal;
    public float defaultWaitTime;
    public float waitTime;
    public float elapsedTime;

    public static LootAnimalManager? instance => SceneSingle<LootAnimalManager>.Current;

    public bool isActive => lootAnimal.IsAlive();

    /// <summary>Sends one now, in place of the present one.</summary>
    public void MakeLootAnimal(bool isOnBoarding)
    {
        lootAnimal.OrNull()?.Get<LootAnimal>()?.Leave();
        if (!isOnBoarding && SDKManager.Manager.reviewMode)
            return;
        if ((isOnBoarding ? lootAnimals[0] : lootAnimals.RandomItem()) is not { } chosen)
            return;
        if (!chosen.spawninUISpace)
        {
            if (FindPlace() is { } place)
                Make(chosen.animal, place, isOnBoarding);
        }
        else if (GameManager.isUIActive)
        {
            elapsedTime = 0;
            this.After(RetryTime, () => MakeLootAnimal(isOnBoarding));
        }
        else
        {
            Make(chosen.animal, Vector3.Zero, isOnBoarding);
        }
    }

    /// <summary>Lengthens the present wait.</summary>
    public void OnGotBonus() => waitTime += RemoteParameters.lootAnimalTimeAddedOnWatched;

    public void SetSpawner(bool active) => canSpawnLoop = active;

    public void test() => MakeLootAnimal(false);

    public void test2() => MakeLootAnimal(true);

    protected override void OnCreated()
    {
        SceneSingle<LootAnimalManager>.Current = this;
        waitTime = RemoteParameters.lootAnimalWaitTime + LeastWait;
        defaultWaitTime = waitTime;
    }

    protected override void OnStarted() => canSpawnLoop = true;

    protected override void OnFrame()
    {
        // One of the offers hides its animal and leaves it there; the camera needn't stay with it.
        if (lootAnimal is { ActiveSelf: false } && isActive && !GameManager.isUIActive)
            lootAnimal.Get<LootAnimal>()!.ReturnView();
        if (FTUEManager.isOnboarding)
            return;
        if (elapsedTime < waitTime)
        {
            if (!GameManager.isMinigameActive)
                elapsedTime += Clock.Delta;
            return;
        }

        if (canSpawnLoop)
            MakeLootAnimal(false);
        elapsedTime = 0;
        waitTime = defaultWaitTime;
    }

    /// <summary>An empty tile away from the player, or else the nearest one; none when everything is built on.</summary>
    private static Vector3? FindPlace()
    {
        if (WorldManager.instance is not { } world || Player.instance is not { } player)
            return null;
        var near = player.Transform.Position;
        return (world.FindEmptyTileNear(near, Distance) ?? world.FindEmptyTileNear(near, 0))?.Transform.Position;
    }

    private void Make(Template template, Vector3 place, bool isOnBoarding)
    {
        var animal = template.Build<LootAnimal>(
            null,
            made =>
            {
                made.isOnBoardingAnimal = isOnBoarding;
                made.Transform.Position = place;
            }
        );
        lootAnimal = animal.Object;
        animal.agent.Warp(place + new Vector3(0, 0.5f, 0));
        if (Player.instance is { } player)
            animal.Transform.LookAt(player.Transform.Position);
    }

    public sealed class lootAnimalSpawnSettings
    {
        public Template animal = null!;

        /// <summary>It crosses the screen, above the world.</summary>
        public bool spawninUISpace;
    }
}

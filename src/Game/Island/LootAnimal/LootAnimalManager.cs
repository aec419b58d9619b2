/// <summary>Sends the loot animal from time to time.</summary>
public sealed class LootAnimalManager : Component
{
    /// <summary>The animals that can come; the first is the tutorial's.</summary>
    public List<lootAnimalSpawnSettings> lootAnimals = [];

    public bool canSpawnLoop;
    public Transform lootAnimalCanvas = null!;
    public Camera lootAnimalUICam = null!;
    public SimpleVectorPath lootAnimalUIPath = null!;
    public SimpleVectorPath lootAnimalUIOffersActivePath = null!;
    public SceneObject? lootAnimal;

    public static LootAnimalManager? instance => SceneSingle<LootAnimalManager>.Current;

    public bool isActive => lootAnimal.IsAlive();

    public void MakeLootAnimal(bool isOnBoarding) { } // TODO

    public void OnGotBonus() { } // TODO

    public void SetSpawner(bool active) => canSpawnLoop = active;

    public void test() => MakeLootAnimal(false);

    public void test2() => MakeLootAnimal(true);

    protected override void OnCreated() => SceneSingle<LootAnimalManager>.Current = this; // TODO

    public sealed class lootAnimalSpawnSettings
    {
        public Template animal = null!;

        /// <summary>It crosses the screen, above the world.</summary>
        public bool spawninUISpace;
    }
}

/*
 * Sets up a headless app with one scene, "Island", made of 300 tiles, 100 trees and 24 animals.
 * The constructor registers Build as the scene's builder, loads the scene and runs three frames,
 * so callers get a world that is already running. From then on each Gatherer steers its own animal
 * from OnFrame, choosing among the trees through ProductionBuilding.objects. TimeWorldChange is
 * static and raises a shared event, so it needs a living world to measure anything useful.
 */
using System.Diagnostics;
using System.Numerics;
using Driftrow.Content.Models.Animals;
using Driftrow.Content.Models.Items;
using Driftrow.Content.Models.Raft;
using Driftrow.Content.World;
using Driftrow.Engine;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Physics;
using Driftrow.Engine.Walking;

namespace Driftrow.Benchmarks;

/// <summary>The game's own world late in the game: owned tiles, producers, and animals that harvest and carry.</summary>
internal sealed class IslandWorld : IDisposable
{
    public const int TileCount = 300;
    public const int Producers = 100;
    public const int Animals = 24;

    private const int Columns = 20;

    public IslandWorld()
    {
        App = new HeadlessApp();
        Chance.Seed(1);
        Scenes.Register("Island", Build);
        Scenes.Load("Island");
        App.Step(3);
    }

    public HeadlessApp App { get; }

    /// <summary>What every bought tile causes, in milliseconds.</summary>
    public static double TimeWorldChange()
    {
        // Covers only what the handlers do during Invoke. Work that a handler leaves for a later
        // frame is not in the result.
        var start = Stopwatch.GetTimestamp();
        BaseWorldSegment.onWorldChanged.Invoke();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    public void Dispose() => App.Dispose();

    private static void Build()
    {
        new SceneObject("Rules").Add<ResourceManager>(m => m.data =
            [new() { type = ResourceManager.Type.WOOD, tier = 1, baseValue = 1, backpackModel = ItemCatalog.Of(ResourceManager.Type.WOOD) }]);
        // Each hit asks for boosts. There are none, but a scene without their manager would be searched every time.
        var boosts = new SceneObject("Boosts");
        // Deactivated before the manager is added, so the component is never attached to an active
        // object.
        boosts.SetActive(false);
        boosts.Add<TimedUpgradeManager>();
        var ground = new SceneObject("Ground").Add<NavMeshManager>();
        (ground.m_Surface, ground.m_Size) = (ground.Object.Add<WalkSurface>(), new Vector3(200, 20, 200));
        var raft = new SceneObject("Raft").Transform;
        for (var i = 0; i < TileCount; i++) BuildTile(i, raft);
        for (var i = 0; i < Animals; i++) BuildAnimal(i);
    }

    private static Vector3 PlaceOf(int tile) => new Vector3(tile % Columns, 0, tile / Columns) * Tiles.Pitch;

    private static void BuildTile(int index, Transform raft)
    {
        // Every tenth tile (9, 19, up to 299) starts inactive, which leaves 270 active ones.
        var tile = TileFrame.Build($"{index}", Tiles.Planks, PlaceOf(index), raft, t => t.startActive = index % 10 != 9);
        // 300 / 100 is 3, so tiles 0, 3, 6 up to 297 get a tree. Some of these, such as 9 and 39,
        // are tiles that start inactive.
        if (index % (TileCount / Producers) != 0) return;
        var tree = new SceneObject("Tree", tile.activeModel.Transform) { Layer = Layers.Of("Zone") };
        tree.Add<CircleCollider>(c => (c.IsTrigger, c.Radius) = (true, 1.5f));
        tree.Add<ProductionBuilding>(p => p.characterHarvestAnimation = CharacterAnimation.Type.HARVEST_TREE);
    }

    private static void BuildAnimal(int index)
    {
        // Steps of 11 scatter the animals over rows and columns: animal 2 starts on tile 22, in
        // column 2 of row 1. The last one uses tile 253; more than 28 animals would run past tile
        // 299.
        var animal = new SceneObject($"Animal {index}") { Layer = Layers.Of("Player"), Transform = { LocalPosition = PlaceOf(index * 11) } };
        Actor.Of(AnimalCatalog.Helpers[index], AnimalModel.Coarse).Build(animal.Transform);
        new SceneObject("Back", animal.Transform).Add<InventoryDisplay>();
        Bubble.Above(animal.Transform, 2);
        animal.Add<CapsuleCollider>();
        animal.Add<WalkAgent>();
        animal.Add<CharacterActions>(a => a.supportedActions = [CharacterActions.Action.HARVEST]);
        // Comes after the WalkAgent, which Gatherer looks up in OnCreated.
        animal.Add<Gatherer>();
    }

    /// <summary>Goes from tree to tree and drops its load now and then.</summary>
    private sealed class Gatherer : BaseCharacter
    {
        private WalkAgent agent = null!;
        /// <summary>
        /// Clock time of the next departure. It starts at 0, so the first frame already picks a
        /// tree.
        /// </summary>
        private double leavesAt;

        protected override void OnCreated()
        {
            base.OnCreated();
            agent = Get<WalkAgent>()!;
            inventory = new Inventory(Object.Name);
        }

        protected override void OnFrame()
        {
            // Runs before the early return so that the animation follows the agent in every frame.
            // Half of the full speed gives 0.5.
            animation!.SetMovementSpeed(agent.Velocity.Length() / agent.Speed);
            if (Clock.Time < leavesAt) return;
            leavesAt = Clock.Time + Chance.Range(8, 14);
            // The load is checked only at departure, so it can exceed 60 in between, and exactly
            // 60 is kept.
            if (inventory!.totalItems > 60) inventory.Clear();
            agent.SetDestination(Chance.Pick(ProductionBuilding.objects).Transform.Position);
        }
    }
}

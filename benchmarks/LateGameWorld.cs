/*
 * Sets up a headless app whose "Island" scene holds 300 tiles, 100 trees and 8 barns, then hires
 * 24 helpers through the barns' own collections. The order in the constructor matters: the scene
 * is loaded and stepped first, then the world change is raised and given a frame, and only then
 * does Hire go through WarehouseBuilding.objects. Resource types tie the parts together, since the
 * resource data, the barns' collections and the trees all use the numbers 0 to 23.
 */
using System.Diagnostics;
using System.Numerics;
using Driftrow.Content.Models.Animals;
using Driftrow.Content.Models.Items;
using Driftrow.Content.Models.Raft;
using Driftrow.Content.World;
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Physics;
using Driftrow.Engine.Walking;

namespace Driftrow.Benchmarks;

/// <summary>A late-game raft built from the game's real components: owned tiles, producers, and animals that harvest and carry.</summary>
internal sealed class LateGameWorld : IDisposable
{
    public const int TileCount = 300;
    public const int Producers = 100;
    /// <summary>
    /// Also the number of resource types. It should stay a multiple of CollectionsPerBarn, and its
    /// barns must fit on the raft: 24 / 3 * 30 is 240, below 300 tiles.
    /// </summary>
    public const int Animals = 24;

    private const int Columns = 20;
    private const int CollectionsPerBarn = 3;
    private const int TilesPerBarn = 30;
    private const int HelperLevel = 20;

    public LateGameWorld()
    {
        App = new HeadlessApp();
        Chance.Seed(1);
        Scenes.Register("Island", Build);
        Scenes.Load("Island");
        App.Step(3);
        // Rebuilds the walk surface from the owned tiles.
        BaseWorldSegment.onWorldChanged.Invoke();
        App.Step();
        foreach (var barn in WarehouseBuilding.objects)
            barn.collections.ForEach(Hire);
    }

    public HeadlessApp App { get; }

    /// <summary>Returns the milliseconds taken by the world update that follows every tile purchase.</summary>
    public static double TimeWorldChange()
    {
        // Only work done inside Invoke is timed, not what handlers put off to a later frame.
        var start = Stopwatch.GetTimestamp();
        BaseWorldSegment.onWorldChanged.Invoke();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    public void Dispose() => App.Dispose();

    private static void Build()
    {
        new SceneObject("Rules").Add<ResourceManager>(m => m.data = [.. Enumerable.Range(0, Animals).Select(CreateResourceData)]);
        // Every harvest hit looks up the boost manager. Without one, each lookup would search the scene.
        var boosts = new SceneObject("Boosts");
        // Made inactive first, so the manager is never added to an active object.
        boosts.SetActive(false);
        boosts.Add<TimedUpgradeManager>();
        var ground = new SceneObject("Ground").Add<NavMeshManager>();
        ground.m_Surface = ground.Object.Add<WalkSurface>();
        ground.m_Size = new Vector3(200, 20, 200);
        var raft = new SceneObject("Raft").Transform;
        for (var i = 0; i < TileCount; i++)
            BuildTile(i, raft);
    }

    /// <summary>
    /// Types count from 0 but tiers and characters from 1: index 0 gets tier 1 and the helper of
    /// character 1.
    /// </summary>
    private static ResourceManager.Data CreateResourceData(int index) =>
        new()
        {
            type = (ResourceManager.Type)index,
            tier = index + 1,
            baseValue = index + 1,
            backpackModel = ItemCatalog.Of((ResourceManager.Type)index),
            npcModel = AnimalModel.Of(AnimalCatalog.Helpers[(CharacterManager.Characters)(index + 1)], AnimalModel.LowTessellation),
        };

    private static Vector3 PositionOf(int tile) => new Vector3(tile % Columns, 0, tile / Columns) * Tiles.Pitch;

    private static void BuildTile(int index, Transform raft)
    {
        var tile = TileFrame.Build($"{index}", Tiles.Planks, PositionOf(index), raft, t => t.startActive = index % 10 != 9);
        // Puts barns on tiles 1, 31, 61 up to 211. Remainder 1 avoids both the trees on multiples
        // of 3 and the tiles that start inactive. Tile 31 is barn 1 and takes types 3, 4 and 5, so
        // the 8 barns share out all 24 types without overlap.
        if (index % TilesPerBarn == 1 && index < TilesPerBarn * Animals / CollectionsPerBarn)
            Barn.Build(
                tile.activeModel.Transform,
                [
                    .. Enumerable
                        .Range(index / TilesPerBarn * CollectionsPerBarn, CollectionsPerBarn)
                        .Select(static i => (ResourceManager.Type)i),
                ]
            );
        if (index % (TileCount / Producers) != 0)
            return;
        var tree = new SceneObject("Tree", tile.activeModel.Transform) { Layer = Layers.Of("Zone") };
        tree.Add<CircleCollider>(c =>
        {
            c.IsTrigger = true;
            c.Radius = 1.5f;
        });
        tree.Add<ProductionBuilding>(p =>
        {
            // Cycles through the types from tree to tree: tile 75 holds tree 25 and gets type 1.
            // With 100 trees each type has at least four.
            p.resourceType = (ResourceManager.Type)(index / (TileCount / Producers) % Animals);
            p.characterHarvestAnimation = CharacterAnimation.Type.HARVEST_TREE;
        });
    }

    /// <summary>Unlocks a collection's helper and upgrades its speed and capacity.</summary>
    private static void Hire(WarehouseBuilding.Collection collection)
    {
        collection.isUnlocked = true;
        collection.Save();
        collection.AddHelper();
        // Adds to the progress instead of setting it, so each collection should be hired once.
        collection.upgrade.AddProgress(HelperLevel);
    }
}

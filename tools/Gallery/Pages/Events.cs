/*
 * Starts the full game scene in a prepared state and triggers one world event per page. Each page
 * passes an action to Open, which stores the preferences, builds the scene and adds a PageStarter.
 * That component activates the owned tiles, announces the change, and runs the action after a
 * short delay. The actions count on this order: they use the managers and the player through their
 * static instances without checking for null.
 */
using System.Numerics;
using Driftrow.Content.Scenes;
using Driftrow.Engine;
using Driftrow.Engine.Storage;

namespace Driftrow.Gallery.Pages;

/// <summary>The world's events, each started in view of the camera.</summary>
public static class Events
{
    /// <summary>
    /// The highest unlockID that counts as owned unless a page asks for more; with 30, tile 30 is
    /// active and tile 31 is left as it was.
    /// </summary>
    internal const int Tiles = 30;

    /// <summary>The raft size for shark pages. On a smaller raft, every edge tile may be immune to sharks.</summary>
    private const int TilesForShark = 60;

    public static void Shark() =>
        Open(
            static () =>
            {
                var sharks = SharkAttackManager.instance!;
                // Lifted before the attack is made, so that distance rules out no spawn place.
                sharks.maximumSpawnDistance = float.MaxValue;
                sharks.MakeSharkAttack();
                // The target is known only after the attack has been made, so the player is moved
                // last.
                Player.instance!.Teleport(sharks.shark!.Get<Shark>()!.target.Transform.Position);
            },
            TilesForShark
        );

    /// <summary>A shark away from the player, so that its circling fin is visible.</summary>
    public static void SharkAlone() =>
        Open(
            static () =>
            {
                var sharks = SharkAttackManager.instance!;
                sharks.maximumSpawnDistance = float.MaxValue;
                sharks.MakeSharkAttack();
                BorrowedCamera.Follow(sharks, sharks.shark!.Transform);
            },
            TilesForShark
        );

    public static void TidalWave() => Open(static () => WorldManager.instance!.DoTidalWave());

    /// <summary>
    /// The number is an index into the manager's list of loot animals, so the four pages below
    /// depend on the order of that list.
    /// </summary>
    public static void Hopper() => Open(static () => SpawnLootAnimal(0));

    public static void Follower() => Open(static () => SpawnLootAnimal(1));

    public static void Flyer() => Open(static () => SpawnLootAnimal(2));

    public static void Glider() => Open(static () => SpawnLootAnimal(3));

    /// <summary>One golden tool of each kind, side by side.</summary>
    public static void GoldenTools() =>
        Open(static () =>
        {
            // The tools stand at x = 5, 8 and 11.
            var x = 5;
            Player.instance!.Teleport(new Vector3(6.5f, 0, -5.2f));
            foreach (
                var work in new[]
                {
                    CharacterAnimation.Type.HARVEST_TREE,
                    CharacterAnimation.Type.HARVEST_NET,
                    CharacterAnimation.Type.HARVEST_CROP,
                }
            )
            {
                var tool = FXManager.instance!.goldenTool!.Build<GoldenTool>();
                tool.Transform.Position = new Vector3(x, 0, -4);
                // The tool shown is the prop that the player holds in the right hand for this kind
                // of work, so the player's animation data must have an entry with such a prop for
                // each type listed above.
                tool.Init(
                    Player.instance!.animation!.data.Find(entry => entry.type == work)!.rightHandEquip!,
                    ProductionBuilding.objects[0]
                );
                x += 3;
            }
        });

    public static void LootOffer() =>
        Open(static () =>
        {
            SpawnLootAnimal(0);
            // The animal is looked up again when the delay ends, which gives it time to start
            // before its loot is activated.
            LootAnimalManager.instance!.After(1, static () => LootAnimalManager.instance!.lootAnimal!.Get<LootAnimal>()!.SetLootActive());
        });

    public static void Trip() => Open(static () => Engine.Scenes.FindFirst<VIPIslandManager>()!.SetUpLevel());

    public static void Income() => Open(static () => TimedUpgradeManager.instance!.Add("income", 120, permanent: false));

    public static void NewStart() => Open(PrestigeManager.addPrestige);

    public static void BoostKeeper() =>
        Open(static () =>
        {
            var keeper = Engine.Scenes.FindFirst<BoostShopCharacter>()!;
            Player.instance!.Teleport(keeper.Transform.Position + new Vector3(-3, 0, 0.7f));
            // Takes the first thought instead of a random one, so the page looks the same each
            // time.
            keeper.thoughts!.Show(keeper.randomThoughts[0], force: true, 5, CharacterDialog.DialogType.THOUGHT);
        });

    /// <summary>
    /// Spawns the animal at the given index, which must lie within the manager's list, and points
    /// the camera at it.
    /// </summary>
    private static void SpawnLootAnimal(int kind)
    {
        var manager = LootAnimalManager.instance!;
        // With a single entry left, the manager can pick no other animal. The list stays
        // shortened, and the chosen kind is at index 0 from here on.
        manager.lootAnimals = [manager.lootAnimals[kind]];
        manager.MakeLootAnimal(false);
        // An animal that lives in UI space has no place in the world for the camera to follow.
        if (!manager.lootAnimals[0].spawninUISpace)
            BorrowedCamera.Follow(manager, manager.lootAnimal!.Transform);
    }

    /// <summary>
    /// Builds the game scene and then runs the action. A template wraps the build, so that all objects exist before any is initialised.
    /// </summary>
    internal static void Open(Action begin, int tiles = Tiles) =>
        new Template(
            "Game",
            () =>
            {
                // The preferences are written before the scene is built, so code that reads them
                // while it starts finds these values.
                Preferences.SetText("money", "12480");
                Preferences.SetInt("RatedApp", 1);
                // A session count above 1 skips the tutorial.
                Preferences.SetInt("_game_sessionCount", 2);
                GameScene.Build();
                var starter = new SceneObject("Visitor");
                // Both properties are set in this callback, before OnStarted reads them.
                starter.Add<PageStarter>(v =>
                {
                    v.Begin = begin;
                    v.OwnedTiles = tiles;
                });
                return starter;
            }
        ).Build();

    private sealed class PageStarter : Component
    {
        public Action Begin { get; set; } = null!;

        public int OwnedTiles { get; set; }

        protected override void OnStarted()
        {
            // Tiles above the limit are not touched.
            foreach (var tile in BaseWorldSegment.objects.Where(tile => tile.unlockID <= OwnedTiles))
                tile.SetState(BaseWorldSegment.State.ACTIVE, notInitialLoad: false);
            // Raised once, after the whole loop, so listeners see the finished raft and not each
            // step towards it.
            BaseWorldSegment.onWorldChanged.Invoke();
            // The delay gives the listeners and the new tiles time to settle before the event
            // begins.
            this.After(0.3f, Begin);
        }
    }
}

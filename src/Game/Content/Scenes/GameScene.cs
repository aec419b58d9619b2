/*
 * Assembles the main scene in one pass, from a single set of world tables. The order of Build
 * follows its data: the HUD yields the joystick, the joystick goes to the sailor, and the sailor
 * goes to the managers and the island trips. Those trips are then linked back to the HUD's timer
 * and the event offers. Private helpers turn table rows into manager data and rafts.
 */
using Driftrow.Content.Events;
using Driftrow.Content.Interface;
using Driftrow.Content.MiniGames;
using Driftrow.Content.Models.Animals;
using Driftrow.Content.Models.Items;
using Driftrow.Content.Tables;
using Driftrow.Content.Tutorial;
using Driftrow.Content.World;
using Driftrow.Widgets;

namespace Driftrow.Content.Scenes;

/// <summary>Builds the main scene: the rafts, the player, the managers and the UI.</summary>
public static class GameScene
{
    public const string Path = "Game";

    private static readonly Vector3 playerStart = new(8, 0.5f, -4);

    /// <summary>The centre of the walk surface. All rafts are within its range.</summary>
    private static readonly Vector3 walkSurfaceCenter = new(4, 0.5f, -2);

    public static void Build()
    {
        var tables = WorldTables.Current;
        // The water is created first, as an argument, because WorldManager keeps its transform as
        // the ocean.
        BuildManagers(tables, Sea.Water());
        // Only the manager is made here. The games themselves need the joystick, so they follow
        // once the HUD exists.
        var minigames = MinigameSetup.BuildManager(tables);
        BuildRafts(tables);
        var hud = Hud.Build();
        GameScreens.Build();
        // Only active children are searched, so the joystick must be active in the freshly built
        // HUD.
        var joystick = hud.GetInChildren<SimpleUIJoystick>()!;
        var sailor = Sailor.Build(joystick, playerStart);
        // Start facing the camera.
        sailor.Transform.LocalRotation = Angles.Yaw(200);
        if (Norvella.Utility.Application.IsTesterBuild)
            sailor.Object.Add<WalkSpeedParameter>();
        Managers.Build(sailor.Transform, hud);
        SkinSetup.Build(tables);
        SkinShop.Build(hud);
        MinigameSetup.BuildGames(minigames, joystick);
        EventSpawners.Build();
        new SceneObject("Life").Add<SeaLife>().Object.Add<Gulls>();
        Onboarding.Build(tables.Quests, hud);
        Rewards.RewardsRoot.Build(hud);
        var trips = BonusIsland.Build(sailor, joystick);
        // The timer may be inactive at this point, so the search includes inactive children.
        hud.GetInChildren<UITimer>(includeInactive: true)!.islandManager = trips;
        EventOffers.BonusIsland(trips);
        EventOffers.BonusIslandEnd(trips);
        OpeningCameraMove.Begin();
    }

    private static void BuildManagers(WorldTables tables, WaterSurface sea)
    {
        var rules = new SceneObject("Rules");
        // Select passes each row's index as well, so the order of the table decides the tiers.
        rules.Add<ResourceManager>(m => m.data = [.. tables.Resources.Select(CreateResourceData)]);
        rules.Add<GameBalanceManager>(m =>
            m.tileCostData = [
                .. tables.Prices.Select(static row => new GameBalanceManager.TileCostData { tile = row.Tile, unlockCost = row.Price }),
            ]
        );
        rules.Add<WorldManager>(m => m.Ocean = sea.Transform);
        var ground = new SceneObject("Ground") { Transform = { LocalPosition = walkSurfaceCenter } };
        // The walk surface is added to the same object, which is already at its centre by then.
        ground.Add<NavMeshManager>(m => m.m_Surface = ground.Add<WalkSurface>());
    }

    private static void BuildRafts(WorldTables tables)
    {
        // A raft's place in the table is its prestige level. The lists below are all read from the
        // same table in the same order, so they share that index. Three rafts give levels 0 to 2,
        // hence the maximum of Count - 1.
        List<SceneObject> rafts = [.. tables.Rafts.Select(raft => RaftBuilder.Of(raft, tables))];
        new SceneObject("Prestige").Add<PrestigeManager>(m =>
        {
            m.maxPrestige = rafts.Count - 1;
            m.raftForPrestige = rafts;
            m.prestigeDisplayNames = [.. tables.Rafts.Select(static raft => raft.Name)];
            m.prestigeResourceValueModifiers = [.. tables.Rafts.Select(static raft => raft.Values)];
            m.prestigeRaftUnlockCostModifiers = [.. tables.Rafts.Select(static raft => raft.Prices)];
        });
        PrestigeFlag.Build();
        new SceneObject("Greeting").Add<NewRaftGreeting>();
    }

    /// <summary>Creates a resource's runtime data, including its models, from its table row.</summary>
    public static ResourceManager.Data CreateResourceData(ResourceRow row, int index)
    {
        // ID and the npc fields describe the helper animal, while type and the item models
        // describe the resource it goes with.
        var helper = AnimalCatalog.Of(row.Helper);
        var item = ItemCatalog.Of(row.Resource);
        // The backpack pose is derived from the item's mesh, so a changed model gets a new angle
        // and scale without a table edit.
        var (angles, scale) = StackOrientation.Of(ItemCatalog.Mesh(row.Resource));
        // One item template serves world, backpack and cooking. The helper has two: a
        // low-tessellation model for npcModel and the default one for npcModelHighRes. The tier
        // counts from 1, so the first row, index 0, is tier 1.
        return new ResourceManager.Data
        {
            type = row.Resource,
            ID = row.Helper,
            name = row.Name,
            tier = index + 1,
            baseValue = row.Value,
            unlockValue = row.Unlock,
            idleProductionTime = row.Seconds,
            worldModel = item,
            backpackModel = item,
            backpackModelRotation = angles,
            backpackModelScale = scale,
            cookingModel = item,
            icon = row.Icon,
            mapBGTexture = MapTextures.GroundOf(row.Resource),
            npcName = row.HelperName,
            npcModel = AnimalModel.Of(helper, AnimalModel.LowTessellation),
            npcModelHighRes = AnimalModel.Of(helper),
        };
    }
}

/*
 * Opens the real game scene with prepared progress and shows one of its screens. Each page passes
 * a callback to Open, which writes the preferences, builds the scene, unlocks tiles and adds a
 * PageStarter. When that component starts, it moves the player, fills the inventory and runs the
 * callback 0.2 s later, so callbacks may rely on the managers, buildings and screens being there.
 * Pages that need special data change it before they call Show.
 */
using Driftrow.Content.Interface;
using Driftrow.Content.Scenes;
using Driftrow.Engine;
using Driftrow.Engine.Storage;

namespace Driftrow.Gallery.Pages;

/// <summary>The game's screens, opened over the running game with some money and goods.</summary>
public static class Screens
{
    /// <summary>The screenshot delay. Before it, no video ad is ready and many buttons are disabled.</summary>
    public const double Seconds = 4;

    /// <summary>The HUD with the longest quest and boost names.</summary>
    public static void Hud() =>
        Open(static () =>
        {
            // Picks the two quests with the longest titles, so the HUD's layout is tested at its
            // widest text.
            foreach (var quest in Engine.Scenes.FindAll<Quest>().OrderByDescending(static quest => quest.title.Length).Take(2))
                quest.Assign();
            TimedUpgradeManager.instance!.Add("harvest_SEAGULLEGG", 600, permanent: false);
            TimedUpgradeManager.instance!.Add("speed", 120, permanent: false);
        });

    /// <summary>The HUD with every resource in the inventory and six active boosts.</summary>
    public static void FullPockets() =>
        Open(static () =>
        {
            // Comes on top of the goods from PageStarter, so wood, for example, ends at 18 + 120 =
            // 138 if the inventory takes it all.
            foreach (var resource in ResourceManager.instance!.data)
                Player.instance!.inventory!.AddResource(resource.type, 120);
            // Take accepts a shorter list, so with fewer than six upgrades the page shows those
            // that exist.
            foreach (var boost in TimedUpgradeManager.instance!.upgrades.Take(6))
                TimedUpgradeManager.instance.Add(boost.id, 600, permanent: false);
            UIHudScreen.instance!.SetSharkAttack(true);
        });

    public static void SaleHut() => Open(static () => UISaleShopScreen.instance!.Show(Nearest<SaleBuilding>()));

    /// <summary>The market screen with the arrows that switch between markets.</summary>
    public static void Markets() =>
        Open(static () =>
        {
            // Has to be set before Show, so that the screen finds it when it opens.
            Code.ZPSDKControllers.RemoteParameters.useShopSwapping = true;
            UISaleShopScreen.instance!.Show(Nearest<SaleBuilding>());
        });

    /// <summary>The market screen with the long names and large numbers of the late game.</summary>
    public static void LateMarket() =>
        Open(static () =>
        {
            var hut = Nearest<SaleBuilding>();
            // Replaces the goods of this one hut with others, and the loop below advances the
            // upgrade of each. Both come before Show, so the screen opens with the new names and
            // numbers.
            hut.acceptedResources = [ResourceManager.Type.SEAGULLEGG, ResourceManager.Type.STRAWBERRY, ResourceManager.Type.PEARL];
            foreach (var type in hut.acceptedResources)
                ResourceManager.GetData(type)!.upgrade.AddProgress(57);
            UISaleShopScreen.instance!.Show(hut);
        });

    /// <summary>The workshop screen with an unlocked recipe.</summary>
    public static void CraftHut() =>
        Open(static () =>
        {
            var hut = Nearest<CraftBuilding>();
            // Changes the first recipe only; the others keep their state, so the screen can show
            // both kinds.
            hut.craftables[0].isUnlocked = true;
            hut.craftables[0].upgrade.AddProgress(11);
            UICraftScreen.instance!.Show(hut);
        });

    /// <summary>The warehouse screen with a hired helper.</summary>
    public static void Warehouse() =>
        Open(static () =>
        {
            var hut = Nearest<WarehouseBuilding>();
            // The collection is unlocked before its upgrade advances and before the screen opens.
            // The index needs a warehouse with at least one collection.
            hut.collections[0].isUnlocked = true;
            hut.collections[0].upgrade!.AddProgress(11);
            UIWarehouseScreen.instance!.Show(hut);
        });

    public static void BoostShop() =>
        Open(static () =>
        {
            TimedUpgradeManager.instance!.Add("speed", 60, permanent: false);
            UIBoostShopScreen.instance!.Show();
        });

    /// <summary>
    /// Unlocks tiles up to id 60 instead of the default 24, so the map has more raft to show.
    /// </summary>
    public static void Map() => Open(static () => UIMapScreen.instance!.Show(), tiles: 60);

    public static void Settings() => Open(static () => Engine.Scenes.FindFirst<UISettingsScreen>()!.Show());

    public static void Rating() =>
        Open(static () =>
        {
            UIRatingScreen.instance!.Show(safe: true);
            // The stars can be clicked only on the open screen, so this follows Show.
            UIRatingScreen.instance.OnClickStar(3);
        });

    public static void BirdsView() => Open(static () => UIMinimap.instance!.Show());

    public static void SkinShop() => Open(static () => UIShop.instance!.Show());

    public static void Debug() => Open(static () => UIDebugScreen.instance!.Show());

    public static void SavedGame() =>
        Open(static () => Engine.Scenes.FindFirst<SavedGameNotice>()!.ShowProblem(PreferenceProblem.RestoredFromCopy));

    /// <summary>The skin shop just after a skin was selected.</summary>
    public static void TryingOn() =>
        Open(static () =>
        {
            UIShop.instance!.Show();
            // Selects the skin 4 - 0.7 = 3.3 s after the shop opens. As the shop opens at least
            // 0.2 s after the start, the picture at 4 s catches the first half second of the
            // reaction. Shown[3] is the fourth entry.
            UIShop.instance.After((float)Seconds - 0.7f, static () => UIShop.instance.list.Shown[3].SelectHero());
        });

    public static void AnimalSkins() =>
        Open(static () =>
        {
            // Adds the helper before the shop opens, so that there is an animal to dress. First
            // throws if no warehouse collects wood.
            WarehouseBuilding
                .objects.SelectMany(static hut => hut.collections)
                .First(static goods => goods.resource == ResourceManager.Type.WOOD)
                .AddHelper();
            UIShop.instance!.Show();
            UIShop.instance.SetCharacter(1);
            // Waits a second after SetCharacter, so that the list holds the new character's skins
            // when its fourth entry is selected.
            UIShop.instance.After(1, static () => UIShop.instance.list.Shown[3].SelectHero());
        });

    public static void Loot() => Open(static () => UILootScreen.instance!.Show("Golden Albatross", isFree: false));

    public static void FreeLoot() => Open(static () => UILootScreen.instance!.Show("Golden Albatross", isFree: true));

    public static void OtherLoot() => Open(static () => UILootScreenAlt.instance!.Show("Golden Albatross", isFree: false));

    public static void OfflineEarnings() =>
        Open(static () =>
        {
            // Puts goods into the warehouse before Show, so the screen has earnings to report.
            Nearest<WarehouseBuilding>().inventory.AddResource(ResourceManager.Type.WOOD, 80);
            UIOfflineEarnings.instance!.Show();
        });

    public static void BonusIsland() => Open(static () => UIVIPOffer.instance!.Show());

    public static void BonusIslandEnd() =>
        Open(static () =>
        {
            // The amount is a static field and has to be set before Show, so that the screen opens
            // with it.
            UIVipLevelEnd.rewardAmount = 1500;
            UIVipLevelEnd.instance!.Show();
        });

    public static void GoldenTool() =>
        Open(static () =>
            UIGoldenToolScreen.instance!.Show(Player.instance!.Transform, "Golden Harvest", "x2 Fish Harvesting", "1 minute", null, null)
        );

    public static void Morale() => Open(static () => UIMoraleBoost.instance!.Show(Nearest<SpeedyBarBuilding>().Transform, null, null));

    public static void TidalWave() => Open(static () => UITidalWave.instance!.Show());

    public static void Prestige() => Open(static () => UIPrestige.instance!.Show());

    public static void NewHelper() => Open(static () => UIUnlockScreen.instance!.Show(ResourceManager.Type.FISH));

    /// <summary>
    /// Measures from the player's current position, which PageStarter has set before a callback
    /// runs. MinBy gives null when the scene has no such building; the exclamation mark only quiets
    /// the compiler.
    /// </summary>
    private static T Nearest<T>()
        where T : Building =>
        Engine.Scenes.FindAll<T>().MinBy(static hut => (hut.Transform.Position - Player.instance!.Transform.Position).Length())!;

    /// <param name="open">Runs once the world has started.</param>
    /// <param name="tiles">The number of unlocked tiles.</param>
    internal static void Open(Action open, int tiles = 24)
    {
        // The preferences are written before the scene is built, so that the game finds them when
        // it loads.
        Preferences.SetText("money", "12480");
        Preferences.SetInt("RatedApp", 1);
        // A session count above 1 skips the tutorial.
        Preferences.SetInt("_game_sessionCount", 2);
        // The segments exist only after this call. The loop then activates those with an unlockID
        // up to and including the limit: with 24 tiles, 24 is switched on and 25 keeps its own
        // value. The |= leaves segments on that already start active.
        GameScene.Build();
        foreach (var tile in Engine.Scenes.FindAll<BaseWorldSegment>())
            tile.startActive |= tile.unlockID <= tiles;
        // Adding a component defers the callback until the scene runs, since the world has not
        // started yet at this point.
        new SceneObject("Visitor").Add<PageStarter>(v => v.Open = open);
    }

    private sealed class PageStarter : Component
    {
        /// <summary>
        /// Open assigns this when it adds the component, before OnStarted reads it.
        /// </summary>
        public Action Open { get; set; } = null!;

        protected override void OnStarted()
        {
            // An open spot, where nothing hides the player from a close-up camera.
            Player.instance!.Teleport(new System.Numerics.Vector3(12, 0.5f, -3));
            var inventory = Player.instance.inventory!;
            inventory.AddResource(ResourceManager.Type.WOOD, 18);
            inventory.AddResource(ResourceManager.Type.FISH, 7);
            // A count above a thousand shows how the HUD copes with a long number.
            inventory.AddResource(ResourceManager.Type.CARROT, 1250);
            // Wait until all objects in the world have started.
            this.After(0.2f, Open);
        }
    }
}

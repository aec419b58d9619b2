using Driftrow.Content.Scenes;
using Driftrow.Engine;
using Driftrow.Engine.Storage;

namespace Driftrow.Gallery.Pages;

/// <summary>The game's screens as a player meets them: above the running game, with something in the pockets.</summary>
public static class Screens
{
    public static void Hud() => Open(static () =>
    {
        TimedUpgradeManager.instance!.Add("harvest_FISH", 60, permanent: false);
        TimedUpgradeManager.instance!.Add("speed", 120, permanent: false);
    });

    public static void SaleHut() => Open(static () => UISaleShopScreen.instance!.Show(Nearest<SaleBuilding>()));

    public static void CraftHut() => Open(static () => UICraftScreen.instance!.Show(Nearest<CraftBuilding>()));

    public static void Warehouse() => Open(static () => UIWarehouseScreen.instance!.Show(Nearest<WarehouseBuilding>()));

    private static T Nearest<T>() where T : Building =>
        Engine.Scenes.FindAll<T>().MinBy(static hut => (hut.Transform.Position - Player.instance!.Transform.Position).Length())!;

    /// <param name="open">Runs when the world stands.</param>
    /// <param name="tiles">The first so many tiles are owned.</param>
    private static void Open(Action open, int tiles = 24)
    {
        Preferences.SetText("money", "12480");
        GameScene.Build();
        foreach (var tile in Engine.Scenes.FindAll<BaseWorldSegment>()) tile.startActive |= tile.unlockID <= tiles;
        new SceneObject("Visitor").Add<Visitor>(v => v.Open = open);
    }

    private sealed class Visitor : Component
    {
        public Action Open { get; set; } = null!;

        protected override void OnStarted()
        {
            var pockets = Player.instance!.inventory!;
            pockets.AddResource(ResourceManager.Type.WOOD, 18);
            pockets.AddResource(ResourceManager.Type.FISH, 7);
            pockets.AddResource(ResourceManager.Type.CARROT, 1250);
            // By then everybody in the world has started.
            this.After(0.2f, Open);
        }
    }
}

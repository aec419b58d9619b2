/*
 * Runs the builders of the game's menus, offers and notices one after another and keeps nothing
 * that they return. There is no guard against a repeated call, which would run all the builders
 * again.
 */
namespace Driftrow.Content.Interface;

/// <summary>Builds all screens of the game, initially closed.</summary>
public static class GameScreens
{
    public static void Build()
    {
        Markers.Build();
        QuestReward.Build();
        HutScreens.Sale();
        HutScreens.Craft();
        HutScreens.Warehouse();
        BoostShop.Build();
        MapScreen.Build();
        MapScreen.BuildOverview();
        LootOffers.Loot();
        LootOffers.AltLoot();
        LootOffers.Offline();
        EventOffers.GoldenTool();
        EventOffers.Morale();
        EventOffers.TidalWave();
        EventOffers.Prestige();
        EventOffers.NewHelper();
        SettingsScreens.Settings();
        SettingsScreens.Rating();
        SettingsScreens.Debug();
        SavedGameNotice.Build();
    }
}

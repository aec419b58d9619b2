namespace Driftrow.Content.Interface;

/// <summary>All screens of the game, closed.</summary>
public static class GameScreens
{
    /// <param name="hud">Holds the sign that there is something new to wear.</param>
    public static void Build(Canvas hud)
    {
        Markers.Build();
        QuestReward.Build();
        HutScreens.Sale();
        HutScreens.Craft();
        HutScreens.Warehouse();
        BoostShop.Build();
        MapScreen.Build();
        LootOffers.Loot();
        LootOffers.AltLoot();
        LootOffers.Offline();
        EventOffers.GoldenTool();
        EventOffers.Morale();
        EventOffers.TidalWave();
        EventOffers.Prestige();
        EventOffers.NewHelper();
        SkinShop.Build(hud.Find<UiElement>("New Skins"));
        SettingsScreens.Settings();
        SettingsScreens.Rating();
        SettingsScreens.Debug();
    }
}

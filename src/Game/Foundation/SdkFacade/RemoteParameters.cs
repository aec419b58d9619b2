namespace Code.ZPSDKControllers;

/// <summary>The game's remote config settings.</summary>
public sealed class RemoteParameters : Component
{
    private static readonly PerHost<Switches> now = new(static () => new Switches());

    public static bool useShopBlackboards
    {
        get => now.Value.ShopBlackboards;
        set => now.Value.ShopBlackboards = value;
    }

    public static bool allowMassSaleOfflineEarnings
    {
        get => now.Value.MassSale;
        set => now.Value.MassSale = value;
    }

    public static int playerInventorySize
    {
        get => now.Value.InventorySize;
        set => now.Value.InventorySize = value;
    }

    public static bool useUniversalGoldenHarvest
    {
        get => now.Value.GoldenHarvest;
        set => now.Value.GoldenHarvest = value;
    }

    public static bool useInWorldDoubleBar
    {
        get => now.Value.DoubleBar;
        set => now.Value.DoubleBar = value;
    }

    public static bool useHiddenAlbatrossPrice
    {
        get => now.Value.HiddenPrice;
        set => now.Value.HiddenPrice = value;
    }

    public static bool useShopSwapping
    {
        get => now.Value.ShopSwapping;
        set => now.Value.ShopSwapping = value;
    }

    public static float lootAnimalWaitTime
    {
        get => now.Value.LootWait;
        set => now.Value.LootWait = value;
    }

    public static float lootAnimalTimeAddedOnWatched
    {
        get => now.Value.LootBonus;
        set => now.Value.LootBonus = value;
    }

    public static bool useMinigames
    {
        get => now.Value.Minigames;
        set => now.Value.Minigames = value;
    }

    public static bool useUnlockHint
    {
        get => now.Value.UnlockHint;
        set => now.Value.UnlockHint = value;
    }

    /// <summary>Copies the currently fetched values. Values fetched later take effect only if this is called again.</summary>
    public static void LoadRemoteParameters()
    {
        useShopBlackboards = SDKManager.RemoteConfig.GetParameter("useShopBlackboards", useShopBlackboards);
        allowMassSaleOfflineEarnings = SDKManager.RemoteConfig.GetParameter("allowMassSaleOfflineEarnings", allowMassSaleOfflineEarnings);
        playerInventorySize = SDKManager.RemoteConfig.GetParameter("playerInventorySize", playerInventorySize);
        useUniversalGoldenHarvest = SDKManager.RemoteConfig.GetParameter("useUniversalGoldenHarvest", useUniversalGoldenHarvest);
        useInWorldDoubleBar = SDKManager.RemoteConfig.GetParameter("useInWorldDoubleBar", useInWorldDoubleBar);
        useHiddenAlbatrossPrice = SDKManager.RemoteConfig.GetParameter("Use_hidden_loot_animal_price", false);
        useShopSwapping = SDKManager.RemoteConfig.GetParameter("Allow_shop_swapping", false);
        lootAnimalWaitTime = SDKManager.RemoteConfig.GetParameter("Loot_animal_spawn_interval", 25);
        lootAnimalTimeAddedOnWatched = SDKManager.RemoteConfig.GetParameter("Loot_animal_time_added_when_watched", 30);
        useMinigames = SDKManager.RemoteConfig.GetParameter("use_minigames", true);
        useUnlockHint = SDKManager.RemoteConfig.GetParameter("use_unlock_hint", false);
        SDKManager.RemoteConfig.onRemoteConfigFetched.Remove(LoadRemoteParameters);
    }

    protected override void OnCreated()
    {
        Scenes.KeepAcrossScenes(Object);
        if (SDKManager.RemoteConfig.isReady)
            LoadRemoteParameters();
        else
            SDKManager.RemoteConfig.onRemoteConfigFetched.Add(LoadRemoteParameters);
    }

    private sealed class Switches
    {
        public bool ShopBlackboards;
        public bool MassSale;
        public int InventorySize = -1;
        public bool GoldenHarvest;
        public bool DoubleBar = true;
        public bool HiddenPrice;
        public bool ShopSwapping;
        public float LootWait = 25;
        public float LootBonus = 30;
        public bool Minigames = true;
        public bool UnlockHint;
    }
}

namespace Code.ZPSDKControllers;

/// <summary>The game's remote config settings.</summary>
public sealed class RemoteParameters : Component
{
    private static readonly PerHost<Values> current = new(static () => new Values());

    public static bool useShopBlackboards
    {
        get => current.Value.ShopBlackboards;
        set => current.Value.ShopBlackboards = value;
    }

    public static bool allowMassSaleOfflineEarnings
    {
        get => current.Value.MassSale;
        set => current.Value.MassSale = value;
    }

    public static int playerInventorySize
    {
        get => current.Value.InventorySize;
        set => current.Value.InventorySize = value;
    }

    public static bool useUniversalGoldenHarvest
    {
        get => current.Value.GoldenHarvest;
        set => current.Value.GoldenHarvest = value;
    }

    public static bool useInWorldDoubleBar
    {
        get => current.Value.DoubleBar;
        set => current.Value.DoubleBar = value;
    }

    public static bool useHiddenAlbatrossPrice
    {
        get => current.Value.HiddenPrice;
        set => current.Value.HiddenPrice = value;
    }

    public static bool useShopSwapping
    {
        get => current.Value.ShopSwapping;
        set => current.Value.ShopSwapping = value;
    }

    public static float lootAnimalWaitTime
    {
        get => current.Value.LootWait;
        set => current.Value.LootWait = value;
    }

    public static float lootAnimalTimeAddedOnWatched
    {
        get => current.Value.LootBonus;
        set => current.Value.LootBonus = value;
    }

    public static bool useMinigames
    {
        get => current.Value.Minigames;
        set => current.Value.Minigames = value;
    }

    public static bool useUnlockHint
    {
        get => current.Value.UnlockHint;
        set => current.Value.UnlockHint = value;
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

    private sealed class Values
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

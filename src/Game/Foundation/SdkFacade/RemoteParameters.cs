namespace Code.ZPSDKControllers;

/// <summary>The game's remote config settings.</summary>
public sealed class RemoteParameters : Component
{
    private static readonly PerHost<Values> current = new(static () => new Values(last: null));

    // Returned by reference, so that each setting can be read and assigned like a field.
    public static ref bool useShopBlackboards => ref current.Value.useShopBlackboards;

    public static ref bool allowMassSaleOfflineEarnings => ref current.Value.allowMassSaleOfflineEarnings;

    public static ref int playerInventorySize => ref current.Value.playerInventorySize;

    public static ref bool useUniversalGoldenHarvest => ref current.Value.useUniversalGoldenHarvest;

    public static ref bool useInWorldDoubleBar => ref current.Value.useInWorldDoubleBar;

    public static ref bool useHiddenAlbatrossPrice => ref current.Value.useHiddenAlbatrossPrice;

    public static ref bool useShopSwapping => ref current.Value.useShopSwapping;

    public static ref float lootAnimalWaitTime => ref current.Value.lootAnimalWaitTime;

    public static ref float lootAnimalTimeAddedOnWatched => ref current.Value.lootAnimalTimeAddedOnWatched;

    public static ref bool useMinigames => ref current.Value.useMinigames;

    public static ref bool useUnlockHint => ref current.Value.useUnlockHint;

    /// <summary>Copies the currently fetched values. Values fetched later take effect only if this is called again.</summary>
    public static void LoadRemoteParameters()
    {
        current.Value = new Values(last: current.Value);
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

    /// <summary>
    /// All settings as they were last loaded, with the key and the default of each. Some keep their last value if the remote config lacks
    /// the key.
    /// </summary>
    /// <param name="last">The values before this load; null at the start of the app, when the remote config is not read yet.</param>
    private sealed class Values(Values? last)
    {
        public bool useShopBlackboards = Read(last, "useShopBlackboards", last?.useShopBlackboards ?? false);
        public bool allowMassSaleOfflineEarnings = Read(last, "allowMassSaleOfflineEarnings", last?.allowMassSaleOfflineEarnings ?? false);
        public int playerInventorySize = Read(last, "playerInventorySize", last?.playerInventorySize ?? -1);
        public bool useUniversalGoldenHarvest = Read(last, "useUniversalGoldenHarvest", last?.useUniversalGoldenHarvest ?? false);
        public bool useInWorldDoubleBar = Read(last, "useInWorldDoubleBar", last?.useInWorldDoubleBar ?? true);
        public bool useHiddenAlbatrossPrice = Read(last, "Use_hidden_loot_animal_price", false);
        public bool useShopSwapping = Read(last, "Allow_shop_swapping", false);
        public float lootAnimalWaitTime = Read(last, "Loot_animal_spawn_interval", 25);
        public float lootAnimalTimeAddedOnWatched = Read(last, "Loot_animal_time_added_when_watched", 30);
        public bool useMinigames = Read(last, "use_minigames", true);
        public bool useUnlockHint = Read(last, "use_unlock_hint", false);

        private static bool Read(Values? last, string key, bool initial) =>
            last == null ? initial : SDKManager.RemoteConfig.GetParameter(key, initial);

        private static int Read(Values? last, string key, int initial) =>
            last == null ? initial : SDKManager.RemoteConfig.GetParameter(key, initial);
    }
}

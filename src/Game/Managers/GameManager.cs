/// <summary>Global game state flags and settings of the game scene.</summary>
public sealed class GameManager : Component
{
    private const int StepsPerSecond = 30;

    private static readonly PerHost<bool> minigameActive = new();

    /// <summary>Whether to move the player to the start position once after each app update.</summary>
    public bool resetPlayerPosWhenUpdate;
    public SceneObject mainCanvas = null!;
    public bool isFollowerActive;
    public Template? follower;

    public static GameManager? instance => SceneSingleton<GameManager>.Current;

    /// <summary>Whether a raft mini-game runs; boosts, loot animals and sharks wait for its end.</summary>
    public static bool isMinigameActive
    {
        get => minigameActive.Value;
        set => minigameActive.Value = value;
    }

    /// <summary>Whether a screen is open that suppresses new offers.</summary>
    public static bool isUIActive =>
        IsOpen(UISaleShopScreen.instance)
        || IsOpen(UIWarehouseScreen.instance)
        || IsOpen(UILootScreen.instance)
        || IsOpen(UILootScreenAlt.instance)
        || IsOpen(UIMinimap.instance)
        || IsOpen(UITidalWave.instance)
        || IsOpen(UIVIPOffer.instance)
        || IsOpen(UIMoraleBoost.instance)
        || IsOpen(UIUnlockScreen.instance)
        || IsOpen(UIGoldenToolScreen.instance)
        || IsOpen(UIMapScreen.instance)
        || RewardsPanel.IsAnyOpen;

    /// <summary>Whether the player's position has been reset for this app version, or needs no reset.</summary>
    public static bool hasPlayerResetPos
    {
        get => instance is not { resetPlayerPosWhenUpdate: true } || Preferences.GetInt(ResetKey) == 1;
        set => Preferences.SetInt(ResetKey, value ? 1 : 0);
    }

    private static string ResetKey => AppInfo.Version + ".resetPos";

    public static void HideUpgradeUI()
    {
        UISaleShopScreen.instance?.Hide();
        UIWarehouseScreen.instance?.Hide();
        UIMoraleBoost.instance?.Hide();
        UIUnlockScreen.instance?.Hide();
    }

    public void OnChestShow() => mainCanvas.SetActive(false);

    public void OnChestHide() => mainCanvas.SetActive(true);

    public void makeRich() => Currencies.money.Add(1_000_000);

    protected override void OnCreated()
    {
        SceneSingleton<GameManager>.Current = this;
        Clock.TargetRate = StepsPerSecond;
        if (isFollowerActive)
            follower?.Build();
    }

    protected override void OnStarted() => SoundManager.UpdateSoundParents();

    private static bool IsOpen(UIBaseScreen? screen) => screen is { isVisible: true };
}

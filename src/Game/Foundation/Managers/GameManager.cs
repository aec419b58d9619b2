/// <summary>Flags that several parts of the game consult, and a few switches of the game scene.</summary>
public sealed class GameManager : Component
{
    private static readonly PerHost<bool> playsMinigame = new();

    public bool resetPlayerPosWhenUpdate;
    public SceneObject mainCanvas = null!;
    public bool isFollowerActive;
    public Template? follower;

    public static GameManager? instance => SceneSingle<GameManager>.Current;

    /// <summary>Whether a raft mini-game runs; boosts, loot animals and sharks wait for its end.</summary>
    public static bool isMinigameActive
    {
        get => playsMinigame.Value;
        set => playsMinigame.Value = value;
    }

    /// <summary>Whether a screen is open that keeps the world from making offers.</summary>
    public static bool isUIActive => false; // TODO

    public static bool hasPlayerResetPos
    {
        get => true; // TODO
        set { } // TODO
    }

    public static void HideUpgradeUI() { } // TODO

    public void OnChestShow() => mainCanvas.SetActive(false);

    public void OnChestHide() => mainCanvas.SetActive(true);

    public void makeRich() => Currencies.money.Add(1_000_000);

    protected override void OnCreated() => SceneSingle<GameManager>.Current = this; // TODO
}

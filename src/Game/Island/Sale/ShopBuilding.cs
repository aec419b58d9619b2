using static CharacterManager;

/// <summary>The skin shop hut, which shows a hint until the first skin is unlocked.</summary>
public sealed class ShopBuilding : Component
{
    private static readonly PerHost<bool> onboarding = new();

    private bool hasStarted;

    /// <summary>Whether the skin shop hint is showing.</summary>
    public static bool isOnboarding
    {
        get => onboarding.Value;
        set => onboarding.Value = value;
    }

    public void StartOnBoarding()
    {
        ShowGuide(true);
        if (FTUEManager.instance?.instructionText is { } text)
            text.Text = "Unlock a skin!";
        EngineLog.Info("Started shop onbaording");
        isOnboarding = true;
    }

    public void EndOnBoarding()
    {
        ShowGuide(false);
        EngineLog.Info("finished shop onbaording");
        isOnboarding = false;
        Scenes.Destroy(this);
    }

    protected override void OnStarted()
    {
        hasStarted = true;
        this.After(0, StartIfSkinIsLocked);
    }

    protected override void OnEnabled()
    {
        if (hasStarted)
            this.After(0, StartIfSkinIsLocked);
    }

    // The hut is disabled when a prestige replaces its raft, and while its tile is broken.
    protected override void OnDisabled()
    {
        if (!isOnboarding)
            return;
        ShowGuide(false);
        isOnboarding = false;
    }

    protected override void OnFrame()
    {
        if (!isOnboarding || FTUEManager.isOnboarding)
            return;
        FTUEManager.instance?.pointerObjectWorld.OrNull()?.Transform.LookAt(Transform.Position);
        if (UIShop.instance is { isVisible: true } && !UIShop.isOnboarding)
            EndOnBoarding();
    }

    /// <summary>Shows or hides the tutorial's instruction and world arrow.</summary>
    private static void ShowGuide(bool on)
    {
        FTUEManager.instance?.InstructionObject.OrNull()?.SetActive(on);
        FTUEManager.instance?.pointerObjectWorld.OrNull()?.SetActive(on);
    }

    private void StartIfSkinIsLocked()
    {
        var skins = CharacterManager.instance?.GetCharacter(Characters.PLAYER)?.skins;
        var firstSkin = skins?.Find(static skin => skin.unlockMethod == Skin.UnlockMethod.ONBOARDING);
        if (IsActiveAndEnabled && firstSkin is { isUnlocked: false })
            StartOnBoarding();
    }
}

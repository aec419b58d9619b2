using Code.ZPSDKControllers;

/// <summary>A hut where the player sells carried resources.</summary>
public sealed partial class SaleBuilding : Hut
{
    public string DisplayName = "";
    public ShopColors shopcolor;

    /// <summary>The resources that the hut buys; one to three of them.</summary>
    public List<ResourceManager.Type> acceptedResources = [];

    /// <summary>Where the player is teleported when the shop screen switches to this hut.</summary>
    public Transform playerWarpPos = null!;

    public ActionTrigger action = null!;

    protected override UIHutScreen? Menu => UISaleShopScreen.instance;

    private IEnumerable<ResourceManager.Data> Accepted => acceptedResources.Select(ResourceManager.GetData).OfType<ResourceManager.Data>();

    public override void RefreshWorldUI()
    {
        affordablePrompt
            .OrNull()
            ?.SetActive(Accepted.Any(static r => Currencies.money.CanAfford(r.upgrade.GetCost()) && r.resourceUnlocked));
        CheckSaleSigns();
    }

    protected override void ShowMenu() => UISaleShopScreen.instance?.Show(this);

    protected override void OnCreated()
    {
        type = Type.SELL;
        base.OnCreated();
        action = Object.Add<ActionTrigger>().SetupAllowUse(AllowUse).SetupBeginEnd(Begin, null);
        ShowActiveBoard();
    }

    protected override void OnStarted()
    {
        ShowIcons();
        ShowGoods();
        ApplyColors();
        foreach (var resource in Accepted)
            resource.upgrade.onUpgrade.Add(RefreshWorldUI);
        base.OnStarted();
        HideBoards();
        this.After(BoardDelay, ShowBoardAfterTutorial);
        if (!SDKManager.RemoteConfig.isReady)
            SDKManager.RemoteConfig.onRemoteConfigFetched.Add(ApplyLateSwitch);
        FTUEManager.instance?.onAllOnboardingCompleted.Add(ShowBoardIfEnabled);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        foreach (var resource in Accepted)
            resource.upgrade.onUpgrade.Remove(RefreshWorldUI);
        SDKManager.RemoteConfig.onRemoteConfigFetched.Remove(ApplyLateSwitch);
        FTUEManager.instance?.onAllOnboardingCompleted.Remove(ShowBoardIfEnabled);
    }

    /// <summary>Shows the price board if the remote config, which arrived after the hut, enables it.</summary>
    private void ApplyLateSwitch()
    {
        CheckSaleSigns();
        ShowBoardAfterTutorial();
    }

    private void ShowBoardAfterTutorial()
    {
        if (!FTUEManager.isOnboarding)
            ShowBoardIfEnabled();
    }
}

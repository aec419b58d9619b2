/// <summary>Guides the player to a sale hut that is not owned yet, once its resource is unlocked.</summary>
public sealed class SaleBuildingOnboarding : Component
{
    public SaleBuilding saleBuilding = null!;
    public ResourceManager.Type resourceRequired;
    public SceneObject onboardingMarker = null!;
    public Transform onboardingArrow = null!;
    public SceneObject onboardingUIPrompt = null!;
    public Label onboardingText = null!;
    public bool isActive;

    public void CheckOnBoarding()
    {
        if (FTUEManager.isOnboarding)
            return;
        var isOwned = saleBuilding.segment is { isOwned: true };
        isActive = !isOwned && ResourceManager.GetData(resourceRequired) is { resourceUnlocked: true };
        RefreshGuide();
        if (isActive)
            onboardingText.Text = "Unlock the Fish Shop";
        if (isOwned)
            BaseWorldSegment.onWorldChanged.Remove(CheckOnBoarding);
    }

    protected override void OnStarted()
    {
        onboardingMarker.SetActive(false);
        this.After(0, CheckOnBoarding);
        BaseWorldSegment.onWorldChanged.Add(CheckOnBoarding);
    }

    protected override void OnFrame()
    {
        if (!isActive)
            return;
        RefreshGuide();
        onboardingArrow.LookAt(Transform.Position with { Y = onboardingArrow.Position.Y });
    }

    protected override void OnDestroyed() => BaseWorldSegment.onWorldChanged.Remove(CheckOnBoarding);

    /// <summary>Shows or hides the hint. The skin shop's hint has priority, since its text and arrow use the same positions.</summary>
    private void RefreshGuide()
    {
        var isShown = isActive && !ShopBuilding.isOnboarding && HintVisibility.IsRaftVisible;
        onboardingMarker.SetActive(isShown);
        onboardingUIPrompt.SetActive(isShown);
        onboardingArrow.Object.SetActive(isShown);
    }
}

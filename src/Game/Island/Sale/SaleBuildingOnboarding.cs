/// <summary>Points the player to a sale hut that is not bought yet.</summary>
public sealed class SaleBuildingOnboarding : Component
{
    public SaleBuilding saleBuilding = null!;
    public ResourceManager.Type resourceRequired;
    public SceneObject onboardingMarker = null!;
    public Transform onboardingArrow = null!;
    public SceneObject onboardingUIPrompt = null!;
    public Label onboardingText = null!;
    public bool isActive;

    public void CheckOnBoarding() { } // TODO
}

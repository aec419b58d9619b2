/// <summary>Opens the menu of its building when the player has stood in it for a moment.</summary>
public sealed class TriggerBuildingMenu : Component
{
    public Building? building;
    public float triggerActivationTime = 0.6f;
    public Image triggerIndicator = null!;

    // TODO
}

/// <summary>Does what the scene wired to it when the player has stood in it for a moment.</summary>
public sealed class TriggerCustomAction : Component
{
    public readonly EventList actionEnter = new();
    public readonly EventList actionExit = new();
    public float triggerActivationTime = 0.4f;
    public Image? triggerIndicator;

    // TODO
}

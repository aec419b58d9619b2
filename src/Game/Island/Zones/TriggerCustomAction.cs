/// <summary>Does what the scene wired to it when the player has stood in it for a moment.</summary>
public sealed class TriggerCustomAction : WaitingZone
{
    public readonly EventList actionEnter = new();

    /// <summary>Raised whenever the player leaves, even too early for the action.</summary>
    public readonly EventList actionExit = new();

    public TriggerCustomAction() => triggerActivationTime = 0.4f;

    protected override void Act() => actionEnter.Invoke();

    protected override void OnPlayerLeave()
    {
        base.OnPlayerLeave();
        actionExit.Invoke();
    }
}

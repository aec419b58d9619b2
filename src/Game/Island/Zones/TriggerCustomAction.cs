/// <summary>Raises an event when the player has stood in the zone for a moment.</summary>
public sealed class TriggerCustomAction : DelayedZone
{
    public readonly EventList actionEnter = new();

    /// <summary>Raised whenever the player leaves, even if <see cref="actionEnter"/> was not raised.</summary>
    public readonly EventList actionExit = new();

    public TriggerCustomAction() => triggerActivationTime = 0.4f;

    protected override void Activate() => actionEnter.Invoke();

    protected override void OnPlayerLeave()
    {
        base.OnPlayerLeave();
        actionExit.Invoke();
    }
}

/// <summary>Opens the menu of its building when the player has stood in it for a moment.</summary>
public sealed class TriggerBuildingMenu : WaitingZone
{
    /// <summary>The zone pulsates when the player is within this distance.</summary>
    private const float CallingDistance = 6;

    public Building? building;

    private Animator? anim;

    public TriggerBuildingMenu() => triggerActivationTime = 0.6f;

    protected override void OnStarted()
    {
        building = GetInParents<Building>();
        anim = Get<Animator>();
    }

    protected override void OnFrame()
    {
        if (anim == null || Player.instance is not { } player)
            return;
        var state = Vector3.Distance(player.Transform.Position, Transform.Position) < CallingDistance ? "Pulsate" : "Idle";
        if (anim.StateOf() != state)
            anim.Play(state);
    }

    protected override void Act() => building.OrNull()?.segment?.onClick.Invoke();

    protected override void OnPlayerLeave()
    {
        base.OnPlayerLeave();
        building.OrNull()?.segment?.onUnClick.Invoke();
    }
}

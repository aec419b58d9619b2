/// <summary>Opens the menu of its building when the player has stood in it for a moment.</summary>
public sealed class TriggerBuildingMenu : DelayedZone
{
    /// <summary>The zone pulsates when the player is within this distance.</summary>
    private const float PulsateDistance = 6;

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
        var state = Vector3.Distance(player.Transform.Position, Transform.Position) < PulsateDistance ? "Pulsate" : "Idle";
        if (anim.StateOf() != state)
            anim.Play(state);
    }

    protected override void Activate() => building.OrNull()?.segment?.onClick.Invoke();

    protected override void OnPlayerLeave()
    {
        base.OnPlayerLeave();
        building.OrNull()?.segment?.onUnClick.Invoke();
    }
}

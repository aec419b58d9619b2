/// <summary>
/// Begins, queues and ends the actions of the triggers that a character enters, one at a time, and forwards its animation's hits to the
/// current one.
/// </summary>
public sealed class CharacterActions : Component
{
    public List<Action> supportedActions = [];
    public BaseCharacter? owner;
    public ActionTrigger? currentAction;

    /// <summary>Triggers that the character is waiting for, in the order it entered them.</summary>
    public readonly List<ActionTrigger> queuedActions = [];

    /// <summary>The zones the character stands in.</summary>
    private readonly List<Collider> hitColliders = [];

    public enum Action
    {
        NONE = 0,
        HARVEST = 1,
        ATTACK = 2,
        REPAIR = 3,
        DEPOSIT_RESOURCE = 4,
        COLLECT_RESOURCE = 5,
        TREE_SHAKE = 6,
    }

    public Action currentActionType => currentAction.OrNull()?.action ?? Action.NONE;

    public bool CanDoActivity(Action kind)
    {
        if (kind == Action.NONE)
            return true;
        if (kind == Action.HARVEST && owner == Player.instance && owner?.inventory is { isFull: true })
            return false;
        return supportedActions.Contains(kind);
    }

    public void BeginOrQueueActivity(ActionTrigger trigger)
    {
        if (owner == null)
            return;
        if (!currentAction.IsAlive())
            trigger.Begin(owner);
        else if (!queuedActions.Contains(trigger))
            queuedActions.Add(trigger);
    }

    /// <summary>Called by a trigger when this character begins its action.</summary>
    public void BeginActivity(ActionTrigger trigger, CharacterAnimation.Type type)
    {
        currentAction = trigger;
        PlayActionAnimation(trigger, type);
    }

    /// <summary>Called by a trigger when this character's action ends.</summary>
    public void EndActivity(ActionTrigger trigger)
    {
        if (currentAction != trigger)
            return;
        currentAction = null;
        owner?.animation.OrNull()?.CancelAnimation();
        SwitchToNextQueuedAction();
    }

    /// <summary>Begins the first queued trigger that accepts the character; the others stay queued.</summary>
    public void SwitchToNextQueuedAction()
    {
        if (currentAction.IsAlive() || owner == null || queuedActions.Count == 0)
            return;
        foreach (var trigger in queuedActions.ToArray())
        {
            if (!queuedActions.Contains(trigger))
                continue;
            if (trigger.IsAlive() && !trigger.Begin(owner))
                continue;
            queuedActions.Remove(trigger);
            if (trigger.IsAlive())
                return;
        }
    }

    public void CancelAllActivities()
    {
        if (currentAction.OrNull() is not { } current || owner == null)
            return;
        foreach (var trigger in queuedActions.ToArray())
            trigger.RemoveUser(owner);
        queuedActions.Clear();
        current.RemoveUser(owner);
        current.End(owner);
        currentAction = null;
    }

    protected override void OnCreated()
    {
        owner = Get<BaseCharacter>();
        owner?.onSetAnimaton.Add(BindAnimation);
    }

    protected override void OnContactEnter(Contact contact)
    {
        if (owner == null || contact.Other is not Collider { IsTrigger: true } zone || hitColliders.Contains(zone))
            return;
        hitColliders.Add(zone);
        foreach (var trigger in zone.Object.GetAllInParents<ActionTrigger>())
        {
            if (!trigger.IsAlive() || !trigger.CanBeUsedBy(owner) || trigger.HasUser(owner))
                continue;
            trigger.AddUser(owner);
            BeginOrQueueActivity(trigger);
        }
    }

    protected override void OnContactLeave(Contact contact)
    {
        if (contact.Other is Collider zone && hitColliders.Remove(zone))
            LeaveZone(zone);
    }

    /// <summary>Leaves all zones explicitly, since a destroyed character gets no contact events.</summary>
    protected override void OnDestroyed()
    {
        foreach (var zone in hitColliders)
            LeaveZone(zone);
        hitColliders.Clear();
    }

    private void LeaveZone(Collider zone)
    {
        if (owner == null)
            return;
        foreach (var trigger in zone.Object.GetAllInParents<ActionTrigger>())
        {
            if (!trigger.IsAlive())
                continue;
            queuedActions.Remove(trigger);
            trigger.RemoveUser(owner);
            if (currentAction != trigger)
                continue;
            trigger.End(owner);
            SwitchToNextQueuedAction();
        }
    }

    /// <summary>Subscribes to the owner's new animation component, and resumes the current action's animation on it.</summary>
    private void BindAnimation()
    {
        if (owner?.animation is not { } animation)
            return;
        animation.onAnimationHit.Remove(ForwardHit);
        animation.onAnimationHit.Add(ForwardHit);
        if (currentAction.OrNull() is { } trigger)
            PlayActionAnimation(trigger, trigger.animation);
    }

    private void PlayActionAnimation(ActionTrigger trigger, CharacterAnimation.Type type)
    {
        if (owner?.animation.OrNull() is not { } animation)
            return;
        animation.SetAnimationSpeed(type, trigger.onGetHitAnimationSpeed?.Invoke(owner) ?? 1);
        animation.SetAnimation(type, isBase: true);
    }

    private void ForwardHit()
    {
        if (owner != null)
            currentAction.OrNull()?.onAnimationHit?.Invoke(owner);
    }
}

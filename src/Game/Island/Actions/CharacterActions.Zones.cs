/// <summary>Tracks the trigger zones that the character enters and leaves, and forwards its animation hit events.</summary>
public sealed partial class CharacterActions
{
    /// <summary>The zones the character stands in.</summary>
    private readonly List<Collider> hitColliders = [];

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

    private void ForwardHit()
    {
        if (owner != null)
            currentAction.OrNull()?.onAnimationHit?.Invoke(owner);
    }
}

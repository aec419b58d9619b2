/// <summary>A trigger zone that reacts only to the player.</summary>
public abstract class PlayerZone : Component
{
    protected abstract void OnPlayerEnter();

    protected virtual void OnPlayerStay() { }

    protected abstract void OnPlayerLeave();

    /// <summary>
    /// Sealed, as are the other two contact handlers, so that subclasses can't skip the player
    /// check and react through the OnPlayer methods instead.
    /// </summary>
    protected sealed override void OnContactEnter(Contact contact)
    {
        if (IsPlayer(contact))
            OnPlayerEnter();
    }

    protected sealed override void OnContactStay(Contact contact)
    {
        if (IsPlayer(contact))
            OnPlayerStay();
    }

    protected sealed override void OnContactLeave(Contact contact)
    {
        if (IsPlayer(contact))
            OnPlayerLeave();
    }

    /// <summary>
    /// Searches the parents too, so a contact with a child object of the player counts.
    /// </summary>
    private static bool IsPlayer(Contact contact) => contact.Object.GetInParents<Player>() != null;
}

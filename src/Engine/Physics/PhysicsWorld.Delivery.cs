/*
 * Walks the lists of ended and active pairs and turns each delivered pair into two mirrored
 * contacts, so that a listener sees its own side first. Each contact passes through a filter on
 * callback mask and component state before the call. The lists are emptied only after both passes,
 * which a throwing callback can't cut short because its exception is caught and logged.
 */
namespace Driftrow.Engine.Physics;

/// <summary>
/// Sends contact callbacks to both sides: to the components on the collider's object, then to those on its body's object. Ended contacts
/// come first, then new and continuing ones.
/// </summary>
internal sealed partial class PhysicsWorld
{
    private enum ContactPhase
    {
        Enter,
        Stay,
        Leave,
    }

    private void DispatchContacts()
    {
        foreach (var pair in endedContacts)
            NotifyPair(pair, ContactPhase.Leave);
        // A new pair that is skipped here gets no Enter, so its key is taken out of the tracked
        // pairs too. A skipped continuing pair keeps its key at this point.
        foreach (var (pair, isNew) in activeContacts)
        {
            // An earlier listener may have disabled one of the colliders.
            if (pair.One.Slot >= 0 && pair.Other.Slot >= 0)
                NotifyPair(pair, isNew ? ContactPhase.Enter : ContactPhase.Stay);
            else if (isNew)
                pairs.Remove(KeyOf(pair.One, pair.Other));
        }

        endedContacts.Clear();
        activeContacts.Clear();
    }

    private static void NotifyPair(in ContactPair pair, ContactPhase phase)
    {
        NotifySide(pair.One, pair.BodyOfOne, new Contact(pair.One, pair.Other), phase);
        NotifySide(pair.Other, pair.BodyOfOther, new Contact(pair.Other, pair.One), phase);
    }

    /// <summary>
    /// If the body sits on the collider's own object, the second call is left out, so its
    /// components don't hear of the same contact twice.
    /// </summary>
    private static void NotifySide(Collider own, SceneObject? body, in Contact contact, ContactPhase phase)
    {
        NotifyObject(own.Object, contact, phase);
        if (body != null && body != own.Object)
            NotifyObject(body, contact, phase);
    }

    private static void NotifyObject(SceneObject listener, in Contact contact, ContactPhase phase)
    {
        var wanted = phase == ContactPhase.Stay ? CallbackKinds.ContactStay : CallbackKinds.Contacts;
        var components = listener.ComponentList;
        for (var i = 0; i < components.Count; i++)
        {
            var component = components[i];
            if ((component.Callbacks & wanted) != 0 && ShouldNotify(component, phase))
                NotifyComponent(component, contact, phase);
        }
    }

    /// <summary>
    /// Leave depends on past delivery, not on whether the component can receive callbacks now, so a
    /// component that has had a contact still hears of an end unless it is destroyed.
    /// </summary>
    private static bool ShouldNotify(Component component, ContactPhase phase) =>
        phase == ContactPhase.Leave
            ? component.State.HasReceivedContact && !component.IsDestroyed
            : component.CanReceiveCallbacks(Host.Current.Clock.Frame);

    private static void NotifyComponent(Component component, in Contact contact, ContactPhase phase)
    {
        // Set before the call, so that a callback that throws still counts as received and a later
        // Leave gets through.
        component.State.HasReceivedContact = true;
        try
        {
            if (phase == ContactPhase.Enter)
                component.OnContactEnter(contact);
            else if (phase == ContactPhase.Stay)
                component.OnContactStay(contact);
            else
                component.OnContactLeave(contact);
        }
        catch (Exception error)
        {
            EngineLog.Exception(error, component);
        }
    }
}

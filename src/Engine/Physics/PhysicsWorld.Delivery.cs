namespace Driftrow.Engine.Physics;

/// <summary>
/// Sends contact callbacks to both sides: to the components on the collider's object, then to those on its body's object. Ended contacts
/// come first, then new and continuing ones.
/// </summary>
internal sealed partial class PhysicsWorld
{
    private enum Moment
    {
        Enter,
        Stay,
        Leave,
    }

    private void Deliver()
    {
        foreach (var pair in ended)
            Tell(pair, Moment.Leave);
        foreach (var (pair, isNew) in present)
        {
            // An earlier listener may have disabled one of the colliders.
            if (pair.One.Slot >= 0 && pair.Other.Slot >= 0)
                Tell(pair, isNew ? Moment.Enter : Moment.Stay);
            else if (isNew)
                pairs.Remove(KeyOf(pair.One, pair.Other));
        }

        ended.Clear();
        present.Clear();
    }

    private static void Tell(in ContactPair pair, Moment moment)
    {
        TellSide(pair.One, pair.BodyOfOne, new Contact(pair.One, pair.Other), moment);
        TellSide(pair.Other, pair.BodyOfOther, new Contact(pair.Other, pair.One), moment);
    }

    private static void TellSide(Collider own, SceneObject? body, in Contact contact, Moment moment)
    {
        TellObject(own.Object, contact, moment);
        if (body != null && body != own.Object)
            TellObject(body, contact, moment);
    }

    private static void TellObject(SceneObject listener, in Contact contact, Moment moment)
    {
        var wanted = moment == Moment.Stay ? StepKinds.ContactStay : StepKinds.Contacts;
        var components = listener.ComponentList;
        for (var i = 0; i < components.Count; i++)
        {
            var component = components[i];
            if ((component.Kinds & wanted) != 0 && MayHear(component, moment))
                TellOne(component, contact, moment);
        }
    }

    private static bool MayHear(Component component, Moment moment) =>
        moment == Moment.Leave ? component.State.HasReceivedContact && !component.IsDestroyed : component.MayStep(Host.Current.Clock.Frame);

    private static void TellOne(Component component, in Contact contact, Moment moment)
    {
        component.State.HasReceivedContact = true;
        try
        {
            if (moment == Moment.Enter)
                component.OnContactEnter(contact);
            else if (moment == Moment.Stay)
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

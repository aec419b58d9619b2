namespace Driftrow.Engine;

/// <summary>The two colliders of a contact, as passed to the contact callbacks.</summary>
/// <param name="Own">The collider on the listener's side.</param>
/// <param name="Other">The collider that was touched.</param>
public readonly record struct Contact(Component Own, Component Other)
{
    public SceneObject Object => Other.Object;
}

namespace Driftrow.Engine;

/// <summary>What a contact step hears of the other side.</summary>
/// <param name="Own">The collider on the listener's side.</param>
/// <param name="Other">The collider that was met.</param>
public readonly record struct Contact(Component Own, Component Other)
{
    public SceneObject Object => Other.Object;
}

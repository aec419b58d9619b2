/// <summary>Turns a label in the world with the layout of the raft.</summary>
public sealed class WorldUIRotation : Component
{
    public bool dontRotate;

    // TODO
}

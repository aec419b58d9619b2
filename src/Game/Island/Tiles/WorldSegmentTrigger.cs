/// <summary>Tells its tile what touches it.</summary>
public sealed class WorldSegmentTrigger : Component
{
    // TODO
}

/// <summary>A tile that leaves the registries while its raft is hidden.</summary>
public sealed class WorldSegment : BaseWorldSegment
{
    // TODO
}

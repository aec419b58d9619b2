/// <summary>Checks the tiles below its object.</summary>
public sealed class RaftDebug : Component
{
    public int tileCount;

    public void getTileCount() => tileCount = Transform.ChildCount;

    public void GetDuplicates() { } // TODO
}

/// <summary>Keeps the walkable ground equal to the owned tiles.</summary>
public sealed class NavMeshManager : Component
{
    private static readonly PerHost<EventList> rebuilt = new(static () => new EventList());

    public Vector3 m_Size = new(80, 20, 80);
    public WalkSurface m_Surface = null!;

    public static EventList onRebuilt => rebuilt.Value;

    public void UpdateNavMesh(bool async) { } // TODO

    public void ResetNavMesh() { } // TODO
}

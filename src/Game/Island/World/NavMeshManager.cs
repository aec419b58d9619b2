using System.Collections;

/// <summary>Keeps the walkable ground equal to the owned tiles.</summary>
public sealed class NavMeshManager : Component
{
    private static readonly PerHost<EventList> rebuilt = new(static () => new EventList());

    private static readonly Vector3 tileGround = new(4, 0, 4);

    /// <summary>The room that is built, around the manager's place.</summary>
    public Vector3 m_Size = new(80, 20, 80);

    public WalkSurface m_Surface = null!;

    private readonly List<WalkBox> m_Sources = [];

    /// <summary>Raised when the ground was built anew while the game runs.</summary>
    public static EventList onRebuilt => rebuilt.Value;

    /// <param name="async">Build at the end of the frame, when everything that changed stands, and tell.</param>
    public void UpdateNavMesh(bool async)
    {
        if (async)
            StartRoutine(BuildLater());
        else
            Build();
    }

    /// <summary>The ground of a tile.</summary>
    public static WalkBox Source(Transform tile) => new(tile.LocalToWorld, tileGround);

    public void ResetNavMesh() => UpdateNavMesh(async: false);

    protected override void OnCreated() => BaseWorldSegment.onWorldChanged.Add(FollowWorld);

    protected override void OnStarted()
    {
        PrestigeManager.onPrestige.Add(ResetNavMesh);
        UpdateNavMesh(async: false);
    }

    protected override void OnDestroyed()
    {
        BaseWorldSegment.onWorldChanged.Remove(FollowWorld);
        PrestigeManager.onPrestige.Remove(ResetNavMesh);
    }

    private void FollowWorld() => UpdateNavMesh(async: true);

    /// <summary>A new tile grows from nothing from the next frame on; its buildings would be too small to walk around.</summary>
    private IEnumerator BuildLater()
    {
        yield return Wait.EndOfFrame;
        Build();
        onRebuilt.Invoke();
    }

    private void Build()
    {
        EngineLog.Info($"building nav mesh from: {BaseWorldSegment.objects.Count} sources ");
        m_Sources.Clear();
        foreach (var tile in BaseWorldSegment.objects)
        {
            if (tile.isOwned)
                m_Sources.Add(Source(tile.Transform));
        }

        var place = Transform.Position;
        m_Surface.Build(m_Sources, new Box(place - (m_Size / 2), place + (m_Size / 2)));
    }
}

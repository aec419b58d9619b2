using System.Collections;

/// <summary>Rebuilds the walkable surface to match the owned tiles.</summary>
public sealed class NavMeshManager : Component
{
    private static readonly PerHost<EventList> rebuilt = new(static () => new EventList());

    private static readonly Vector3 tileSize = new(4, 0, 4);

    /// <summary>The size of the build volume, centred on the manager.</summary>
    public Vector3 m_Size = new(80, 20, 80);

    public WalkSurface m_Surface = null!;

    private readonly List<WalkBox> m_Sources = [];

    /// <summary>Raised after the walkable surface has been rebuilt asynchronously.</summary>
    public static EventList onRebuilt => rebuilt.Value;

    /// <param name="async">Whether to build at the end of the frame, after all changes, and then raise <see cref="onRebuilt"/>.</param>
    public void UpdateNavMesh(bool async)
    {
        if (async)
            StartRoutine(BuildLater());
        else
            Build();
    }

    /// <summary>The walkable area of a tile.</summary>
    public static WalkBox Source(Transform tile) => new(tile.LocalToWorld, tileSize);

    public void ResetNavMesh() => UpdateNavMesh(async: false);

    protected override void OnCreated() => BaseWorldSegment.onWorldChanged.Add(RebuildAfterWorldChange);

    protected override void OnStarted()
    {
        PrestigeManager.onPrestige.Add(ResetNavMesh);
        UpdateNavMesh(async: false);
    }

    protected override void OnDestroyed()
    {
        BaseWorldSegment.onWorldChanged.Remove(RebuildAfterWorldChange);
        PrestigeManager.onPrestige.Remove(ResetNavMesh);
    }

    private void RebuildAfterWorldChange() => UpdateNavMesh(async: true);

    /// <summary>Builds at the end of this frame: from the next one, a new tile's pop-in animation shrinks its obstacles.</summary>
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

        var center = Transform.Position;
        m_Surface.Build(m_Sources, new Box(center - (m_Size / 2), center + (m_Size / 2)));
    }
}

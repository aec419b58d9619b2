/// <summary>Handles world-wide logic: finding edge and empty tiles, clicks on buildings, and the tidal wave.</summary>
public sealed partial class WorldManager : Component
{
    public Transform Ocean = null!;

    public bool offeredWave;
    public bool canDoTidalWave = true;

    public static WorldManager? instance => SceneSingleton<WorldManager>.Current;

    /// <summary>The owned tiles with water on at least one side.</summary>
    public List<BaseWorldSegment> FindEdgeTiles()
    {
        EngineLog.Info($"checking {BaseWorldSegment.objects.Count} for edge tiles");
        return BaseWorldSegment.objects.FindAll(static tile => tile.isOwned && tile.IsAtEdge());
    }

    /// <summary>The nearest owned tile without a building that is more than <paramref name="minDistance"/> away.</summary>
    public BaseWorldSegment? FindEmptyTileNear(Vector3 position, float minDistance)
    {
        var best = default(BaseWorldSegment);
        var bestDistance = float.MaxValue;
        foreach (var tile in BaseWorldSegment.objects)
        {
            if (!tile.isOwned)
                continue;
            var distance = Vector3.Distance(tile.Transform.Position, position);
            if (distance <= minDistance || distance >= bestDistance || tile.hasBuilding)
                continue;
            best = tile;
            bestDistance = distance;
        }

        return best;
    }

    public void SetTidalWaveActive(bool active) => canDoTidalWave = active;

    protected override void OnCreated() => SceneSingleton<WorldManager>.Current = this;

    /// <summary>Raises the first <see cref="BaseWorldSegment.onWorldChanged"/> after every tile has loaded its saved state.</summary>
    protected override void OnStarted() =>
        this.After(
            0,
            static () =>
            {
                EngineLog.Info("onWorldChangedINIT");
                BaseWorldSegment.onWorldChanged.Invoke();
            }
        );

    protected override void OnFrame() => HandleClicks();
}

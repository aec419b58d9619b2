/// <summary>Looks after the world as a whole: edges, empty places, the tidal wave.</summary>
public sealed class WorldManager : Component
{
    private static readonly PerHost<EventList> tidalWave = new(static () => new EventList());

    /// <summary>The sea.</summary>
    public Transform Ocean = null!;

    public bool offeredWave;
    public bool canDoTidalWave = true;

    public static WorldManager? instance => SceneSingle<WorldManager>.Current;

    public static EventList onTidalWave => tidalWave.Value;

    public List<BaseWorldSegment> FindEdgeTiles() => []; // TODO

    public BaseWorldSegment? FindEmptyTileNear(Vector3 position, float minDistance) => null; // TODO

    public BaseWorldSegment? FindClickSegment() => null; // TODO

    public void DoTidalWave() { } // TODO

    public void SetTidalWaveActive(bool active) => canDoTidalWave = active;

    protected override void OnCreated() => SceneSingle<WorldManager>.Current = this;
}

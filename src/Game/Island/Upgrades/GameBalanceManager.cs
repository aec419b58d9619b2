/// <summary>Tile prices by position in the unlock order.</summary>
public sealed class GameBalanceManager : Component
{
    public string sheetID = "";
    public List<TileCostData> tileCostData = [];

    public static GameBalanceManager? instance => SceneSingleton<GameBalanceManager>.Current;

    /// <summary>The price data for a position in the unlock order; null if the table has no such row.</summary>
    public static TileCostData? GetTileCostData(int level) =>
        level == 0 ? new TileCostData() : instance?.tileCostData.Find(row => row.tile == level);

    protected override void OnCreated() => SceneSingleton<GameBalanceManager>.Current = this;

    public sealed class TileCostData
    {
        public int tile;
        public double unlockCost;
    }
}

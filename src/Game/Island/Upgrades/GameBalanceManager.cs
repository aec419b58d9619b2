/// <summary>The prices of tiles, by their place in the order of unlocking.</summary>
public sealed class GameBalanceManager : Component
{
    public string sheetID = "";
    public List<TileCostData> tileCostData = [];

    public static GameBalanceManager? instance => SceneSingle<GameBalanceManager>.Current;

    /// <summary>The price of a row; none for a row that the table lacks.</summary>
    public static TileCostData? GetTileCostData(int level) =>
        level == 0 ? new TileCostData() : instance?.tileCostData.Find(row => row.tile == level);

    protected override void OnCreated() => SceneSingle<GameBalanceManager>.Current = this;

    public sealed class TileCostData
    {
        public int tile;
        public double unlockCost;
    }
}

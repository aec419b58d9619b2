namespace KyrraSDK.UI;

/// <summary>Fetches the coming days of the streak whenever it is shown.</summary>
public sealed class KyrraUIDailyStreakAll : ServerDataListener<DailyStreakData>
{
    public override void OnRefresh(DailyStreakData data) => EngineLog.Detail($"got daily streaks: {data.list.Count}");

    protected override void OnEnabled() => RefreshData(true);
}

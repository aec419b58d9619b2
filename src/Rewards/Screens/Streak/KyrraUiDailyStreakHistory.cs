namespace KyrraSDK.UI;

/// <summary>Fetches the claimed days of the streak whenever it is shown.</summary>
public sealed class KyrraUiDailyStreakHistory : ServerDataListener<DailyStreakHistoryGET>
{
    public override void OnRefresh(DailyStreakHistoryGET data) => EngineLog.Detail($"got history: {data.list.Count}");

    protected override void OnEnabled() => RefreshData(true);
}

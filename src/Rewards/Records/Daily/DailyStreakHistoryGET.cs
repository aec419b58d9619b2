namespace KyrraSDK;

/// <summary>The days of the streak that were claimed last.</summary>
public class DailyStreakHistoryGET : ServerGet
{
    public List<DailyStreakHistoryObject> list = [];

    public override string GetRequestURL() => "dailyStreak/history?limt=7";

    public override int GetRateLimit() => 1;
}

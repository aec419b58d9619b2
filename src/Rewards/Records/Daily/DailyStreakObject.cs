/// <summary>One day of the daily streak.</summary>
public class DailyStreakObject
{
    public double reward;

    /// <summary>Hours until the day can be claimed.</summary>
    public double timeLeft;

    public int day;
    public int totalStreaks;
    public double _timeLeft;

    /// <summary>When <see cref="TimeLeftCorrected"/> was set, in local time.</summary>
    public DateTime lastUpdated;

    /// <summary>The waiting time in hours. Setting it starts the countdown.</summary>
    public double TimeLeftCorrected
    {
        get => _timeLeft;
        set
        {
            _timeLeft = value;
            lastUpdated = Clock.Now;
        }
    }

    /// <summary>The countdown without leading zeros, such as "5:3:9".</summary>
    public string GetTimeString()
    {
        var left = Countdown.Remaining(ref lastUpdated, _timeLeft);
        return $"{left.Hours}:{left.Minutes}:{left.Seconds}";
    }
}

using System.Globalization;

/// <summary>A bonus that lasts for a while.</summary>
public sealed class TimedUpgrade
{
    public readonly EventList onBegin = new();
    public readonly EventList onExpire = new();
    public readonly EventList onValueChanged = new();
    public string id = "";
    public string name = "";
    public string longDescription = "";
    public string affectDescription = "";
    public Sprite? icon;

    /// <summary>Extending goes no further than this; 0 means no end.</summary>
    public double maxSeconds = 600;

    public bool isActive;
    public bool isPermament;

    /// <summary>When it was planned to end; <see cref="remainingTime"/> decides.</summary>
    public string endTime = "";

    public double remainingTime;

    /// <summary>Now, when there is no readable date.</summary>
    public DateTime GetEndTime() => DateTime.TryParse(endTime, CultureInfo.InvariantCulture, out var planned) ? planned : Clock.Now;

    public double GetSecondsLeft() => remainingTime;

    /// <summary>Minutes and seconds.</summary>
    public string GetTimeLeftString()
    {
        var left = TimeSpan.FromSeconds(Math.Max(0, remainingTime));
        return $"{left.Minutes:D1}:{left.Seconds:D2}";
    }

    /// <summary>Starts it, or adds to what is left of it.</summary>
    internal void Run(double seconds, bool permanent)
    {
        isPermament = permanent;
        if (!isActive)
        {
            isActive = true;
            remainingTime = seconds;
            PlanEnd(Clock.Now, seconds);
            onBegin.Invoke();
            return;
        }

        var added = maxSeconds == 0 ? seconds : Math.Min(seconds, maxSeconds - remainingTime);
        if (added <= 0)
            return;
        remainingTime += added;
        PlanEnd(GetEndTime(), added);
    }

    private void PlanEnd(DateTime from, double seconds) => endTime = from.AddSeconds(seconds).ToString(CultureInfo.InvariantCulture);
}

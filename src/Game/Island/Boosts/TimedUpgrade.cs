using System.Globalization;

/// <summary>A boost that lasts for a limited time.</summary>
public sealed class TimedUpgrade
{
    /// <summary>The least time that an offer must add to a running boost to be worth a video.</summary>
    private const double MinExtension = 60;

    public readonly EventList onBegin = new();
    public readonly EventList onExpire = new();
    public readonly EventList onValueChanged = new();
    public string id = "";
    public string name = "";
    public string longDescription = "";
    public string affectDescription = "";
    public Sprite? icon;

    /// <summary>The cap on the remaining time when the boost is extended; 0 means none.</summary>
    public double maxSeconds = 600;

    public bool isActive;
    public bool isPermament;

    /// <summary>The planned end time. Expiry depends only on <see cref="remainingTime"/>.</summary>
    public string endTime = "";

    public double remainingTime;

    /// <summary>A boost that includes this one's effect, if there is one.</summary>
    internal TimedUpgrade? Broader { get; init; }

    /// <summary>Whether a video that grants a minute is worth watching.</summary>
    public bool IsWorthAVideo => IsWorthAVideoFor(MinExtension);

    /// <summary>Parses <see cref="endTime"/>; returns the current time if it is invalid.</summary>
    public DateTime GetEndTime() => DateTime.TryParse(endTime, CultureInfo.InvariantCulture, out var planned) ? planned : Clock.Now;

    public double GetSecondsLeft() => remainingTime;

    /// <summary>The remaining time as "m:ss".</summary>
    public string GetTimeLeftString()
    {
        var left = TimeSpan.FromSeconds(Math.Max(0, remainingTime));
        return $"{left.Minutes:D1}:{left.Seconds:D2}";
    }

    /// <summary>
    /// Whether a video that grants so many seconds makes the effect last at least a minute longer. The cap may cut the extension, and a
    /// broader boost may cover part of it.
    /// </summary>
    internal bool IsWorthAVideoFor(double seconds)
    {
        var left = isActive ? remainingTime : 0;
        var added = isActive ? GetExtension(seconds) : seconds;
        var covered = Broader is { isActive: true } ? Math.Max(0, Broader.remainingTime - left) : 0;
        return added - covered >= MinExtension;
    }

    /// <summary>Starts the boost, or extends it if it is active.</summary>
    internal void StartOrExtend(double seconds, bool permanent)
    {
        isPermament = permanent;
        if (!isActive)
        {
            isActive = true;
            remainingTime = seconds;
            SetEndTime(Clock.Now, seconds);
            onBegin.Invoke();
            return;
        }

        var added = GetExtension(seconds);
        if (added <= 0)
            return;
        remainingTime += added;
        SetEndTime(GetEndTime(), added);
    }

    /// <summary>How much of an extension fits below the cap.</summary>
    private double GetExtension(double seconds) => maxSeconds == 0 ? seconds : Math.Min(seconds, maxSeconds - remainingTime);

    private void SetEndTime(DateTime from, double seconds) => endTime = from.AddSeconds(seconds).ToString(CultureInfo.InvariantCulture);
}

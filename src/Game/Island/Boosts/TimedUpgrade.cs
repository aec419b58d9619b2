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

    public DateTime GetEndTime() => default; // TODO

    public double GetSecondsLeft() => remainingTime;

    public string GetTimeLeftString() => ""; // TODO
}

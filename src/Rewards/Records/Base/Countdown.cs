/// <summary>The waiting times that answers give in hours.</summary>
public static class Countdown
{
    private const double MaxHours = 1_000_000;

    /// <summary>What is left of a wait that began at a local time; negative once it is over.</summary>
    public static TimeSpan Remaining(DateTime start, double hours) => start - Clock.Now + FromHours(hours);

    /// <summary>A span that does not overflow, whatever number a server has sent.</summary>
    public static TimeSpan FromHours(double hours) => TimeSpan.FromHours(Math.Clamp(hours, -MaxHours, MaxHours));
}

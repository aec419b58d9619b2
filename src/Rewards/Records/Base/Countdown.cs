/// <summary>Helpers for the waiting times that the API sends in hours.</summary>
public static class Countdown
{
    private const double MaxHours = 1_000_000;

    /// <summary>The time left of a wait that began at a local time; negative once it is over.</summary>
    public static TimeSpan Remaining(DateTime start, double hours) => start - Clock.Now + FromHours(hours);

    /// <summary>Converts hours to a time span, clamped so that no value from the server overflows.</summary>
    public static TimeSpan FromHours(double hours) => TimeSpan.FromHours(Math.Clamp(hours, -MaxHours, MaxHours));
}

/// <summary>Helpers for the waiting times that the API sends in hours.</summary>
public static class Countdown
{
    private const double MaxHours = 1_000_000;

    /// <summary>
    /// The time left of a wait that began at a local time; negative once it is over. A start in the future is moved to now: the computer's
    /// clock was set back since, and the wait would last until it caught up.
    /// </summary>
    public static TimeSpan Remaining(ref DateTime start, double hours)
    {
        if (start > Clock.Now)
            start = Clock.Now;
        return start - Clock.Now + FromHours(hours);
    }

    /// <summary>Converts hours to a time span, clamped so that no value from the server overflows.</summary>
    public static TimeSpan FromHours(double hours) => TimeSpan.FromHours(Math.Clamp(hours, -MaxHours, MaxHours));
}

using System.Globalization;

namespace Driftrow.Backend.Rewards;

/// <summary>The platform's calendar, which runs in UTC, and its way of writing times.</summary>
internal static class Dates
{
    public static string ToWire(this DateTimeOffset time) =>
        time.UtcDateTime.ToString("yyyy-MM-dd'T'HH:mm:ss.fff'Z'", CultureInfo.InvariantCulture);

    public static DateTimeOffset StartOfDay(this DateTimeOffset time) => new(time.UtcDateTime.Date, TimeSpan.Zero);

    /// <summary>Weeks begin on Monday.</summary>
    public static DateTimeOffset StartOfWeek(this DateTimeOffset time) =>
        time.StartOfDay().AddDays(-(((int)time.UtcDateTime.DayOfWeek + 6) % 7));
}

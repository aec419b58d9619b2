using System.Globalization;

namespace Driftrow.Backend.Rewards;

/// <summary>Date helpers of the rewards platform: UTC days and weeks, and the API's timestamp format.</summary>
internal static class Dates
{
    public static string ToIsoString(this DateTimeOffset time) =>
        time.UtcDateTime.ToString("yyyy-MM-dd'T'HH:mm:ss.fff'Z'", CultureInfo.InvariantCulture);

    public static DateTimeOffset StartOfDay(this DateTimeOffset time) => new(time.UtcDateTime.Date, TimeSpan.Zero);

    /// <summary>Returns the start of the week: Monday, 00:00 UTC.</summary>
    public static DateTimeOffset StartOfWeek(this DateTimeOffset time) =>
        time.StartOfDay().AddDays(-(((int)time.UtcDateTime.DayOfWeek + 6) % 7));
}

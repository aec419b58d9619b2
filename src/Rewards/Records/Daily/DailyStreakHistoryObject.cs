using System.Globalization;

namespace KyrraSDK;

/// <summary>One claimed day of the daily streak.</summary>
public class DailyStreakHistoryObject
{
    public string id = "";
    public string userId = "";
    public double day;
    public double reward;
    public string createdAt = "";
    public string updatedAt = "";

    /// <summary>
    /// The time of the last update, in local time; <see cref="DateTime.MinValue"/> when <see cref="updatedAt"/> cannot be parsed.
    /// </summary>
    public DateTime lastUpdatedLocalTime =>
        DateTime.TryParse(updatedAt, CultureInfo.CurrentCulture, out var date) ? date.ToLocalTime() : DateTime.MinValue;

    public bool hasDayPassed => (Clock.Now - lastUpdatedLocalTime).Days > 0;
}

using System.Globalization;

/// <summary>Measures how long the player was away and reports each absence once.</summary>
public sealed class SimpleOfflineEarnings(string id, float minOfflineTime = 0.01f, float maxOfflineTime = 12)
{
    public readonly string id = id;

    /// <summary>The shortest absence that is reported, in hours.</summary>
    public float minOfflineTime = minOfflineTime;

    /// <summary>The cap on a reported absence, in hours.</summary>
    public float maxOfflineTime = maxOfflineTime;

    /// <summary>Called with the length of the absence in hours.</summary>
    public Action<double> onOfflineEarnings = static _ => { };

    private string Key => "offlineTime-" + id;

    public void SaveOfflineTime() =>
        Preferences.SetText(Key, Clock.NowWithOffset.ToString("yyyy-MM-ddTHH:mm:sszzz", CultureInfo.InvariantCulture));

    public void CheckOfflineTime()
    {
        var hours = (Clock.NowWithOffset - ReadTimestamp()).TotalHours;
        // Update the timestamp first, so that an absence can't be reported twice.
        SaveOfflineTime();
        if (hours >= minOfflineTime)
            onOfflineEarnings(Math.Min(hours, maxOfflineTime));
    }

    private DateTimeOffset ReadTimestamp()
    {
        var stored = Preferences.GetText(Key);
        if (stored.Length == 0)
            return Clock.NowWithOffset;
        if (DateTimeOffset.TryParse(stored, CultureInfo.InvariantCulture, DateTimeStyles.AssumeLocal, out var timestamp))
            return timestamp;
        EngineLog.Error($"The stored time of {id} is no date: {stored}");
        return Clock.NowWithOffset;
    }
}

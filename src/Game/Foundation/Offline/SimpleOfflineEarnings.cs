using System.Globalization;

/// <summary>Measures how long the player was away, and tells each absence once.</summary>
public sealed class SimpleOfflineEarnings(string id, float minOfflineTime = 0.01f, float maxOfflineTime = 12)
{
    public readonly string id = id;

    /// <summary>In hours. Shorter absences are not told.</summary>
    public float minOfflineTime = minOfflineTime;

    /// <summary>In hours. Longer absences count as this.</summary>
    public float maxOfflineTime = maxOfflineTime;

    /// <summary>Hears the hours away.</summary>
    public Action<double> onOfflineEarnings = static _ => { };

    private string Key => "offlineTime-" + id;

    public void SaveOfflineTime() =>
        Preferences.SetText(Key, Clock.NowWithOffset.ToString("yyyy-MM-ddTHH:mm:sszzz", CultureInfo.InvariantCulture));

    public void CheckOfflineTime()
    {
        var hours = (Clock.NowWithOffset - Stamp()).TotalHours;
        // The stamp is renewed first, so that an absence can't be told twice.
        SaveOfflineTime();
        if (hours >= minOfflineTime)
            onOfflineEarnings(Math.Min(hours, maxOfflineTime));
    }

    private DateTimeOffset Stamp()
    {
        var stored = Preferences.GetText(Key);
        if (stored.Length == 0)
            return Clock.NowWithOffset;
        if (DateTimeOffset.TryParse(stored, CultureInfo.InvariantCulture, DateTimeStyles.AssumeLocal, out var stamp))
            return stamp;
        EngineLog.Error($"The stored time of {id} is no date: {stored}");
        return Clock.NowWithOffset;
    }
}

/// <summary>Reports the progress of the world.</summary>
public sealed class QVNAnalyticsManager : Component
{
    public static readonly int[] timesPlayedToTrack = [5, 10, 15, 25, 30, 45, 50, 55, 60, 65, 70, 75, 80, 85, 90, 95, 100];

    /// <summary>
    /// Has no cached copy: each read and write goes straight to the preferences.
    /// </summary>
    public int timesPlayed
    {
        get => Preferences.GetInt("TimesPlayed");
        set => Preferences.SetInt("TimesPlayed", value);
    }

    /// <summary>
    /// Static, so callers need no instance; omitted data is passed on as null.
    /// </summary>
    public static void TrackEvent(string evt, Dictionary<string, object>? data = null) => SDKManager.Analytics.LogEvent(evt, data);

    // TODO
}

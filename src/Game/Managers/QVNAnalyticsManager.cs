/// <summary>Logs analytics events for sessions, unlocked tiles and unlocked resources.</summary>
public sealed class QVNAnalyticsManager : Component
{
    /// <summary>
    /// Only these play counts log an event; the others are stored silently.
    /// </summary>
    public static readonly int[] timesPlayedToTrack = [5, 10, 15, 25, 30, 45, 50, 55, 60, 65, 70, 75, 80, 85, 90, 95, 100];

    public int timesPlayed
    {
        get => Preferences.GetInt("TimesPlayed");
        set => Preferences.SetInt("TimesPlayed", value);
    }

    public static void TrackEvent(string evt, Dictionary<string, object>? data = null) => SDKManager.Analytics.LogEvent(evt, data);

    /// <summary>
    /// The object outlives scene changes, so the handlers added in OnStarted keep receiving events.
    /// </summary>
    protected override void OnCreated() => Scenes.KeepAcrossScenes(Object);

    protected override void OnStarted()
    {
        BaseWorldSegment.onWorldChanged.Add(TrackTiles);
        ResourceManager.Data.onResourceFirstUnlocked.Add(TrackResource);
        // Raised before the check, so the current session counts: a stored 4 becomes 5 and logs
        // Played_5_Times.
        timesPlayed++;
        if (timesPlayedToTrack.Contains(timesPlayed))
            Track($"Played_{timesPlayed}_Times", $"Played_{timesPlayed}_Times", "");
    }

    private static void Track(string evt, string parameter, string value) =>
        TrackEvent(evt, new Dictionary<string, object> { [parameter] = value });

    /// <summary>
    /// Runs on every world change and puts the current count into the event name, giving each count
    /// its own event. With 12 tiles and 2 prestiges the name is tile_12_unlocked_prestige_2;
    /// without prestiges the suffix is dropped.
    /// </summary>
    private static void TrackTiles()
    {
        var tiles = BaseWorldSegment.numOwnedTiles;
        var prestiges = PrestigeManager.prestigeAmount;
        if (prestiges == 0)
            Track($"tile_{tiles}_unlocked", "tiles owned: ", $"{tiles}");
        else
            Track($"tile_{tiles}_unlocked_prestige_{prestiges}", $"tiles owned prestige {prestiges}", $"{tiles}");
    }

    private static void TrackResource(ResourceManager.Type type) => Track($"resource_{type}_unlocked", "resource: ", $"{type}");
}

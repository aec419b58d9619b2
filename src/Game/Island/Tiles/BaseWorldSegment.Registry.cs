public abstract partial class BaseWorldSegment
{
    private static readonly PerHost<List<BaseWorldSegment>> all = new(static () => []);
    private static readonly PerHost<EventList> worldChanged = new(static () => new EventList());
    private static readonly PerHost<EventList<BaseWorldSegment>> segmentCreated = new(static () =>
    {
        var eventList = new EventList<BaseWorldSegment>();
        eventList.AddPersistent(static _ =>
        {
            totalSegCreated++;
            GameProgress.Report();
        });
        return eventList;
    });

    /// <summary>The tiles of the active raft, in order of registration.</summary>
    public static List<BaseWorldSegment> objects => all.Value;

    /// <summary>Raised after the set of owned tiles changed.</summary>
    public static EventList onWorldChanged => worldChanged.Value;

    /// <summary>Raised when a tile is bought, or unlocked along with a bought one.</summary>
    public static EventList<BaseWorldSegment> onSegmentCreated => segmentCreated.Value;

    /// <summary>The number of owned tiles, including broken ones.</summary>
    public static int numOwnedTiles
    {
        get
        {
            var count = 0;
            foreach (var tile in objects)
            {
                if (tile.isOwned)
                    count++;
            }

            return count;
        }
    }

    /// <summary>Tiles created since installation.</summary>
    public static int totalSegCreated
    {
        get => Preferences.GetInt("TotalSegementCreated");
        set => Preferences.SetInt("TotalSegementCreated", value);
    }
}

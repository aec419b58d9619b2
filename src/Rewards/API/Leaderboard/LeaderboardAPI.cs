/*
 * Requests leaderboards from the server and turns their JSON entries into records. GetEventData
 * loads the events, keeps those of this game and passes them to GetLeaderboardData, which fetches
 * the global board first and then one board for each live event. Both methods are async void, so
 * callers cannot await them and get results only through the two events. A request that reports
 * failure just leaves its board out.
 */
namespace KyrraSDK.API.Leaderboard;

/// <summary>Fetches the game's global leaderboard and those of its live events. Results arrive through two events.</summary>
public static class LeaderboardAPI
{
    private const int RateLimit = 60;

    private static readonly PerHost<Action<List<GlobalPlayer>>?> gotGlobal = new();
    private static readonly PerHost<Action<Dictionary<string, EventData>>?> gotCommunities = new();

    public static event Action<List<GlobalPlayer>>? onGotGlobalCommunity
    {
        add => gotGlobal.Value += value;
        remove => gotGlobal.Value -= value;
    }

    /// <summary>Raised with the boards of the live events, by event name. Not raised when the game has no events.</summary>
    public static event Action<Dictionary<string, EventData>>? onGotAllCommunities
    {
        add => gotCommunities.Value += value;
        remove => gotCommunities.Value -= value;
    }

    private static string BoardPath => "leaderboards/leaderboard?gameId=" + KyrraSettings._GameID;

    /// <summary>Fetches the list of events and then all boards.</summary>
    public static async void GetEventData()
    {
        var result = await RequestHandler.DoGet("leaderboards", RateLimit);
        // If the list of events fails, the global board is not fetched either.
        if (result.success)
            GetLeaderboardData([
                .. Entries(result).Where(static entry => Text(entry, "gameId") == KyrraSettings._GameID).Select(ReadEvent),
            ]);
    }

    public static async void GetLeaderboardData(List<Event> fromEvents)
    {
        var global = await RequestHandler.DoGet(BoardPath + "&type=spark", RateLimit);
        // A failure here skips only the global event; the live boards are still fetched.
        if (global.success)
            Guard.Raise(gotGlobal.Value, [.. Entries(global).Select(static entry => new GlobalPlayer(Text(entry, "name"), Total(entry)))]);
        if (fromEvents.Count == 0)
            return;
        var boards = new Dictionary<string, EventData>();
        // ToList starts all requests before the first await. Without it, the lazy query would
        // start each one only after the previous board had arrived.
        foreach (var (name, fetch) in fromEvents.Where(static e => e.isLive).Select(static e => (e.name, GetBoard(e))).ToList())
        {
            // A failed board is null and is left out. Of two events with the same name, TryAdd
            // keeps the first, where Add would throw.
            if (await fetch is { } board)
                boards.TryAdd(name, board);
        }

        // Also raised with an empty dictionary, when events exist but none is live or every
        // request failed.
        Guard.Raise(gotCommunities.Value, boards);
    }

    private static async Task<EventData?> GetBoard(Event live)
    {
        var result = await RequestHandler.DoGet(
            $"{BoardPath}&type={live.type}&from={live.startDate}&scoreType={live.scoreType}",
            RateLimit
        );
        if (!result.success)
            return null;
        EngineLog.Detail(result.response.ToString());
        // Only labels the players; the request above has sent the event's own scoreType, even if
        // empty.
        var scoreType = string.IsNullOrEmpty(live.scoreType) ? "QRIX" : live.scoreType;
        return new EventData(
            live.endDate,
            [.. Entries(result).Select(entry => new CommunityPlayer(scoreType, Text(entry, "name"), Total(entry)))]
        );
    }

    /// <summary>
    /// An event without isLive counts as not live, so GetLeaderboardData requests no board for it.
    /// </summary>
    private static Event ReadEvent(JsonNode entry) =>
        new()
        {
            name = Text(entry, "name"),
            startDate = Text(entry, "startDate"),
            endDate = Text(entry, "endDate"),
            communityId = Text(entry, "communityId"),
            isLive = entry["isLive"]?.AsBool ?? false,
            type = Text(entry, "type"),
            scoreType = Text(entry, "scoreType"),
        };

    private static IEnumerable<JsonNode> Entries(WebResponse result) => result.response.OfType<JsonNode>();

    private static string Text(JsonNode entry, string key) => entry[key]?.AsText ?? "";

    private static int Total(JsonNode entry) => entry["total"]?.AsInt ?? 0;

    public readonly record struct GlobalPlayer(string playerName, int sparkAmount);

    public readonly record struct CommunityPlayer(string scoreType, string playerName, int scoreAmount);

    /// <summary>The leaderboard of one event.</summary>
    public readonly record struct EventData(string endDate, List<CommunityPlayer> players);

    /// <summary>A competition that runs for a limited time.</summary>
    public struct Event()
    {
        /// <summary>
        /// These initializers run only with new(); default(Event) leaves the strings and the list
        /// null.
        /// </summary>
        public string name = "";
        public string startDate = "";
        public string endDate = "";
        public double top;
        public double goal;
        public string gameId = "";
        public string communityId = "";
        public bool isLive;
        public string type = "";
        public string scoreType = "";
        public List<GlobalPlayer> winners = [];
    }
}

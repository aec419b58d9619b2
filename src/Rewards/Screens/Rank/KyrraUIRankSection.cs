/*
 * Requests the leaderboards when the page is enabled, at most once per waiting period, and keeps
 * the answers so that switching boards needs no request. The global and community answers arrive
 * through separate static events; the global one also opens its board. A button press arrives by
 * key, is looked up in the stored answers and ends in ShowBoard, which fills the heading,
 * countdown and rows. A timer started with each request asks again if the global board never came.
 */
using System.Globalization;
using KyrraSDK.API.Leaderboard;

namespace KyrraSDK.UI;

/// <summary>
/// The rank page: buttons for the global and each live community leaderboard, the selected leaderboard, and its countdown.
/// </summary>
public sealed class KyrraUIRankSection : Component
{
    private const string GlobalKey = "Global";
    private const string CountdownTimer = "timeRemaining";
    private const float SecondsBetweenRequests = 70;

    public KyrraUILeaderboard leaderboard = null!;
    public SceneObject loadingIcon = null!;
    public Label scoreType = null!;
    public SceneObject endsIn = null!;
    public Label endInCounter = null!;
    public Transform communityParent = null!;
    public Template communityButtonTemplate = null!;

    private readonly List<UICommunity> uICommunities = [];
    private List<LeaderboardAPI.GlobalPlayer> cachedGlobalPlayers = [];
    private Dictionary<string, LeaderboardAPI.EventData> cachedCommunities = [];
    /// <summary>
    /// The game time of the last request; zero means that the next call may ask at once.
    /// </summary>
    private double lastUpdateTime;

    /// <summary>Whether the last request has brought the global board.</summary>
    private bool hasGlobalBoard;

    public static string UsernameValidator(string? name) => string.IsNullOrEmpty(name) ? "Unnamed User" : name;

    public void GetCommunityData()
    {
        // Keeps the current page if the last request is recent. After a request at 100, opening
        // the page at 150 does nothing, while opening it at 171 asks again.
        if (lastUpdateTime != 0 && Clock.Time - lastUpdateTime <= SecondsBetweenRequests)
            return;
        endsIn.SetActive(false);
        scoreType.Text = "";
        leaderboard.GenerateLeaderboard([]);
        loadingIcon.SetActive(true);
        uICommunities.DestroyAll();
        AddButtons([GlobalKey]);
        // Reset before the request, so that only an answer to this one can stop the retry.
        hasGlobalBoard = false;
        LeaderboardAPI.GetEventData();
        lastUpdateTime = Clock.Time;
        this.After(SecondsBetweenRequests, RetryIfFailed);
    }

    public void OnGotGlobalCommunity(List<LeaderboardAPI.GlobalPlayer>? players)
    {
        // Without a list the flag stays false, so RetryIfFailed asks again later.
        if (players == null)
            return;
        hasGlobalBoard = true;
        // Copies the list, so later changes to the sender's list do not reach the stored board.
        cachedGlobalPlayers = [.. players];
        loadingIcon.SetActive(false);
        OnCommunityClicked(GlobalKey);
    }

    public void OnGotAllCommunities(Dictionary<string, LeaderboardAPI.EventData> communities)
    {
        cachedCommunities = communities;
        // Adds to the global button that GetCommunityData has already created.
        AddButtons(communities.Keys);
        loadingIcon.SetActive(false);
    }

    public void OnCommunityClicked(string key)
    {
        if (key == GlobalKey)
        {
            ShowBoard(
                "QRIX",
                cachedGlobalPlayers.ConvertAll(static p => new KyrraUILeaderboardMetaData(
                    UsernameValidator(p.playerName),
                    p.sparkAmount,
                    ""
                )),
                null
            );
        }
        else if (cachedCommunities.TryGetValue(key, out var community))
        {
            var rows = community.players.ConvertAll(static p => new KyrraUILeaderboardMetaData(
                UsernameValidator(p.playerName),
                p.scoreAmount,
                p.scoreType
            ));
            // The heading takes its score type from the first row. An empty board yields a default
            // row with a null type, and the heading is then just "Total ".
            ShowBoard(rows.FirstOrDefault().scoreType, rows, community.endDate);
        }
    }

    /// <summary>Shows the time left until a date, and updates it every second.</summary>
    public void CalculateTimeRemaining(string endDate)
    {
        // Cancels the pending tick by name, so that switching between communities leaves one
        // countdown running, not one per board visited.
        CInvoker.CancelInvoke(CountdownTimer);
        // A date without an offset is read as local time. An unreadable one shows "error" and
        // schedules no further tick.
        if (!DateTimeOffset.TryParse(endDate, CultureInfo.InvariantCulture, DateTimeStyles.AssumeLocal, out var end))
        {
            endInCounter.Text = "error";
            return;
        }

        var left = end - Clock.NowWithOffset;
        this.After(1, () => CalculateTimeRemaining(endDate), CountdownTimer);
        // Seconds are dropped: 1 day, 3 hours, 5 minutes and 40 seconds gives "Ends in: 01d 03h
        // 05m", and the last minute reads 00d 00h 00m until "Ended".
        endInCounter.Text = left > TimeSpan.Zero ? $"Ends in: {left.Days:D2}d {left.Hours:D2}h {left.Minutes:D2}m" : "Ended";
    }

    protected override void OnCreated()
    {
        UICommunity.onClicked += OnCommunityClicked;
        LeaderboardAPI.onGotGlobalCommunity += OnGotGlobalCommunity;
        LeaderboardAPI.onGotAllCommunities += OnGotAllCommunities;
    }

    protected override void OnEnabled() => GetCommunityData();

    /// <summary>
    /// The events are static, so a destroyed page would still be called if it stayed subscribed.
    /// </summary>
    protected override void OnDestroyed()
    {
        UICommunity.onClicked -= OnCommunityClicked;
        LeaderboardAPI.onGotGlobalCommunity -= OnGotGlobalCommunity;
        LeaderboardAPI.onGotAllCommunities -= OnGotAllCommunities;
    }

    /// <summary>If a request has failed, asks again: now, or when the page is opened next.</summary>
    private void RetryIfFailed()
    {
        if (hasGlobalBoard)
            return;
        // Less game time has passed if the game was paused.
        lastUpdateTime = 0;
        if (IsActiveAndEnabled)
            GetCommunityData();
    }

    private void AddButtons(IEnumerable<string> names) =>
        uICommunities.AddCards(
            communityButtonTemplate,
            communityParent,
            names,
            static (button, name) => button.Setup(name, selected: true)
        );

    /// <summary>
    /// An empty or null end date hides the countdown, as on the global board.
    /// </summary>
    private void ShowBoard(string? score, List<KyrraUILeaderboardMetaData> rows, string? endDate)
    {
        scoreType.SetPlainText($"Total {score}");
        endsIn.SetActive(!string.IsNullOrEmpty(endDate));
        if (!string.IsNullOrEmpty(endDate))
            CalculateTimeRemaining(endDate);
        leaderboard.GenerateLeaderboard(rows);
    }
}

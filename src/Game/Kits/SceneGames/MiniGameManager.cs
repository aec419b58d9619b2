using static MiniGameGlobal;

/// <summary>Runs the games of a catalogue one after the other, each from a scene of its own, and relays their reports.</summary>
public sealed partial class MiniGameManager : Component
{
    private const string GameNumberKey = "MiniGame.CurrentGameNumber";

    private static readonly PerHost<EventList> begun = new(static () => new());
    private static readonly PerHost<EventList<MiniGame.EventContext>> progressed = new(static () => new()),
        completed = new(static () => new()),
        failed = new(static () => new());

    public bool debugLogEvents;
    public MiniGameGlobal global = null!;
    public MiniGameSelector selector = null!;

    /// <summary>The objects that will be animated into the next game's scene.</summary>
    public List<MiniGameTransitionObject> objectTransitions = [];
    public MetaData? lastLoadedGame;
    public MetaData? lastLoadedGamePlusOne;

    private MiniGame? game;
    private MetaData? gameMetaData;

    public static MiniGameManager? instance => SceneSingleton<MiniGameManager>.Current;

    public static MiniGame? currentGame => instance?.game.OrNull();

    public static MetaData? currentGameMetaData => instance?.gameMetaData;

    public static EventList onGameBegin => begun.Value;

    public static EventList<MiniGame.EventContext> onGameProgress => progressed.Value;

    public static EventList<MiniGame.EventContext> onGameComplete => completed.Value;

    public static EventList<MiniGame.EventContext> onGameFail => failed.Value;

    /// <summary>The stored position in the play order.</summary>
    public int gameNumber
    {
        get => Preferences.GetInt(GameNumberKey, 0);
        set => Preferences.SetInt(GameNumberKey, value);
    }

    /// <summary>The id of the game at <see cref="gameNumber"/>; null when that is out of range.</summary>
    public string? gameID => selector.gameOrder.ElementAtOrDefault(gameNumber)?.id;

    public void LoadNextGame(Action? callback = null)
    {
        if (++gameNumber < selector.gameOrder.Count)
        {
            LoadMiniGame(callback);
            return;
        }

        gameNumber = 0;
        ReloadGames(() => LoadMiniGame(callback));
    }

    /// <summary>Loads the game at <see cref="gameNumber"/>, or the first one when the play order has no such position.</summary>
    public void LoadMiniGame(Action? callback = null)
    {
        if (gameID == null)
            gameNumber = 0;
        if (gameID is { } id)
            LoadMiniGame(id, callback);
        else
            EngineLog.Error("The mini-game play order is empty.");
    }

    public void LoadMiniGame(string id, Action? callback = null)
    {
        if (global.list.Find(entry => entry.id == id) is { } found)
            LoadMiniGame(found, callback);
        else
            EngineLog.Error($"The mini-game catalogue has no game '{id}'.");
    }

    public void LoadMiniGame(MetaData entry, Action? callback = null)
    {
        gameMetaData = entry;

        // A game may appear in the order twice. Keep the current position if it matches, or the order would never reach its end.
        if (gameID != entry.id)
            gameNumber = selector.gameOrder.FindIndex(reference => reference.id == entry.id);
        StartRoutine(LoadGameAsync(entry, callback));
    }

    /// <summary>Starts a new round: destroys the games marked for reloading, and preloads.</summary>
    public void ReloadGames(Action? callback = null)
    {
        lastLoadedGame = null;
        lastLoadedGamePlusOne = null;
        objectTransitions.Clear();
        foreach (var entry in global.list.Where(static entry => entry.reloadScene))
            Unload(entry);
        PreloadGames(callback);
    }

    public void UnloadGames() => global.list.ForEach(Unload);

    public void OnProgress(MiniGame.EventContext context) => onGameProgress.Invoke(context);

    public void OnFail(MiniGame.EventContext context) => onGameFail.Invoke(context);

    public void OnComplete(MiniGame.EventContext context)
    {
        onGameComplete.Invoke(context);
        LogEvent("Game Complete");
        if (gameMetaData?.endGameBehaviour != EndGameBehaviour.AUTO_PROGRESS)
            return;

        LogEvent("Moving to next game");
        LoadNextGame();
    }

    protected override void OnCreated()
    {
        SceneSingleton<MiniGameManager>.Current = this;
        global.Enable();
    }

    protected override void OnStarted()
    {
        StartRoutine(PrepareGlobal());
        LogEvent("MiniGame Pre Load");
        PreloadGames(PostStart);
    }

    private void PostStart()
    {
        LogEvent("MiniGame Post Load");
        if (!Enum.IsDefined(global.progressType))
        {
            EngineLog.Error($"Unknown MiniGame Progression type '{global.progressType}'");
            return;
        }

        if (global.progressType == ProgressType.ALWAYS_START_AT_1)
            gameNumber = 0;
        LoadMiniGame();
    }

    private void LogEvent(string text)
    {
        if (debugLogEvents)
            EngineLog.Info(text);
    }
}

using System.Collections;
using System.IO;
using static MiniGameGlobal;

/// <summary>Runs the games of a catalogue one after the other, each from a scene of its own, and relays their reports.</summary>
public sealed partial class MiniGameManager : Component
{
    private const string GameNumberKey = "MiniGame.CurrentGameNumber";
    private const float ActivationProgress = 0.9f;

    private static readonly PerHost<EventList> begun = new(static () => new());
    private static readonly PerHost<EventList<MiniGame.EventContext>> progressed = new(static () => new()),
        completed = new(static () => new()),
        failed = new(static () => new());
    private static readonly PerHost<SceneObject?> globalHolder = new();
    private static readonly PerHost<SceneLoading?> globalLoading = new();

    public bool debugLogEvents;
    public MiniGameGlobal global = null!;
    public MiniGameSelector selector = null!;

    /// <summary>The objects that will be animated into the next game's scene.</summary>
    public List<MiniGameTransitionObject> objectTransitions = [];
    public MetaData? lastLoadedGame;
    public MetaData? lastLoadedGamePlusOne;

    private MiniGame? game;
    private MetaData? gameMetaData;
    private readonly HashSet<MetaData> preloading = [];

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

    /// <summary>Starts a new round: destroys the games marked for reloading, hides the others, and preloads.</summary>
    public void ReloadGames(Action? callback = null)
    {
        lastLoadedGame = null;
        lastLoadedGamePlusOne = null;
        objectTransitions.Clear();
        foreach (var entry in global.list)
        {
            if (entry.reloadScene)
                Unload(entry);
            else if (entry.sceneRetentionMode != SceneRetentionMode.RETAIN_PERMAMENT)
                entry.sceneObject?.SetActive(false);
        }

        PreloadGames(callback);
    }

    /// <summary>Loads all games marked for preloading concurrently, and calls back after the last.</summary>
    public void PreloadGames(Action? callback)
    {
        var entries = global.list.FindAll(static entry => entry.preloadScene);
        var left = entries.Count;
        if (left == 0)
            callback?.Invoke();
        foreach (var entry in entries)
        {
            StartRoutine(
                PreloadGameAsync(
                    entry,
                    () =>
                    {
                        entry.sceneObject?.SetActive(false);
                        if (--left == 0)
                            callback?.Invoke();
                    }
                )
            );
        }
    }

    /// <summary>A routine that loads the catalogue's global scene under "Scene-Global", unless it is loaded already.</summary>
    public static IEnumerator PrepareGlobal(Action? callback = null)
    {
        var path = MiniGameGlobal.instance?.globalScene.scenePath ?? "";
        if (path != "" && !globalHolder.Value.IsAlive())
        {
            if (globalLoading.Value is not { IsDone: false })
            {
                instance?.LogEvent("Loading Global Scene");
                globalLoading.Value = LoadIntoHolder(path, "Scene-Global", isActive: true, static holder => globalHolder.Value = holder);
            }

            yield return WaitForSceneUnload(globalLoading.Value);
        }

        callback?.Invoke();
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

    private IEnumerator LoadGameAsync(MetaData entry, Action? callback)
    {
        if (!entry.isPreloaded)
            yield return PreloadGameAsync(entry);
        if (Begin(entry) is not { } started)
            yield break;

        if (lastLoadedGame != entry)
            HideUnretainedGame();
        StartTransitions(entry.sceneObject!.Transform);
        while (objectTransitions.Count > 0)
            yield return null;
        if (!started.IsAlive())
            yield break;

        Release(lastLoadedGame, entry, SceneRetentionMode.RETAIN_DURING_TRANSITION);
        Release(lastLoadedGamePlusOne, entry, SceneRetentionMode.RETAIN_ONE);
        lastLoadedGamePlusOne = lastLoadedGame;
        lastLoadedGame = entry;
        CollectTransitions(entry.sceneObject!);
        AttachRelays(started);

        started.onTransitionComplete.Invoke();
        onGameBegin.Invoke();
        callback?.Invoke();
    }

    private MiniGame? Begin(MetaData entry)
    {
        entry.sceneObject?.SetActive(true);
        game = entry.sceneObject?.GetInChildren<MiniGame>();
        if (game == null)
            EngineLog.Error($"The scene of mini-game '{entry.id}' has no active MiniGame.");
        game?.onBegin.Invoke();
        return game;
    }

    private void AttachRelays(MiniGame started)
    {
        Attach(started.onProgress, OnProgress);
        Attach(started.onComplete, OnComplete);
        Attach(started.onFail, OnFail);

        // A game that was not reloaded after the last round is still subscribed.
        static void Attach(EventList<MiniGame.EventContext> report, Action<MiniGame.EventContext> relay)
        {
            report.Remove(relay);
            report.Add(relay);
        }
    }

    /// <summary>Deactivates or unloads an earlier game, unless its retention mode is above <paramref name="upTo"/>.</summary>
    private static void Release(MetaData? earlier, MetaData current, SceneRetentionMode upTo)
    {
        if (earlier is not { isPreloaded: true } || earlier == current || earlier.sceneRetentionMode > upTo)
            return;
        if (earlier.preloadScene)
            earlier.sceneObject!.SetActive(false);
        else
            Unload(earlier);
    }

    private void HideUnretainedGame()
    {
        if (lastLoadedGame is { sceneRetentionMode: SceneRetentionMode.NONE })
            lastLoadedGame.sceneObject?.SetActive(false);
    }

    private static void Unload(MetaData entry)
    {
        Scenes.Destroy(entry.sceneObject);
        entry.sceneObject = null;
    }

    /// <summary>
    /// Loads an entry's scene into an inactive holder, unless it is loaded already. Waits for a load that is in progress.
    /// </summary>
    private IEnumerator PreloadGameAsync(MetaData entry, Action? callback = null)
    {
        while (preloading.Contains(entry))
            yield return null;
        if (!entry.isPreloaded)
        {
            var path = entry.scene.scenePath;
            var loading = LoadIntoHolder(
                path,
                $"Scene-{Path.GetFileNameWithoutExtension(path)}",
                isActive: false,
                holder => entry.sceneObject = holder
            );
            preloading.Add(entry);
            loading.AllowActivation = false;
            try
            {
                yield return Wait.Until(() => loading.Progress >= ActivationProgress);
                HideUnretainedGame();
                loading.AllowActivation = true;
                yield return WaitForSceneUnload(loading);
            }
            finally
            {
                preloading.Remove(entry);
            }
        }

        callback?.Invoke();
    }

    /// <summary>
    /// Loads a scene additively, moves its roots under a new holder and unloads the empty scene. The move happens in the
    /// frame that builds the scene, so that an inactive holder's content is never drawn or started.
    /// </summary>
    private static SceneLoading LoadIntoHolder(string path, string holderName, bool isActive, Action<SceneObject> loaded)
    {
        var loading = Scenes.LoadAsync(path, additive: true);
        loading.Completed += _ =>
        {
            var holder = new SceneObject(holderName);
            holder.SetActive(isActive);
            foreach (var root in Host.Current.Scenes.All.Last(scene => scene.Path == path).Roots.ToArray())
                root.SetParent(holder.Transform);
            loaded(holder);
            Scenes.UnloadAsync(path);
        };
        return loading;
    }

    private static Wait WaitForSceneUnload(SceneLoading loading) =>
        Wait.Until(() => loading.IsDone && Host.Current.Scenes.All.All(scene => scene.Path != loading.Path));

    private void LogEvent(string text)
    {
        if (debugLogEvents)
            EngineLog.Info(text);
    }
}

/*
 * Turns catalogue entries into running games. Each scene is loaded additively, its roots move
 * under a holder that the entry keeps in sceneObject, and the emptied scene is unloaded, so hiding
 * or destroying a game means acting on its holder. LoadGameAsync is the main path: it preloads the
 * entry if needed, begins its game, waits for the flying objects, releases earlier games, and only
 * then connects the reports and announces the start. lastLoadedGame and lastLoadedGamePlusOne
 * carry the history from one load to the next.
 */
using System.Collections;
using System.IO;
using static MiniGameGlobal;

public sealed partial class MiniGameManager
{
    /// <summary>
    /// The progress at which a load held back by AllowActivation counts as ready to be activated.
    /// </summary>
    private const float ActivationProgress = 0.9f;

    private static readonly PerHost<SceneObject?> globalHolder = new();
    private static readonly PerHost<SceneLoading?> globalLoading = new();

    /// <summary>
    /// Entries whose load is running. It keeps a second request from loading the same scene twice.
    /// </summary>
    private readonly HashSet<MetaData> preloading = [];

    /// <summary>A routine that loads the catalogue's global scene under "Scene-Global", unless it is loaded already.</summary>
    public static IEnumerator PrepareGlobal(Action? callback = null)
    {
        var path = MiniGameGlobal.instance?.globalScene.scenePath ?? "";
        if (path != "" && !globalHolder.Value.IsAlive())
        {
            // Matches null and a finished load. While a load is still running, a second caller
            // skips this block and waits for the same one.
            if (globalLoading.Value is not { IsDone: false })
            {
                instance?.LogEvent("Loading Global Scene");
                globalLoading.Value = LoadIntoHolder(path, "Scene-Global", isActive: true, static holder => globalHolder.Value = holder);
            }

            yield return WaitForSceneUnload(globalLoading.Value);
        }

        callback?.Invoke();
    }

    /// <summary>Loads all games marked for preloading concurrently, and calls back after the last.</summary>
    public void PreloadGames(Action? callback)
    {
        var entries = global.list.FindAll(static entry => entry.preloadScene);
        var left = entries.Count;
        // Without entries no routine would ever count down to zero, so the callback has to run
        // here.
        if (left == 0)
            callback?.Invoke();
        foreach (var entry in entries)
        {
            StartRoutine(
                PreloadGameAsync(
                    entry,
                    () =>
                    {
                        // An entry that was loaded before skips the load and may still be active,
                        // so it is hidden here as well.
                        entry.sceneObject?.SetActive(false);
                        if (--left == 0)
                            callback?.Invoke();
                    }
                )
            );
        }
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
            // The roots are copied first because reparenting takes them out of the scene while the
            // loop runs.
            foreach (var root in Host.Current.Scenes.All.Last(scene => scene.Path == path).Roots.ToArray())
                root.SetParent(holder.Transform);
            // The holder is handed over before the unload starts, so whoever waits for the scene
            // to vanish finds it set.
            loaded(holder);
            Scenes.UnloadAsync(path);
        };
        return loading;
    }

    /// <summary>
    /// Waits for the emptied scene to disappear too, so that a later load of the same path does not
    /// find the old scene in the lookup by path.
    /// </summary>
    private static Wait WaitForSceneUnload(SceneLoading loading) =>
        Wait.Until(() => loading.IsDone && Host.Current.Scenes.All.All(scene => scene.Path != loading.Path));

    private static void Unload(MetaData entry)
    {
        Scenes.Destroy(entry.sceneObject);
        entry.sceneObject = null;
    }

    /// <summary>Deactivates or unloads an earlier game, unless its retention mode is above <paramref name="upTo"/>.</summary>
    private static void Release(MetaData? earlier, MetaData current, SceneRetentionMode upTo)
    {
        if (earlier is not { isPreloaded: true } || earlier == current || earlier.sceneRetentionMode > upTo)
            return;
        // Preloaded games are only hidden, ready to be shown again; the others are destroyed and
        // loaded anew on demand.
        if (earlier.preloadScene)
            earlier.sceneObject!.SetActive(false);
        else
            Unload(earlier);
    }

    /// <summary>
    /// Loads an entry's scene into an inactive holder, unless it is loaded already. Waits for a load that is in progress.
    /// </summary>
    private IEnumerator PreloadGameAsync(MetaData entry, Action? callback = null)
    {
        // After the wait isPreloaded is checked again, so the second caller normally finds the
        // holder that the first one made.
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
            // Holding activation back lets the earlier game stay visible while loading and be
            // hidden just before the new scene is built.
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

    private IEnumerator LoadGameAsync(MetaData entry, Action? callback)
    {
        if (!entry.isPreloaded)
            yield return PreloadGameAsync(entry);
        // Without a MiniGame the routine ends here: the history stays as it was and the callback
        // is not called.
        if (Begin(entry) is not { } started)
            yield break;

        // Hides the earlier game when the entry was preloaded; a game that is loaded again must
        // not hide itself.
        if (lastLoadedGame != entry)
            HideUnretainedGame();
        StartTransitions(entry.sceneObject!.Transform);
        // Each transition removes itself from the list when it ends.
        while (objectTransitions.Count > 0)
            yield return null;
        // The new game may have been destroyed during the wait, for example by ReloadGames, and
        // must not enter the history.
        if (!started.IsAlive())
            yield break;

        // Example with games A, B, C: when C starts, B is tested against RETAIN_DURING_TRANSITION
        // and A against RETAIN_ONE. With RETAIN_ONE, B stays because 2 > 1, and A goes because 2
        // is not above 2.
        Release(lastLoadedGame, entry, SceneRetentionMode.RETAIN_DURING_TRANSITION);
        Release(lastLoadedGamePlusOne, entry, SceneRetentionMode.RETAIN_ONE);
        lastLoadedGamePlusOne = lastLoadedGame;
        lastLoadedGame = entry;
        CollectTransitions(entry.sceneObject!);
        // Connected before onTransitionComplete, so that a report sent by one of its listeners is
        // relayed.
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

    private void HideUnretainedGame()
    {
        if (lastLoadedGame is { sceneRetentionMode: SceneRetentionMode.NONE })
            lastLoadedGame.sceneObject?.SetActive(false);
    }

    private void AttachRelays(MiniGame started)
    {
        Attach(started.onProgress, OnProgress);
        Attach(started.onComplete, OnComplete);
        Attach(started.onFail, OnFail);

        // A game that was not reloaded after the last round is still subscribed.
        static void Attach(EventList<MiniGame.EventContext> report, Action<MiniGame.EventContext> relay)
        {
            // Delegates for the same method and target compare equal, so a newly created one
            // matches the earlier subscription.
            report.Remove(relay);
            report.Add(relay);
        }
    }
}

/*
 * Forwards each call to the scene registry of the current host, which is looked up again on every
 * access, so no scene state is held here.
 */
namespace Driftrow.Engine;

/// <summary>Static access to the running app's <see cref="SceneRegistry"/>.</summary>
public static class Scenes
{
    private static SceneRegistry All => Host.Current.Scenes;

    public static Scene Active => All.Active;

    public static Scene Create(string path) => All.Create(path);

    public static void Register(string path, Action recipe) => All.Register(path, recipe);

    public static SceneLoading Load(string path) => All.Load(path);

    public static SceneLoading LoadAsync(string path, bool additive = false) => All.LoadAsync(path, additive);

    public static SceneLoading UnloadAsync(string path) => All.UnloadAsync(path);

    public static void KeepAcrossScenes(SceneObject item) => All.KeepAcrossScenes(item);

    public static void Destroy(EngineObject? target) => All.Destroy(target);

    public static void DestroyNow(EngineObject? target) => All.DestroyNow(target);

    /// <summary>
    /// SceneSingle and SceneSingleton fall back on this search while they hold no live instance,
    /// and count on it to include inactive objects, unlike FindAll, which leaves them out unless
    /// asked.
    /// </summary>
    public static T? FindFirst<T>()
        where T : class => All.FindFirst<T>();

    public static List<T> FindAll<T>(bool includeInactive = false)
        where T : class => All.FindAll<T>(includeInactive);
}

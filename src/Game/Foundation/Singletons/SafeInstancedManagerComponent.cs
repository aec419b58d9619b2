/// <summary>
/// A singleton manager that always exists: the scene's instance, or else one created on demand that survives scene loads.
/// </summary>
public abstract class SafeInstancedManagerComponent<T> : Component
    where T : SafeInstancedManagerComponent<T>, new()
{
    public static T instance
    {
        get => SceneSingleton<T>.Current ??= FindInScene() ?? Create();
        set => SceneSingleton<T>.Current = value;
    }

    private static T? FindInScene()
    {
        var found = Scenes.FindAll<T>();
        if (found.Count == 1)
        {
            found[0].Object.Name = typeof(T).Name;
            return found[0];
        }

        if (found.Count > 1)
            EngineLog.Error($"Class {typeof(T).Name} exists multiple times in violation of singleton pattern. Destroying all copies");
        found.ForEach(static copy => Scenes.Destroy(copy.Object));
        return null;
    }

    private static T Create()
    {
        var host = new SceneObject(typeof(T).Name);
        Scenes.KeepAcrossScenes(host);
        return host.Add<T>();
    }
}

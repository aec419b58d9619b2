namespace Driftrow.Engine;

/// <summary>Registers, loads and unloads the app's scenes, and removes destroyed objects at the end of the frame.</summary>
public sealed class SceneRegistry
{
    private readonly Dictionary<string, Action> builders = new(StringComparer.Ordinal);
    private readonly List<Scene> loaded = [];
    private readonly Scene persistentScene = new("kept") { IsLoaded = true };
    private readonly List<SceneLoading> pendingOperations = [];
    private readonly List<EngineObject> pendingDestruction = [];
    private Scene? sceneBeingBuilt;

    internal SceneRegistry(Host host)
    {
        Host = host;
        Active = new Scene("") { IsLoaded = true };
        loaded.Add(Active);
    }

    /// <summary>Raised when a scene has loaded, after OnCreated of its components.</summary>
    public event Action<Scene>? Loaded;

    /// <summary>Raised when a scene's build function throws. Without a listener the exception is logged.</summary>
    public event Action<Exception>? BuildFailed;

    /// <summary>The scene that takes new objects without a parent.</summary>
    public Scene Active { get; private set; }

    public IReadOnlyList<Scene> All => loaded;

    /// <summary>The paths of all registered scenes.</summary>
    public IReadOnlyCollection<string> Paths => builders.Keys;

    internal Host Host { get; }

    internal Scene SceneForNewObjects => sceneBeingBuilt ?? Active;

    /// <summary>Registers the function that builds a scene's objects.</summary>
    public void Register(string path, Action build) => builders[path] = build;

    /// <summary>Replaces the current scenes by one, at the end of the frame.</summary>
    public SceneLoading Load(string path) => Begin(path, additive: false);

    /// <summary>Adds a scene, or replaces the current ones, over the next frames.</summary>
    public SceneLoading LoadAsync(string path, bool additive = false) => Begin(path, additive);

    /// <summary>Removes an added scene at the end of the frame; done once its objects are gone.</summary>
    public SceneLoading UnloadAsync(string path)
    {
        var operation = new SceneLoading(path) { Kind = SceneChange.Unload };
        pendingOperations.Add(operation);
        return operation;
    }

    /// <summary>Adds an empty scene at once, beside the current ones.</summary>
    public Scene Create(string path)
    {
        var scene = new Scene(path) { IsLoaded = true };
        loaded.Add(scene);
        return scene;
    }

    /// <summary>Makes an object survive scene changes, with everything below it.</summary>
    public void KeepAcrossScenes(SceneObject item)
    {
        item.Transform.SetParent(null);
        persistentScene.Adopt(item);
    }

    /// <summary>
    /// Destroys an object with its descendants, or a single component. It counts as destroyed immediately; OnDisabled and OnDestroyed run
    /// at the end of the frame.
    /// </summary>
    public void Destroy(EngineObject? target)
    {
        if (!target.IsAlive())
            return;
        MarkDestroyed(target);
        pendingDestruction.Add(target);
    }

    /// <summary>Destroys an object or component and runs OnDisabled and OnDestroyed immediately.</summary>
    public void DestroyNow(EngineObject? target)
    {
        if (!target.IsAlive())
            return;
        MarkDestroyed(target);
        Remove(target);
    }

    /// <summary>The first component of a type in the loaded scenes; inactive objects count.</summary>
    public T? FindFirst<T>()
        where T : class
    {
        foreach (var root in AllRoots())
        {
            if (root.Object.GetInChildren<T>(includeInactive: true) is { } match)
                return match;
        }

        return null;
    }

    /// <summary>All components of a type on active objects, in tree order.</summary>
    public List<T> FindAll<T>(bool includeInactive = false)
        where T : class
    {
        var found = new List<T>();
        foreach (var root in AllRoots())
            root.Object.Collect(found, includeInactive);
        return found;
    }

    /// <summary>Performs the scene changes that are due; called at the end of each step.</summary>
    internal void Advance()
    {
        foreach (var operation in pendingOperations.ToArray())
        {
            if (operation.Progress < 0.9f)
            {
                operation.Progress = 0.9f;
                if (operation.Kind == SceneChange.Add)
                    continue;
            }

            if (!operation.AllowActivation)
                continue;
            pendingOperations.Remove(operation);
            Finish(operation);
        }
    }

    /// <summary>Runs OnDisabled and OnDestroyed for everything destroyed during the frame.</summary>
    internal void RemoveDestroyed()
    {
        for (var i = 0; i < pendingDestruction.Count; i++)
            Remove(pendingDestruction[i]);
        pendingDestruction.Clear();
    }

    internal void DestroyAll()
    {
        RemoveDestroyed();
        foreach (var scene in loaded.Append(persistentScene).ToArray())
            Unload(scene);
        RemoveDestroyed();
    }

    private SceneLoading Begin(string path, bool additive)
    {
        if (!builders.ContainsKey(path))
            throw new ArgumentException($"No scene is registered as \"{path}\".", nameof(path));
        var operation = new SceneLoading(path) { Kind = additive ? SceneChange.Add : SceneChange.Replace };
        pendingOperations.Add(operation);
        return operation;
    }

    private void Finish(SceneLoading operation)
    {
        if (operation.Kind == SceneChange.Unload)
        {
            if (loaded.Find(s => s.Path == operation.Path) is { } old)
                Unload(old);
        }
        else
        {
            if (operation.Kind == SceneChange.Replace)
                loaded.ToList().ForEach(Unload);
            Build(operation.Path);
        }

        operation.Complete();
    }

    private void Build(string path)
    {
        var scene = new Scene(path) { IsLoaded = true };
        loaded.Add(scene);
        if (loaded.Count == 1)
            Active = scene;
        sceneBeingBuilt = scene;
        try
        {
            Host.BuildScope.Run(() =>
            {
                builders[path]();
                return scene;
            });
        }
        catch (Exception error)
        {
            if (BuildFailed == null)
                EngineLog.Exception(error, path);
            else
                BuildFailed(error);
        }

        sceneBeingBuilt = null;
        Guard.Raise(Loaded, scene);
    }

    private void Unload(Scene scene)
    {
        // Repeated, since OnDestroyed may create new objects.
        for (var round = 0; round < 4 && scene.Roots.Count > 0; round++)
        {
            foreach (var root in scene.Roots.ToArray())
                DestroyNow(root.Object);
        }

        scene.IsLoaded = false;
        loaded.Remove(scene);
        if (Active == scene && loaded.Count > 0)
            Active = loaded[0];
    }

    private static void MarkDestroyed(EngineObject target)
    {
        if (target is SceneObject item)
        {
            MarkTreeDestroyed(item);
            item.Transform.Detach();
        }
        else
        {
            target.IsDestroyed = true;
        }
    }

    private static void MarkTreeDestroyed(SceneObject item)
    {
        item.IsDestroyed = true;
        foreach (var component in item.Components)
            component.IsDestroyed = true;
        foreach (var child in item.Transform.Children)
            MarkTreeDestroyed(child.Object);
    }

    private static void Remove(EngineObject target)
    {
        if (target is SceneObject item)
        {
            foreach (var component in ComponentsInTree(item))
                Activation.TearDown(component);
        }
        else if (target is Component component)
        {
            Activation.TearDown(component);
            component.Object.RemoveComponent(component);
        }
    }

    private static List<Component> ComponentsInTree(SceneObject root)
    {
        var tree = new List<Component>(root.Components);
        foreach (var child in root.Transform.Children)
            tree.AddRange(ComponentsInTree(child.Object));
        return tree;
    }

    private List<Transform> AllRoots()
    {
        var roots = new List<Transform>();
        foreach (var scene in loaded)
            roots.AddRange(scene.RootList);
        roots.AddRange(persistentScene.RootList);
        return roots;
    }
}

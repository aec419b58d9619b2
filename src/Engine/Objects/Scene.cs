namespace Driftrow.Engine;

/// <summary>A tree of objects that is loaded and unloaded as one.</summary>
public sealed class Scene
{
    internal Scene(string path) => Path = path;

    /// <summary>The path under which the scene is registered.</summary>
    public string Path { get; }

    public bool IsLoaded { get; internal set; }

    public ChildList Roots => new(RootList);

    internal List<Transform> RootList { get; } = [];

    internal void Adopt(SceneObject root)
    {
        root.SceneOfRoot?.RootList.Remove(root.Transform);
        root.SceneOfRoot = this;
        RootList.Add(root.Transform);
    }
}

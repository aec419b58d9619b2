namespace Driftrow.Engine;

public sealed partial class SceneRegistry
{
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

    /// <summary>The first active object with a tag.</summary>
    public SceneObject? FindByTag(string tag) => FindAllByTag(tag).FirstOrDefault();

    public IEnumerable<SceneObject> FindAllByTag(string tag) => FindAll<Transform>().Select(t => t.Object).Where(o => o.Tag == tag);

    private List<Transform> AllRoots()
    {
        var roots = new List<Transform>();
        foreach (var scene in loaded)
            roots.AddRange(scene.RootList);
        roots.AddRange(persistentScene.RootList);
        return roots;
    }
}

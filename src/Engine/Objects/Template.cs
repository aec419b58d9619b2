namespace Driftrow.Engine;

/// <summary>
/// A recipe for an object tree. Building runs it again: a fresh tree, with its references and scene listeners wired to
/// itself. Created steps run after the whole tree stands.
/// </summary>
public sealed class Template(string name, Func<SceneObject> recipe)
{
    public string Name => name;

    /// <summary>Builds the tree, below a parent with its local layout kept, or at the top of the scene.</summary>
    public SceneObject Build(Transform? parent = null) => Build(parent, null);

    /// <param name="setup">Runs before the created steps, for what differs from copy to copy.</param>
    public SceneObject Build(Transform? parent, Action<SceneObject>? setup) =>
        Host.Current.Construction.Run(() =>
        {
            var built = recipe();
            if (parent != null)
                built.Transform.SetParent(parent, keepWorld: false);
            setup?.Invoke(built);
            return built;
        });

    /// <summary>Builds the tree and answers its first component of a type, inactive objects included.</summary>
    public T Build<T>(Transform? parent = null, Action<T>? setup = null)
        where T : class
    {
        T? found = null;
        Build(
            parent,
            built =>
            {
                found = Find<T>(built);
                setup?.Invoke(found);
            }
        );
        return found!;
    }

    private T Find<T>(SceneObject built)
        where T : class =>
        built.GetInChildren<T>(includeInactive: true) ?? throw new InvalidOperationException($"Template {name} has no {typeof(T).Name}.");
}

namespace Driftrow.Engine;

/// <summary>
/// A named factory for an object tree. Each build creates a new tree with its own references and listeners. OnCreated runs once the whole
/// tree exists.
/// </summary>
public sealed class Template(string name, Func<SceneObject> create)
{
    public string Name => name;

    /// <summary>Builds the tree under a parent, keeping its local transform, or at the root of the scene.</summary>
    public SceneObject Build(Transform? parent = null) => Build(parent, null);

    /// <param name="setup">Runs before OnCreated, to configure this instance.</param>
    public SceneObject Build(Transform? parent, Action<SceneObject>? setup) =>
        Host.Current.BuildScope.Run(() =>
        {
            var built = create();
            if (parent != null)
                built.Transform.SetParent(parent, keepWorld: false);
            setup?.Invoke(built);
            return built;
        });

    /// <summary>Builds the tree and returns its first component of a type, inactive objects included.</summary>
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

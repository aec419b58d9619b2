namespace Driftrow.Engine;

/// <summary>
/// Defers OnCreated and OnEnabled while an object tree is being built, so that its fields and references can be set in any order. The
/// callbacks run when the outermost build ends.
/// </summary>
internal sealed class BuildScope
{
    private readonly List<SceneObject> newObjects = [];

    public bool IsOpen { get; private set; }

    public void Track(SceneObject created)
    {
        if (IsOpen)
            newObjects.Add(created);
    }

    /// <summary>Runs a build function, then raises every OnCreated and after that every OnEnabled of the objects it created.</summary>
    public T Run<T>(Func<T> build)
    {
        if (IsOpen)
            return build();
        List<SceneObject> created;
        T result;
        IsOpen = true;
        try
        {
            result = build();
        }
        finally
        {
            IsOpen = false;
            created = [.. newObjects];
            newObjects.Clear();
        }

        Activation.Enable(created);
        return result;
    }
}

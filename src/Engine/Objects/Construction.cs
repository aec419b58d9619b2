namespace Driftrow.Engine;

/// <summary>
/// Defers OnCreated and OnEnabled while an object tree is being built, so that its fields and references can be set in any order. The
/// callbacks run when the outermost build ends.
/// </summary>
internal sealed class Construction
{
    private readonly List<SceneObject> fresh = [];

    public bool IsOpen { get; private set; }

    public void Note(SceneObject made)
    {
        if (IsOpen)
            fresh.Add(made);
    }

    /// <summary>Runs a build function, then raises every OnCreated and after that every OnEnabled of the objects it created.</summary>
    public T Run<T>(Func<T> recipe)
    {
        if (IsOpen)
            return recipe();
        List<SceneObject> made;
        T result;
        IsOpen = true;
        try
        {
            result = recipe();
        }
        finally
        {
            IsOpen = false;
            made = [.. fresh];
            fresh.Clear();
        }

        Activation.SwitchOn(made);
        return result;
    }
}

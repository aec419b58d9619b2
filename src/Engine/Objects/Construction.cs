namespace Driftrow.Engine;

/// <summary>
/// Holds the created steps back while a recipe builds a tree, so that its fields and inner references can be set in
/// any order. The outermost recipe ends the wait.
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

    /// <summary>Runs a recipe, then raises the steps of everything it made: all created steps, then all enabled ones.</summary>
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

/// <summary>The choice of a handler class by its name.</summary>
public class BaseContainer<T> where T : class
{
    public string lastSelectedScriptName = "";

    /// <summary>A new handler on every call.</summary>
    public T? GetInstance() => null; // TODO
}

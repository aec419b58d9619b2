namespace QVN.Core;

/// <summary>Scene components by their id.</summary>
public abstract class BaseComponentTypeDatabase<T> : BaseComponentDatabase<T>
    where T : BaseComponentType
{
    public static T? Get(string? id) => instance?.list.Find(entry => entry.type == id);
}

namespace QVN.Core;

/// <summary>Looks up scene components by id.</summary>
public abstract class BaseComponentTypeDatabase<T> : BaseComponentDatabase<T>
    where T : BaseComponentType
{
    public static T? Get(string? id) => instance?.list.Find(entry => entry.type == id);
}

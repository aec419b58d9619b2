namespace QVN.Core;

/// <summary>Looks up assets by id.</summary>
public abstract class BaseScriptableTypeDatabase<T> : BaseScriptableDatabase<T>
    where T : BaseScriptableType
{
    public static T? Get(string? id) => instance?.list.Find(entry => entry.type == id);

    /// <summary>Returns a copy of an entry that the caller may modify.</summary>
    public static T? CreateInstance(string? id) => (T?)Get(id)?.Copy();

    public T? _Get(string? id) => Get(id);

    public T? _CreateInstance(string? id) => CreateInstance(id);
}

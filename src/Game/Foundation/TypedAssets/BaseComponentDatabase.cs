namespace QVN.Core;

/// <summary>All scene components of one type. There is one database for each type.</summary>
public abstract class BaseComponentDatabase<T> : SafeInstancedComponent<BaseComponentDatabase<T>>
    where T : Component
{
    public List<T> list = [];
}

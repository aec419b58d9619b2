namespace QVN.Core;

/// <summary>All assets of one type. There is one database for each type.</summary>
public abstract class BaseScriptableDatabase<T> : SafeInstancedComponent<BaseScriptableDatabase<T>>
    where T : DataAsset
{
    /// <summary>Where an authoring tool finds the entries.</summary>
    public List<string> autoFillPaths = ["Assets/"];

    public List<T> list = [];
}

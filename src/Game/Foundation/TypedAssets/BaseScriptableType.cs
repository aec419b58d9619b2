namespace QVN.Core;

/// <summary>An asset with an id by which others refer to it.</summary>
public abstract class BaseScriptableType : DataAsset
{
    public string type = "";
}

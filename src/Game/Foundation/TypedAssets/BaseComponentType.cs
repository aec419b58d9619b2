namespace QVN.Core;

/// <summary>A scene component with an id by which others refer to it.</summary>
public abstract class BaseComponentType : Component
{
    public string type = "";
}

/// <summary>The base of an item in a <see cref="BaseUIList"/>.</summary>
public class BaseUIItem : Component
{
    public virtual void Refresh() { }
}

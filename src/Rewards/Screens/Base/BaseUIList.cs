using KyrraSDK.UI;

/// <summary>The base of a list whose items are built from one template.</summary>
public class BaseUIList : Component
{
    public Template templateItem = null!;
    public bool rebuildCanvasOnRefresh;
    public readonly List<BaseUIItem> items = [];

    /// <summary>Destroys the items; an override then builds new ones.</summary>
    public virtual void RefreshList() => items.DestroyAll();

    public virtual void OnRefreshed()
    {
        if (rebuildCanvasOnRefresh)
            Get<UiElement>()?.Canvas?.EnsureLayout();
    }
}

/// <summary>A kind of item of the merge grid. Every item in the grid is a copy of its kind.</summary>
public class BaseItem : DataAsset
{
    public string id = "";
    public string name = "";
    public string description = "";

    [NonSerialized]
    public Sprite? icon;

    /// <summary>The id of the kind that two items of this kind merge into.</summary>
    public string mergeItemID = "";

    /// <summary>The slot that holds this copy.</summary>
    public BaseItemSlot? slot;

    public virtual void OnDoubleClick() => EngineLog.Info($"double clicked {name}");

    /// <summary>Called when this item was dropped on <paramref name="other"/> and the merge consumes both.</summary>
    public virtual void OnRemovedByMerge(BaseItem other) { }

    /// <summary>Called on the item that a merge has created.</summary>
    public virtual void OnGotMerged() { }

    /// <summary>Returns a copy that shares the icon and is in no slot.</summary>
    public BaseItem Instantiate()
    {
        var copy = (BaseItem)MemberwiseClone();
        copy.slot = null;
        return copy;
    }
}

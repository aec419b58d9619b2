/// <summary>A kind of item of the merge grid. Every item in the grid is a copy of its kind.</summary>
public class BaseItem : DataAsset
{
    public string id = "";
    public string name = "";
    public string description = "";

    [NonSerialized]
    public Sprite? icon;

    /// <summary>The kind that two of these merge into.</summary>
    public string mergeItemID = "";

    /// <summary>The slot that holds this copy.</summary>
    public BaseItemSlot? slot;

    public virtual void OnDoubleClick() => EngineLog.Info($"double clicked {name}");

    /// <summary>This item was dropped on <paramref name="other"/>, and both are used up.</summary>
    public virtual void OnRemovedByMerge(BaseItem other) { }

    /// <summary>This item is the result of a merge.</summary>
    public virtual void OnGotMerged() { }

    /// <summary>A copy that shares the icon and is in no slot.</summary>
    public BaseItem Instantiate()
    {
        var copy = (BaseItem)MemberwiseClone();
        copy.slot = null;
        return copy;
    }
}

/// <summary>A lockable slot for at most one item. Implements the merge rule.</summary>
public class BaseItemSlot : Component
{
    public enum DragResult
    {
        NO_ACTION = 0,
        EMPTY_SLOT = 1,
        SAME_SLOT = 2,
        MERGE_SUCCESS = 3,
        MERGE_FAIL = 4,
    }

    public bool isLocked
    {
        get;
        set
        {
            field = value;
            OnItemUpdated();
        }
    } = true;

    public BaseItem? item
    {
        get;
        set
        {
            field?.slot = null;
            field = value;
            value?.slot = this;
            OnItemUpdated();
        }
    }

    public bool hasItem => item != null;

    /// <summary>Drops this slot's item on a target. Only a merge changes items and locks.</summary>
    public virtual DragResult OnDragged(BaseItemSlot? target)
    {
        if (isLocked || target == null)
            return DragResult.NO_ACTION;
        if (target == this)
            return DragResult.SAME_SLOT;
        if (target.item == null)
            return DragResult.EMPTY_SLOT;

        // SpawnItem returns null for the highest kind, which has nothing to merge into.
        if (target.item.id != item?.id || ItemDatabase.SpawnItem(target.item.mergeItemID) is not { } merged)
            return DragResult.MERGE_FAIL;

        item.OnRemovedByMerge(target.item);
        item = null;
        target.item = merged;
        merged.OnGotMerged();
        if (target.isLocked)
            target.isLocked = false;
        return DragResult.MERGE_SUCCESS;
    }

    public virtual void OnItemUpdated() { }

    public virtual SaveData Save() => new() { itemID = item?.id ?? "", isLocked = isLocked };

    /// <summary>Restores cell, item and lock. An unknown cell leaves the slot where it is, an unknown kind leaves it empty.</summary>
    public virtual void Load(SaveData data)
    {
        if (GridSlot.WithIndex(data.gridSlot) is { } cell)
            JumpTo(cell);
        if (data.itemID != "")
            item = ItemDatabase.SpawnItem(data.itemID);
        isLocked = data.isLocked;
    }

    /// <summary>Moves the slot onto a cell without animation.</summary>
    public virtual void JumpTo(GridSlot cell) => Transform.Position = cell.Transform.Position;

    protected override void OnCreated() => OnItemUpdated();

    public sealed class SaveData
    {
        public int gridSlot;
        public string itemID = "";
        public bool isLocked;
    }
}

/// <summary>An item that puts a new item into the nearest free slot when it is tapped while selected.</summary>
public class BaseSpawnerItem : BaseItem
{
    /// <summary>Returns how many more items it can spawn.</summary>
    public virtual int ItemCount() => 0;

    public virtual BaseItem? SpawnItem() => null;

    public override void OnDoubleClick()
    {
        if (slot == null || UIItemSlot.FindNearestEmptySlot(slot) is not { } free || ItemCount() <= 0)
            return;

        free.item = SpawnItem();
        UIItemSlot.onInventoryContentsChanged.Invoke();
        free.FlyFrom(slot.Transform.Position);
    }
}

/// <summary>Lists what an inventory holds.</summary>
public sealed class UIInventoryDisplay : Component
{
    public ListRows<UIInventoryDisplayItem> list = null!;

    /// <summary>The inventory to display; set by the scene or by <see cref="SetInventory"/>.</summary>
    public Inventory? inventory;

    public void SetInventory(Inventory inventory)
    {
        this.inventory?.onContentsChanged.Remove(RebuildList);
        this.inventory = inventory;
        inventory.onContentsChanged.Add(RebuildList);
        RebuildList();
    }

    protected override void OnStarted()
    {
        if (inventory != null)
            SetInventory(inventory);
    }

    protected override void OnDestroyed() => inventory?.onContentsChanged.Remove(RebuildList);

    private void RebuildList()
    {
        // A resource that did not fit into a full bag is in the contents with the amount 0.
        var items = inventory!.contents.FindAll(static item => item.amount > 0);
        while (list.Shown.Count > items.Count)
            list.Remove(list.Shown[^1]);
        while (list.Shown.Count < items.Count)
            list.Add();
        for (var i = 0; i < items.Count; i++)
            list.Shown[i].Refresh(items[i]);
    }
}

/// <summary>Lists what an inventory holds.</summary>
public sealed class UIInventoryDisplay : Component
{
    public ListRows<UIInventoryDisplayItem> list = null!;
    public Inventory? inventory;

    public void SetInventory(Inventory inventory) => this.inventory = inventory; // TODO
}

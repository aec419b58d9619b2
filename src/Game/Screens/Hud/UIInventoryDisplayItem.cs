/// <summary>A resource with its amount.</summary>
public sealed class UIInventoryDisplayItem : Component
{
    public Image icon = null!;
    public Label amount = null!;

    public void Refresh(Inventory.Item item)
    {
        // Rows are reused for other resources, so one without data must clear the previous icon.
        icon.Sprite = ResourceManager.GetData(item.resource)?.icon;
        amount.Text = "x " + Currency.Format(item.amount);
    }
}

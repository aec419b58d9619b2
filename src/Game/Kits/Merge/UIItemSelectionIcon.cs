/// <summary>The frame around the selected tile of the merge grid.</summary>
public sealed class UIItemSelectionIcon : Component
{
    private Image image = null!;

    protected override void OnCreated()
    {
        image = Get<Image>()!;
        image.Enabled = false;
        UIItemSlot.onSelectedItemChanged.Add(Show);
    }

    protected override void OnDestroyed() => UIItemSlot.onSelectedItemChanged.Remove(Show);

    private void Show(UIItemSlot? slot)
    {
        image.Enabled = slot != null;
        if (slot == null)
            return;

        // Anchored to the tile's edges, it follows the tile's position and size.
        Transform.SetParent(slot.Transform, keepWorld: false);
        image.Filling();
    }
}

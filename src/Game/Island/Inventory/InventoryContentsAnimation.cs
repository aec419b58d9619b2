/// <summary>Flies items to a place, batch by batch.</summary>
public sealed class InventoryContentsAnimation : Component
{
    public void AnimateItemsToPosition(List<InventoryDisplay.RenderData> items, Vector3 position, bool playHaptic, Action? callback) => callback?.Invoke(); // TODO
}

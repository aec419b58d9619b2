/// <summary>Watches the merge grid for a set of items.</summary>
public sealed class MergeQuest : Component
{
    public List<Item> requiredItems = [];

    /// <summary>Raised at every change of the grid's contents while the quest is complete.</summary>
    public EventList onCompleted { get; } = new();

    public bool isComplete => requiredItems.All(static required => UIItemSlot.HasItem(required.item, required.quantity));

    public void CheckCompleteEvent()
    {
        if (isComplete)
            onCompleted.Invoke();
    }

    protected override void OnCreated() => UIItemSlot.onInventoryContentsChanged.Add(CheckCompleteEvent);

    protected override void OnDestroyed() => UIItemSlot.onInventoryContentsChanged.Remove(CheckCompleteEvent);

    public sealed class Item
    {
        public required BaseItem item;
        public int quantity = 1;
    }
}

/// <summary>What a character carries or a hut holds.</summary>
public sealed partial class Inventory
{
    /// <summary>Shows consumed items flying to a place. The display bound last owns it.</summary>
    public AnimateItems AnimateItemsToPos = static (_, _, _, _) => { };

    public readonly List<Item> contents = [];
    public readonly List<Limit> limits = [];
    public int maximumInventorySize;

    public Inventory(string id, int maximumInventorySize = -1)
    {
        this.id = id;
        this.maximumInventorySize = maximumInventorySize;
        Load();
    }

    public delegate void AnimateItems(List<Consumption> items, Vector3 position, bool playHaptics, Action? callback);

    public string id { get; }

    /// <summary>Hears what was added whole; an amount that was cut is not told.</summary>
    public EventList<Item> onItemAdded { get; } = new();

    public EventList onContentsChanged { get; } = new();

    public int totalItems => contents.Sum(static item => item.amount);

    public int emptySpaces => maximumInventorySize <= 0 ? 999999 : Math.Max(0, maximumInventorySize - totalItems);

    public bool isFull => maximumInventorySize > 0 && totalItems >= maximumInventorySize;

    public void Load() { } // TODO

    public void Save() { } // TODO

    public int GetResource(ResourceManager.Type resource) => contents.Find(item => item.resource == resource)?.amount ?? 0;

    public (bool clamped, float excess) AddResource(ResourceManager.Type resource, int amount) => (false, 0); // TODO

    public void ConsumeResource(Consumption consume, Vector3? position = null, bool playHaptics = false, Action? callback = null) { } // TODO

    public void ConsumeResource(
        ResourceManager.Type resource, int amount, Vector3? position = null, bool playHaptics = false, Action? callback = null) =>
        ConsumeResource(new Consumption(resource, amount), position, playHaptics, callback);

    public void ConsumeResources(List<Consumption> consume, Vector3? position = null, bool playHaptics = false, Action? callback = null) { } // TODO

    public void SetLimit(ResourceManager.Type resource, int max) { } // TODO

    public void Clear() { } // TODO

    public void Debug() { } // TODO
}
